// The menu that fills a column by lot between the area markers. Each entry asks for its settings, which last
// for the run; No takes all previews back.
#pragma once
#include <functional>
#include <vector>

#include "EditorPackage/modes/road/columns/Ed_RoadColumn.h"

class ButtonMenu;
class RoadEdit;
struct EdModalDialogResult;

// A stretch of the road, both ends included.
struct AreaMarkers {
    bool IsBlockWithinMarkers(const RoadBlockBase& block) const {
        return block.z1 >= marker0Pos && block.z0 <= marker1Pos;
    }

    int marker0Pos = -1, marker1Pos = -1;
};

class RoadRandomisers {
public:
    // The first two are looked at whenever a button is; all three must outlive this. `changed` is told of
    // each change.
    RoadRandomisers(Ed_RoadColumn* const& column, const AreaMarkers& markers, RoadEdit& roadEdit,
                    std::function<void()> changed)
        : selectedColumn(column), area(markers), edit(roadEdit), columnChanged(std::move(changed)) {}

    void AddButtons(ButtonMenu& menu);

private:
    using Result = EdModalDialogResult;
    struct Field {
        const char* label;
        double* setting;
    };

    void ButtonClicked_RandomHeightMap();
    void ButtonClicked_RandomSplit();
    void ButtonClicked_RandomBend();
    void ButtonClicked_RandomPush();
    void ButtonClicked_RandomWidth();
    void ButtonClicked_RandomHeightMap_Result(const Result& result);
    void ButtonClicked_RandomSplit_Result(const Result& result);
    void ButtonClicked_RandomBend_Result(const Result& result);
    void ButtonClicked_RandomPush_Result(const Result& result);
    void ButtonClicked_RandomWidth_Result(const Result& result);

    void Ask(const char* title, std::vector<Field> asked, void (RoadRandomisers::*answer)(const Result&));
    bool TakeAnswer(const Result& result, bool& hasPreviewed);
    BlockList GetMarkedBlocks(const std::string& type) const;

    Ed_RoadColumn* const& selectedColumn;
    const AreaMarkers& area;
    RoadEdit& edit;
    std::function<void()> columnChanged;
    std::vector<Field> fields;  // of the dialog that is open

    double randomHeightMap_HeightRange = 0.5, randomHeightMap_Frequency = 0.2;
    double randomHeightMap_Smoothness = 0.5, randomHeightMap_Slope = 0;
    double randomSplit_Jiggle = 0.5, randomSplit_NumBlocks = 10;
    double randomBend_Left = -90, randomBend_Right = 90;
    double randomPush_A = 0.2, randomPush_B = 0.5, randomPush_Bias = 0;
    double randomWidth_MinWidth = 1000, randomWidth_MaxWidth = 2000;
    double randomWidth_MinChangeDist = 100, randomWidth_MaxChangeDist = 200;

    bool randomHeightMap_HasPreviewed = false, randomSplit_HasPreviewed = false;
    bool randomBend_HasPreviewed = false, randomPush_HasPreviewed = false, randomWidth_HasPreviewed = false;
};
