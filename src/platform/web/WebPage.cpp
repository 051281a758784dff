/*
 * Looks at the start of a text for a common HTML tag, in small or capital letters, after skipping
 * a byte order mark, blanks, comments and processing instructions.
 */
#include "platform/web/WebPage.h"

#include <algorithm>
#include <cctype>
#include <string>

namespace {

std::string_view WithoutBlanks(std::string_view text) {
    if (text.starts_with("\xef\xbb\xbf")) text.remove_prefix(3);  // some editors mark a text as UTF-8
    return text.substr(std::min(text.find_first_not_of(" \t\r\n"), text.size()));
}

// The tag's name must end there, so the b tag isn't found in body, nor in a text that stops right
// after the name.
bool BeginsWithTag(std::string_view text, std::string_view tag) {
    return text.starts_with(tag) && text.find_first_of(" \t\r\n/>", tag.size()) == tag.size();
}

}  // namespace

bool IsWebPage(std::string_view text) {
    constexpr size_t longestHead = 4096;
    constexpr std::string_view tags[] = {"<!doctype html", "<html", "<head",  "<title", "<meta",
                                         "<script",        "<body", "<br",    "<b",     "<p",
                                         "<div",           "<h1",   "<center"};
    // The views below point into this copy, so it has to outlive them.
    std::string head(text.substr(0, longestHead));
    std::ranges::transform(head, head.begin(),
                           [](unsigned char letter) { return char(std::tolower(letter)); });

    std::string_view rest = WithoutBlanks(head);
    while (rest.starts_with("<?") || rest.starts_with("<!--")) {
        const std::string_view end = rest[1] == '?' ? "?>" : "-->";
        const size_t found = rest.find(end);
        // Not closed within the first 4096 bytes, so the text isn't taken for a page.
        if (found == std::string_view::npos) return false;
        rest = WithoutBlanks(rest.substr(found + end.size()));
    }
    return std::ranges::any_of(tags, [rest](std::string_view tag) { return BeginsWithTag(rest, tag); });
}
