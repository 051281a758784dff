// What the data sets must hold. Only that is required without which a player would be stuck; whatever else
// is missing is merely not there in the game, and the build's data check tells of it.
#include <algorithm>
#include <cmath>

#include "core/Config.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "core/rules/DataRules.h"
#include "core/rules/Ranges.h"

namespace {

using Faults = std::vector<DataFault>;

// Asks for one element directly under the root of a set. With a name, an element of that kind must
// bear it; without one, a single element of the kind is enough.
struct RequiredRow {
    std::string_view set;
    const char* element;
    std::string_view name = "";  // any
    bool forRoadOnly = false;
};

constexpr RequiredRow requiredRows[] = {
    {"Levels_Data.xml", "level"},  // a game without any could only save over the player's progress
    {"Materials_Data.xml", "material"},
    {"PolyMaterials_Data.xml", "polymat"},
    {"GameLayers_Data.xml", "gamelayer", "Centre"},
    {"Vehicle_Data.xml", "bikedef"},
    {"Road_Data.xml", "color", "", true},
    {"Road_Data.xml", "roadsurfaces", "", true},
    {"Road_Data.xml", "aicar", "bike", true},
};

// The way from the title into a level and out again.
constexpr std::pair<std::string_view, std::string_view> requiredNodes[] = {
    {"page_title", "buttonPlay"},       {"page_levelselect", "icon1"},
    {"page_hud_mobile_1", "countdown"}, {"page_hud_mobile_2", "countdown"},
    {"page_hud_mobile_3", "countdown"}, {"page_hud_mobile_4", "countdown"},
    {"page_pause", "buttonContinue"},   {"page_levelcomplete", "btn_continue"},
};

// Of several, the last. Any for an empty name.
XmlElement FindRow(const std::vector<XmlElement>& rows, std::string_view name) {
    // The search runs backwards, so a later row hides an earlier one of the same name.
    const auto found = std::find_if(rows.rbegin(), rows.rend(), [&](const XmlElement& row) {
        return name.empty() || row.Attribute("name") == name;
    });
    // A default XmlElement tests as false, which is how the callers learn that nothing was found.
    return found == rows.rend() ? XmlElement() : *found;
}

// The blank in front lets callers append this straight to a word, as in: there is no gamelayer
// "Centre".
std::string Quoted(std::string_view name) {
    return " \"" + std::string(name) + "\"";
}

void NeedRows(std::string_view set, const XmlElement& root, Faults& faults) {
    for (const RequiredRow& row : requiredRows) {
        if (row.set != set || (row.forRoadOnly && !Config::isRoadGame)) continue;
        if (FindRow(root.Children(row.element), row.name)) continue;
        // What is missing has no line of its own, so the fault points to the root.
        faults.push_back(
            {root.Line(), "there is no " + (row.element + (row.name.empty() ? "" : Quoted(row.name)))});
    }
}

// A count of 1 means exactly one number, a higher one means at least so many: with 4, five numbers
// pass and three don't. A variable gets one fault at most, and a piece that is no number goes
// before a wrong count. Whether the numbers are in range is not asked here; that is for
// DataRules::Limit.
void NeedNumbers(const XmlElement& variable, const std::string& name, int count, Faults& faults) {
    const std::string_view value = variable.Attribute("value").value_or("");
    const std::vector<std::string> pieces = Utils::Split(value);
    const auto isNumber = [](const std::string& piece) {
        return !piece.empty() && !std::isnan(TextToNumber(piece));
    };
    if (!std::ranges::all_of(pieces, isNumber))
        faults.push_back({variable.Line(), name + ":" + Quoted(value) + " is no number"});
    else if (count == 1 ? pieces.size() > 1 : std::ssize(pieces) < count)
        faults.push_back({variable.Line(), name + ":" + Quoted(value) + " must be " + std::to_string(count) +
                                               (count == 1 ? " number" : " numbers")});
}

// One that is missing would read as 0, and the game would only feel wrong.
void NeedVariables(const XmlElement& root, Faults& faults) {
    std::map<std::string_view, XmlElement> variables;
    // Of several variables with one name the last stays, as in FindRow.
    for (const XmlElement& row : root.Children("variable"))
        variables[row.Attribute("name").value_or("")] = row;
    // The loop goes through the range table, not the set, so a variable that the table lacks is
    // passed over without a fault.
    for (const auto& [name, range] : Ranges::OfVariables()) {
        // Indexing puts an empty element in the map for a name that isn't there, and that tests as
        // false.
        if (const XmlElement variable = variables[name])
            NeedNumbers(variable, name, range.count, faults);
        else
            faults.push_back({root.Line(), "the tuning variable" + Quoted(name) + " is missing"});
    }
}

XmlElement FindNode(const XmlElement& page, std::string_view name) {
    for (const XmlElement& node : page.Children("instance")) {
        // GetParam is given no text: it answers from what this call has just taken in, so the two
        // must stay together and in this order.
        Utils::GetParams(node.Attribute("params").value_or(""));
        if (Utils::GetParam("uix_instancename") == name) return node;
    }
    return {};
}

void NeedNodes(const XmlElement& root, Faults& faults) {
    const std::vector<XmlElement> pages = root.Children("page"), components = root.Children("component");
    for (const auto& [pageName, nodeName] : requiredNodes) {
        // Page and node are looked up before either is tested, so this counts on an empty element
        // having no children and no attributes.
        const XmlElement page = FindRow(pages, pageName), node = FindNode(page, nodeName);
        const std::string_view component = node.Attribute("component").value_or("");
        // Only the first broken link is told. If page_title is missing, its buttonPlay can't be
        // found either, but the fault names just the page.
        if (!page)
            faults.push_back({root.Line(), "there is no page" + Quoted(pageName)});
        else if (!node)
            faults.push_back({page.Line(), std::string(pageName) + " has no" + Quoted(nodeName)});
        else if (component.empty() || !FindRow(components, component))
            faults.push_back({node.Line(), "there is no component" + Quoted(component)});
    }
}

}  // namespace

std::vector<DataFault> DataRules::FindMissing(std::string_view set, const XmlDocument& document) {
    const XmlElement root = document.Root();
    // Damage is told alone, since rows lost through it would only show up as further faults. A
    // problem line below 1 is given as 1.
    if (!document.Problem().empty())
        return {
            {std::max(document.ProblemLine(), 1), "the XML is cut short or damaged: " + document.Problem()}};
    if (!root) return {{1, "the XML is cut short: it has no element"}};

    Faults faults;
    // The required rows are looked for in whichever set is given; the variables and nodes matter
    // in one set each.
    NeedRows(set, root, faults);
    if (set == "VarsData.xml") NeedVariables(root, faults);
    if (set == "UIXLayout.xml") NeedNodes(root, faults);
    return faults;
}
