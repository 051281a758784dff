#include "platform/web/Json.h"

#include <algorithm>
#include <charconv>
#include <nlohmann/json.hpp>
#include <string_view>
#include <system_error>

#include "platform/Utf8.h"

namespace {

// The end of a text in quotes that begins there.
size_t EndOfQuote(std::string_view text, size_t at) {
    for (++at; at < text.size() && text[at] != '"'; ++at)
        if (text[at] == '\\') ++at;
    return std::min(at + 1, text.size());
}

// The parser refuses a whole text for one damaged letter or one number that no double holds, and a name or a
// score comes from anybody. Such a letter becomes U+FFFD, and such a number null.
std::string MendValues(const std::string& reply) {
    const std::string text = EncodeUtf8(DecodeUtf16(reply));
    std::string mended;
    for (size_t at = 0, end = 0; at < text.size(); at = end) {
        const bool isNumber = text[at] == '-' || (text[at] >= '0' && text[at] <= '9');
        end = text[at] == '"' ? EndOfQuote(text, at)
              : isNumber      ? std::min(text.find_first_not_of("0123456789+-.eE", at), text.size())
                              : at + 1;
        double value = 0;
        const bool isTooLarge = isNumber && std::from_chars(&text[at], text.data() + end, value).ec ==
                                                std::errc::result_out_of_range;
        mended += isTooLarge ? "null" : text.substr(at, end - at);
    }
    return mended;
}

const nlohmann::json& Of(const std::shared_ptr<const void>& value) {
    static const nlohmann::json nothing;
    return value ? *static_cast<const nlohmann::json*>(value.get()) : nothing;
}

}  // namespace

std::optional<Json> Json::Parse(const std::string& text) {
    Json document;
    document.value =
        std::make_shared<nlohmann::json>(nlohmann::json::parse(MendValues(text), nullptr, false));
    if (Of(document.value).is_discarded()) return std::nullopt;
    return document;
}

bool Json::IsList() const {
    return Of(value).is_array();
}

int Json::Length() const {
    return IsList() ? int(Of(value).size()) : 0;
}

Json Json::Item(int index) const {
    Json item;
    if (index >= 0 && index < Length()) item.value = {value, &Of(value)[size_t(index)]};
    return item;
}

Json Json::Member(const std::string& name) const {
    Json member;
    if (Of(value).contains(name)) member.value = {value, &Of(value)[name]};
    return member;
}

std::optional<double> Json::Number() const {
    if (!Of(value).is_number()) return std::nullopt;
    return Of(value).get<double>();
}

std::optional<std::string> Json::Text() const {
    if (!Of(value).is_string()) return std::nullopt;
    return Of(value).get<std::string>();
}
