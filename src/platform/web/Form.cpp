/*
 * Turns a list of named values into the text of a query and back. Encode escapes names and values
 * before it joins them, and Decode splits before it unescapes, so an & or = inside a value
 * survives the round trip. Order and repeated names are kept.
 */
#include "platform/web/Form.h"

#include <algorithm>
#include <charconv>

namespace {

bool StandsForItself(char letter) {
    return (letter >= 'a' && letter <= 'z') || (letter >= 'A' && letter <= 'Z') ||
           (letter >= '0' && letter <= '9') ||
           std::string_view("-._~").find(letter) != std::string_view::npos;
}

std::string Unescape(std::string_view text) {
    std::string plain;
    for (size_t i = 0; i < text.size(); ++i) {
        unsigned char byte = 0;
        const char* digits = text.data() + i + 1;
        // Needs two hexadecimal digits after the sign: %41 becomes A, while %4 at the end or %zz
        // stays as it is.
        if (text[i] == '%' && i + 2 < text.size() &&
            std::from_chars(digits, digits + 2, byte, 16).ptr == digits + 2) {
            plain += char(byte);
            i += 2;
        } else {
            plain += text[i] == '+' ? ' ' : text[i];
        }
    }
    return plain;
}

}  // namespace

std::string Form::Escape(std::string_view text) {
    constexpr std::string_view digits = "0123456789ABCDEF";
    std::string escaped;
    for (char letter : text) {
        // Masking with 15 keeps the index within the digits even where char is signed: the byte E9
        // gives %E9.
        if (StandsForItself(letter))
            escaped += letter;
        else
            escaped += {'%', digits[letter >> 4 & 15], digits[letter & 15]};
    }
    return escaped;
}

std::string Form::Encode() const {
    std::string text;
    for (const auto& [name, value] : fields)
        text += (text.empty() ? "" : "&") + Escape(name) + "=" + Escape(value);
    return text;
}

Form Form::Decode(std::string_view text) {
    Form form;
    for (size_t from = 0, to = 0; from < text.size(); from = to + 1) {
        to = std::min(text.find('&', from), text.size());
        const std::string_view pair = text.substr(from, to - from);
        // Without an = the whole pair is the name and the value is empty; a=b=c gives a and b=c.
        const size_t equals = std::min(pair.find('='), pair.size());
        if (!pair.empty())
            form.fields.emplace_back(Unescape(pair.substr(0, equals)),
                                     Unescape(pair.substr(std::min(equals + 1, pair.size()))));
    }
    return form;
}

std::string Form::Get(std::string_view name) const {
    for (const auto& field : fields)
        if (field.first == name) return field.second;
    return "";
}

bool Form::Has(std::string_view name) const {
    return std::ranges::any_of(fields, [name](const auto& field) { return field.first == name; });
}
