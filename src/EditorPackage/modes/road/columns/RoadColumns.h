// The road as the editor holds it: the columns that the `editor` element of the road data names, filled with
// copies of a level's blocks and objects. A commit writes them back.
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "EditorPackage/modes/road/columns/ED_PosMarker.h"
#include "EditorPackage/modes/road/columns/Ed_RoadColumnObjectMode.h"

class Level;

class RoadColumns {
public:
    using List = std::vector<std::shared_ptr<Ed_RoadColumn>>;

    // Makes the columns. They stay the same objects from then on.
    void SetUp(const XmlElement& editor);

    // Fills them from the current level. One that finds nothing gets a block of defaults.
    void InitForLevel();
    bool IsLoaded() const;  // from the level that is current now

    // Without an edit the level stays as it is, and so does what no column shows.
    void WriteToLevel();
    // The commit, which also builds the live road anew.
    void MakeRoadDataFromColumnData();
    bool IsNewerThanRoad() const { return Describe() != built; }
    std::string Describe() const;  // all that a commit would write

    // The current level's; one without a road gets an empty one.
    static RoadLayout& GetCurrentLayout();

    bool IsEmpty() const;  // as on a new level
    void ClearEverything();

    void ResetAllHoverAreas();
    void ToggleCurrentColumnWidth(const Ed_RoadColumn& chosen);  // it alone is wide, or all are as they were

    std::vector<Ed_RoadColumnObjectMode*> GetObjectColumnList() const;
    int GetLength() const { return list.front()->GetHighestZ(); }
    double GetLeft() const { return list.front()->hoverArea.x; }
    double GetRight() const { return list.back()->hoverArea.Right(); }
    std::vector<int> GetSnapPositions() const;  // the joints, then the guide lines
    std::string CheckOverlaps() const;          // names the first block that overlaps, if any

    List list;  // from the left
    std::vector<ED_PosMarker> posMarkers;
    std::unique_ptr<Ed_RoadColumnObjectMode>
        objectColumnZoomed;  // lends its place to the column that is open
    int smallBlockSize = 50;

private:
    Ed_RoadColumnObjectMode* FindObjectColumn(const EdObj& obj) const;
    void WriteBlocks(RoadLayout& layout) const;
    void WriteObjects(RoadLayout& layout) const;

    const Level* loadedLevel = nullptr;
    std::string written;      // the description that the level agrees with
    std::string built;        // and that of the live road
    int cols_x = 0;           // where the first column begins
    int zoomedColumnID = -1;  // the index of the column that is wide, if any
};
