#include "EditorPackage/modes/road/columns/RoadColumns.h"

#include <algorithm>

#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "level/Levels.h"
#include "platform/Xml.h"
#include "road_racing/GameRoad.h"

namespace {

constexpr double columnGap = 2, openColumnX = 700, wideColumn = 300, narrowColumn = 8;
constexpr int newRoadLength = 40000;

uint32_t ReadColour(const XmlElement& element) {
    return Utils::rgbStringToUint(element.Attribute("color").value_or("255,255,255"));
}

// None for a type that doesn't exist.
std::shared_ptr<Ed_RoadColumn> ReadColumn(const XmlElement& element, double defaultAlpha) {
    const std::string type = XmlHelper::GetAttrString(element.Attribute("type"));
    const int id = XmlHelper::GetAttrInt(element.Attribute("id"), -1);
    const int width = XmlHelper::GetAttrInt(element.Attribute("width"), 10);
    const double alpha = XmlHelper::GetAttrNumber(element.Attribute("alpha"), defaultAlpha);
    if (type == "objects")
        return std::make_shared<Ed_RoadColumnObjectMode>(id, ReadColour(element), width, alpha);
    if (RoadLayout::CreateRoadBlockFromTypeName(type))
        return std::make_shared<Ed_RoadColumn>(type, id, ReadColour(element), width, alpha);
    EdConsole::AddError("There is no kind of road block \"" + type + "\" for a column");
    return nullptr;
}

}  // namespace

void RoadColumns::SetUp(const XmlElement& editor) {
    const XmlElement open = editor.FirstChild("objectcolumn"), general = editor.FirstChild("general");
    objectColumnZoomed = std::make_unique<Ed_RoadColumnObjectMode>(
        -1, ReadColour(open), XmlHelper::GetAttrInt(open.Attribute("width"), 300), 1);
    objectColumnZoomed->hoverArea.x = openColumnX;

    smallBlockSize = XmlHelper::GetAttrInt(general.Attribute("smallblocksize"), 50);
    const double columnAlpha = XmlHelper::GetAttrNumber(general.Attribute("columnalpha"), 1);
    const double columnsXPos = XmlHelper::GetAttrNumber(general.Attribute("columnsxpos"), 1);
    cols_x = ToInt(columnsXPos);
    for (const XmlElement& element : editor.Children("column")) {
        const auto column = ReadColumn(element, columnAlpha);
        if (!column) continue;
        column->index = int(list.size());
        column->hoverArea.x = list.empty() ? cols_x : GetRight() + columnGap;
        column->hoverAreaOriginal = column->hoverArea;
        list.push_back(column);
    }
    for (const XmlElement& element : editor.Children("posmarker")) posMarkers.emplace_back().FromXML(element);
}

RoadLayout& RoadColumns::GetCurrentLayout() {
    auto& layout = Levels::GetCurrent()->roadLayout;
    if (!layout) layout = std::make_unique<RoadLayout>();
    return *layout;
}

void RoadColumns::InitForLevel() {
    const RoadLayout& layout = RoadLayout::OfCurrentLevel();
    for (const auto& column : list)
        if (!column->FromLayout(layout)) column->CreateDefaultBlock(layout.GetHighestZ());
    for (Ed_RoadColumnObjectMode* column : GetObjectColumnList()) column->ClearObjects();
    for (const auto& obj : layout.GetObjects())
        if (Ed_RoadColumnObjectMode* column = FindObjectColumn(*obj))
            column->GetObjects().push_back(obj->Clone());
    loadedLevel = Levels::GetCurrent();
    written = built = Describe();
}

bool RoadColumns::IsLoaded() const {
    return loadedLevel && loadedLevel == Levels::GetCurrent();
}

void RoadColumns::WriteToLevel() {
    if (!IsLoaded() || Describe() == written) return;
    WriteBlocks(GetCurrentLayout());
    WriteObjects(GetCurrentLayout());
    written = Describe();
}

void RoadColumns::MakeRoadDataFromColumnData() {
    if (!IsLoaded()) return;
    WriteToLevel();
    GameRoad::road.InitForLevel();
    built = written;
}

void RoadColumns::WriteBlocks(RoadLayout& layout) const {
    auto before = std::exchange(layout.GetBlocks(), {});
    for (const auto& column : list) {
        if (column->isObjectColumn) continue;
        std::erase_if(before, [&](const auto& block) { return column->Shows(*block); });
        for (const BlockPtr& block : column->GetBlocks())
            if (block->len > 0) layout.GetBlocks().push_back(RoadLayout::CopyBlock(*block));
    }
    std::ranges::move(before, std::back_inserter(layout.GetBlocks()));
}

void RoadColumns::WriteObjects(RoadLayout& layout) const {
    auto before = std::exchange(layout.GetObjects(), {});
    std::erase_if(before, [this](const auto& obj) { return FindObjectColumn(*obj) != nullptr; });
    for (Ed_RoadColumnObjectMode* column : GetObjectColumnList()) {
        for (const auto& obj : column->GetObjects()) {
            EdObj& copy = *layout.GetObjects().emplace_back(std::make_unique<EdObj>(*obj->Clone()));
            copy.y = 0;  // the preview has set it; a level that is read has none
        }
    }
    std::ranges::move(before, std::back_inserter(layout.GetObjects()));
}

std::string RoadColumns::Describe() const {
    std::string text;
    for (const auto& column : list)
        if (!column->isObjectColumn)
            for (const BlockPtr& block : column->GetBlocks()) text += block->GetXMLString();
    for (Ed_RoadColumnObjectMode* column : GetObjectColumnList())
        for (const auto& obj : column->GetObjects()) text += RoadLayout::GetObjectXMLString(*obj);
    return text;
}

bool RoadColumns::IsEmpty() const {
    const auto isBare = [](Ed_RoadColumnObjectMode* column) { return column->GetObjects().empty(); };
    return GetLength() == 0 && std::ranges::all_of(GetObjectColumnList(), isBare);
}

void RoadColumns::ClearEverything() {
    for (const auto& column : list) {
        column->ClearBlocks();
        column->CreateDefaultBlock(newRoadLength);
    }
    for (Ed_RoadColumnObjectMode* column : GetObjectColumnList()) column->ClearObjects();
}

void RoadColumns::ResetAllHoverAreas() {
    for (const auto& column : list) column->hoverArea = column->hoverAreaOriginal;
    zoomedColumnID = -1;
}

void RoadColumns::ToggleCurrentColumnWidth(const Ed_RoadColumn& chosen) {
    if (zoomedColumnID >= 0) return ResetAllHoverAreas();
    double x = cols_x;
    for (const auto& column : list) {
        column->hoverArea.x = x;
        column->hoverArea.width = column.get() == &chosen ? wideColumn : narrowColumn;
        x = column->hoverArea.Right();
    }
    zoomedColumnID = chosen.index;
}

std::vector<Ed_RoadColumnObjectMode*> RoadColumns::GetObjectColumnList() const {
    std::vector<Ed_RoadColumnObjectMode*> found;
    for (const auto& column : list)
        if (column->isObjectColumn) found.push_back(static_cast<Ed_RoadColumnObjectMode*>(column.get()));
    return found;
}

Ed_RoadColumnObjectMode* RoadColumns::FindObjectColumn(const EdObj& obj) const {
    for (Ed_RoadColumnObjectMode* column : GetObjectColumnList())
        if (column->id == obj.columnID) return column;
    return nullptr;
}

std::vector<int> RoadColumns::GetSnapPositions() const {
    std::vector<int> positions;
    for (const auto& column : list)
        for (const BlockPtr& block : column->GetBlocks())
            positions.insert(positions.end(), {block->z0, block->z1});
    for (const ED_PosMarker& marker : posMarkers)
        std::ranges::copy(marker.GetPositions(GetLength()), std::back_inserter(positions));
    return positions;
}

std::string RoadColumns::CheckOverlaps() const {
    for (const auto& column : list)
        if (const int index = column->CheckBlockOverlap(); index >= 0)
            return column->GetNameIdString() + "  block " + std::to_string(index);
    return "";
}
