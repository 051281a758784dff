/*
 * Keeps the text rows in a list, with a dictionary from key to position beside it. Load empties
 * and fills both together, and lookups go through the dictionary, so a key must have the form that
 * Utils::ToLower gives it.
 */
#include "render/TextPackage/TextStrings.h"

#include <algorithm>
#include <unordered_map>
#include <utility>

#include "core/DataFiles.h"
#include "core/Utils.h"
#include "platform/Xml.h"

namespace {

std::unordered_map<std::string, size_t> dict;  // places in the list, by key

}  // namespace

void TextStrings::InitOnce() {
    Load(DataFiles::GetXML("Texts.xml"));
}

void TextStrings::Load(const XmlDocument& table) {
    list.clear();
    dict.clear();
    for (const XmlElement& element : table.Root().Children("textstring")) {
        list.emplace_back().FromXML(element);
        // Positions are kept rather than pointers, because the list may move its rows as it grows.
        // Of two rows with the same key the later one wins.
        dict[Utils::ToLower(list.back().name)] = list.size() - 1;
    }
    initialised = true;
}

std::string TextStrings::GetLocalisedText(std::string_view name) {
    const TextString* row = GetTextString(Utils::ToLower(name));
    return row ? row->GetLocalisedText() : std::string(name);
}

const TextString* TextStrings::GetTextString(std::string_view key) {
    const auto found = dict.find(std::string(key));
    return found == dict.end() ? nullptr : &list[found->second];
}

std::string TextStrings::KeyOf(std::string text) {
    return Utils::ToLower(WithoutLineBreak(std::move(text)));
}

std::string TextStrings::WithoutLineBreak(std::string text) {
    // At most one of each goes, and no space takes its place: "New\nGame" becomes "NewGame".
    for (char lineBreak : {'\r', '\n'})
        if (const size_t at = text.find(lineBreak); at != std::string::npos) text.erase(at, 1);
    return text;
}
