/*
 * Brings the numbers in a document's attributes into their ranges, and does the same for single
 * values that come from elsewhere. Limit sends a Limiter down the element tree from the root; it
 * picks a range table for each attribute, writes changed text back into the document and gathers
 * the faults. Read prints those faults and hands the changed document on. LimitSetting and
 * LimitVariable look a name up in the same tables but report nothing, while CanBeShown and
 * FindFault only judge a text and leave it as it is.
 */
#include "core/rules/DataRules.h"

#include <algorithm>
#include <cstdio>

#include "core/Numbers.h"
#include "core/rules/Ranges.h"
#include "platform/Utf8.h"

namespace {

std::string LimitBy(const Ranges::Table& table, std::string_view name, std::string_view value) {
    const Range* range = Ranges::Find(table, name);
    return range ? range->Limit(value) : std::string(value);
}

// The narrower key wins: "parent/element" is tried first, then the element's name alone. An
// element with neither gets a shared empty table, so the caller can look names up without a test
// for null.
const Ranges::Table& GetAttributeRanges(const XmlElement& parent, const XmlElement& element) {
    static const auto& none = *new Ranges::Table;
    const auto& tables = Ranges::OfAttributes();
    auto found = tables.find(std::string(parent.Name()).append("/").append(element.Name()));
    if (found == tables.end()) found = tables.find(element.Name());
    return found == tables.end() ? none : found->second;
}

// A long list is shown from shortly before the place where it differs from the other.
std::string Shorten(std::string_view text, std::string_view other) {
    constexpr size_t longest = 40, before = 12;
    if (text.size() <= longest) return std::string(text);
    const size_t difference = std::ranges::mismatch(text, other).in1 - text.begin();
    // The min keeps the start from falling below 0: a difference at byte 50 starts the excerpt at
    // 38, one at byte 5 starts it at 0.
    return "…" + std::string(text.substr(difference - std::min(difference, before), longest)) + "…";
}

// One walk through a document.
class Limiter {
public:
    explicit Limiter(XmlDocument& walked) : document(walked) {}

    void LimitChildren(const XmlElement& parent) {
        for (const XmlElement& element : parent.Children()) {
            const Ranges::Table& ranges = GetAttributeRanges(parent, element);
            for (const auto& [name, value] : element.Attributes()) {
                const std::string limited = LimitAttribute(element, ranges, name, value);
                if (limited != value) document.SetAttribute(element, std::string(name), limited);
            }
            // An element's own attributes come before those of its children, and the faults are
            // gathered in that order.
            LimitChildren(element);
        }
    }

    std::vector<DataFault> faults;

private:
    // Picks the table by what the attribute holds. A "def", and the "value" of a variable, are
    // looked up by the element's own name attribute: road_fov with the value 200 is found among
    // the variables and becomes 179.
    std::string LimitAttribute(const XmlElement& element, const Ranges::Table& ranges, std::string_view name,
                               std::string_view value) {
        if (name == "params") return LimitSettings(element, value);
        const bool isDefault = name == "def", isTuning = name == "value" && element.Name() == "variable";
        if (!isDefault && !isTuning) return LimitValue(element, ranges, name, value);
        return LimitValue(element, isDefault ? Ranges::OfSettings() : Ranges::OfVariables(),
                          element.Attribute("name").value_or(""), value);
    }

    // name=value,name=value …
    std::string LimitSettings(const XmlElement& element, std::string_view text) {
        std::string limited;
        // The <= allows a last round for an empty entry, so "a=1," keeps its trailing comma. After
        // the last entry start lies one past the size, which ends the loop.
        for (size_t start = 0; start <= text.size();) {
            const size_t end = std::min(text.find(',', start), text.size());
            const std::string_view entry = text.substr(start, end - start);
            const std::string_view name = entry.substr(0, entry.find('='));
            limited.append(start > 0 ? "," : "").append(name);
            // The two differ just when there is a '=', even with nothing after it.
            if (name != entry)
                limited +=
                    '=' + LimitValue(element, Ranges::OfSettings(), name, entry.substr(name.size() + 1));
            // A bare name takes its default in an object, but elsewhere it reads as true.
            else if (element.Name() != "obj" && Ranges::Find(Ranges::OfSettings(), name))
                limited += '=' + LimitValue(element, Ranges::OfSettings(), name, "true");
            start = end + 1;
        }
        return limited;
    }

    std::string LimitValue(const XmlElement& element, const Ranges::Table& ranges, std::string_view name,
                           std::string_view value) {
        const Range* range = Ranges::Find(ranges, name);
        if (!range) return std::string(value);
        const std::string limited = range->Limit(value);
        // Comparing text is enough, since Range::Limit copies numbers in range letter for letter.
        // A list gives one fault, however many of its numbers have changed.
        if (limited != value)
            faults.push_back(
                {element.Line(), std::string(name) + " takes numbers from " + NumberToText(range->least) +
                                     " to " + NumberToText(range->most) + ": \"" + Shorten(value, limited) +
                                     "\" counts as " + Shorten(limited, value)});
        return limited;
    }

    XmlDocument& document;
};

}  // namespace

std::string DataFault::Describe(std::string_view file) const {
    return std::string(file) + ":" + std::to_string(line) + ": " + what;
}

void DataFault::Print(std::string_view file) const {
    std::fprintf(stderr, "%s\n", Describe(file).c_str());
}

std::vector<DataFault> DataRules::Limit(XmlDocument& document) {
    Limiter limiter(document);
    limiter.LimitChildren(document.Root());
    // A member is not moved on return by itself; without the move the list would be copied.
    return std::move(limiter.faults);
}

XmlDocument DataRules::Read(std::string_view set, XmlDocument document) {
    // The limiting happens in the loop's range expression, in full before the first line is
    // printed. Without the loop the document would go back unlimited.
    for (const DataFault& fault : Limit(document)) fault.Print(set);
    return document;
}

std::string DataRules::LimitSetting(std::string_view name, std::string_view value) {
    // The narrower table comes last and so decides: 80 passes a range of 0 to 100 and then becomes
    // 50 in one of 0 to 50.
    return LimitBy(Ranges::OfNewSettings(), name, LimitBy(Ranges::OfSettings(), name, value));
}

double DataRules::LimitSetting(std::string_view name, double value) {
    for (const Ranges::Table* table : {&Ranges::OfSettings(), &Ranges::OfNewSettings()})
        if (const Range* range = Ranges::Find(*table, name)) value = range->Limit(value);
    return value;
}

std::string DataRules::LimitVariable(std::string_view name, std::string_view value) {
    return LimitBy(Ranges::OfVariables(), name, value);
}

bool DataRules::CanBeShown(std::string_view text) {
    constexpr char32_t last = U'ÿ';
    // Code points are compared, not bytes: "é" is U+00E9 and passes, "…" is U+2026 and does not.
    // An empty text passes.
    return std::ranges::none_of(DecodeUtf8(text), [](char32_t letter) { return letter > last; });
}

std::string DataRules::FindFault(std::string_view name, std::string_view value) {
    constexpr std::ptrdiff_t perPoint = 3, fewestPoints = 4;
    // Numbers joined by '+' are one more than the signs: 11 signs make 12 numbers, just the 4
    // points needed. Nine numbers divide by 3 but are too few.
    const std::ptrdiff_t numbers = std::ranges::count(value, '+') + 1;
    if (name == "splineheight_data" && (numbers % perPoint != 0 || numbers < fewestPoints * perPoint))
        return "the heights must be at least 4 points of 3 numbers";
    if ((name == "uix_text" || name == "helptext_text") && !CanBeShown(value))
        return "the font lacks a letter of \"" + std::string(value) + "\"";
    return "";
}
