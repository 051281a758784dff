/*
 * Changes the selected column's blocks at random, each kind with its own button and dialog. A
 * button clears its preview flag and calls Ask, which begins an edit and shows the settings. Every
 * answer passes through TakeAnswer, which undoes on a cancel, or stores the numbers and lets the
 * randomiser run. A yes after a preview keeps what the preview made and draws nothing new, so the
 * user gets what was on the screen.
 */
#include "EditorPackage/modes/road/RoadRandomisers.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "EditorPackage/RoadEditor/RoadBlock_SplineHeight.h"
#include "EditorPackage/modes/road/RoadEdit.h"
#include "EditorPackage/modes/road/blocks/BlockTools.h"
#include "EditorPackage/shell/EditorUndo.h"
#include "EditorPackage/widgets/EdModalDialog.h"
#include "EditorPackage/widgets/Menu/ButtonMenu.h"
#include "core/Utils.h"
#include "core/rules/Ranges.h"

namespace {

// Each joint moves by at most half of the block that it moves into, and leaves something of it.
void Jiggle(const BlockList& blocks, double jiggle) {
    // A block of length 40 and a jiggle of 0.5 give 10. The lengths are brought up to date only
    // after the loop, so joints already moved don't change the room of later ones.
    const auto room = [jiggle](const BlockPtr& block) { return ToInt(block->len / 2 * jiggle); };
    for (size_t i = 1; i < blocks.size(); ++i) {
        const int joint = blocks[i]->z0 + Utils::RandBetweenInt(-room(blocks[i - 1]), room(blocks[i]));
        // Needed when two joints move towards each other: with a jiggle of 1 and blocks 10-14 and
        // 14-18, the start may have moved to 12 and the joint may draw 12 as well; it then becomes
        // 13. The first start and the last end are never touched.
        blocks[i - 1]->z1 = blocks[i]->z0 = std::max(joint, blocks[i - 1]->z0 + 1);
    }
    for (const BlockPtr& block : blocks) block->RecalcLength();
}

}  // namespace

// The buttons hold a pointer to this object, so it must live as long as they can be clicked. They
// are enabled only while a column is selected.
void RoadRandomisers::AddButtons(ButtonMenu& menu) {
    const auto add = [&](const char* text, void (RoadRandomisers::*clicked)()) {
        menu.AddButton(
            text, [this, clicked] { (this->*clicked)(); },
            EnabledWhile([this] { return selectedColumn != nullptr; }));
    };
    add("Random HeightMap", &RoadRandomisers::ButtonClicked_RandomHeightMap);
    add("Random Split Col", &RoadRandomisers::ButtonClicked_RandomSplit);
    add("Random Bend", &RoadRandomisers::ButtonClicked_RandomBend);
    add("Random Push", &RoadRandomisers::ButtonClicked_RandomPush);
    add("Random Width", &RoadRandomisers::ButtonClicked_RandomWidth);
}

void RoadRandomisers::Ask(const char* title, std::vector<Field> asked,
                          void (RoadRandomisers::*answer)(const Result&)) {
    // Before the dialog, so the snapshot shows the columns without any preview and a cancel can go
    // back to it.
    edit.Begin();
    fields = std::move(asked);
    // The dialog has four rows, so a randomiser can ask for four settings at most.
    std::array<EdModalDialog::Row, 4> rows;
    for (size_t i = 0; i < fields.size(); ++i) rows[i] = {fields[i].label, NumberToText(*fields[i].setting)};
    EdModalDialog::StartAdjuster(title, rows, [this, answer](const Result& result) {
        (this->*answer)(result);
        // A preview leaves the edit open, so all previews and the final yes are one step of undo.
        // The column counts as changed after every answer, a cancel included, as that changes it
        // back.
        if (result.yes) edit.End();
        columnChanged();
    });
}

// True when the randomiser is to run; the settings then are the fields'. A field without a number keeps its
// own.
bool RoadRandomisers::TakeAnswer(const Result& result, bool& hasPreviewed) {
    // Neither yes nor preview means cancel. The undo takes back what the previews did, down to the
    // snapshot from Ask.
    if (!result.yes && !result.preview) {
        EditorUndo::DoUndo();
        return false;
    }
    // After a preview a yes runs nothing, and numbers typed since then are not taken either. The
    // column is checked again because it may have been deselected while the dialog was open.
    if (!selectedColumn || (result.yes && hasPreviewed)) return false;
    hasPreviewed = result.preview;
    const double typed[] = {result.resultNumber, result.resultNumber1, result.resultNumber2,
                            result.resultNumber3};
    // Numbers and settings are matched by position alone, so the order of the fields given to Ask
    // decides which setting gets which number.
    for (size_t i = 0; i < fields.size(); ++i)
        if (std::isfinite(typed[i]))
            *fields[i].setting = std::clamp(typed[i], -Ranges::largest, Ranges::largest);
    return true;
}

// None in a column of another type.
BlockList RoadRandomisers::GetMarkedBlocks(const std::string& type) const {
    BlockList marked;
    for (const BlockPtr& block : selectedColumn->GetBlocks())
        if (block->type == type && area.IsBlockWithinMarkers(*block)) marked.push_back(block);
    return marked;
}

void RoadRandomisers::ButtonClicked_RandomHeightMap() {
    // Cleared when the dialog opens, or a preview from an earlier dialog would make a plain yes do
    // nothing.
    randomHeightMap_HasPreviewed = false;
    Ask("Random Heightmap",
        {{"HeightRange", &randomHeightMap_HeightRange},
         {"Frequency", &randomHeightMap_Frequency},
         {"Smoothness", &randomHeightMap_Smoothness},
         {"Slope", &randomHeightMap_Slope}},
        &RoadRandomisers::ButtonClicked_RandomHeightMap_Result);
}

void RoadRandomisers::ButtonClicked_RandomHeightMap_Result(const Result& result) {
    if (!TakeAnswer(result, randomHeightMap_HasPreviewed)) return;
    const double length = selectedColumn->GetHighestZ();
    // The type has to be tested before the cast below, and the length before share divides by it.
    if (selectedColumn->type != "splineheight" || length <= 0) return;
    // The markers as parts of the column's length, held off both ends: in a column of 1000 a
    // marker at 100 gives 0.1, one at 0 gives 0.02 and one at 1000 gives 0.98.
    const auto share = [length](int z) { return std::clamp(z / length, 0.02, 0.98); };
    const HeightTools::Hills hills{randomHeightMap_HeightRange, randomHeightMap_Frequency,
                                   randomHeightMap_Smoothness, randomHeightMap_Slope};
    // Goes through all blocks and not just the marked ones; the markers take effect through the
    // two shares.
    for (const BlockPtr& block : selectedColumn->GetBlocks())
        HeightTools::MakeRandomRoadFromEditor(static_cast<RoadBlock_SplineHeight&>(*block),
                                              share(area.marker0Pos), share(area.marker1Pos), hills);
}

void RoadRandomisers::ButtonClicked_RandomSplit() {
    randomSplit_HasPreviewed = false;
    Ask("Random Split", {{"Jiggle", &randomSplit_Jiggle}, {"Num Blocks", &randomSplit_NumBlocks}},
        &RoadRandomisers::ButtonClicked_RandomSplit_Result);
}

void RoadRandomisers::ButtonClicked_RandomSplit_Result(const Result& result) {
    if (!TakeAnswer(result, randomSplit_HasPreviewed)) return;
    // Written back to the settings, so the next dialog shows the values really used: 7.9 blocks
    // become 7, and 0 becomes 1.
    randomSplit_Jiggle = std::clamp(randomSplit_Jiggle, 0.0, 1.0);
    randomSplit_NumBlocks = std::trunc(std::clamp(randomSplit_NumBlocks, 1.0, 100.0));
    Ed_RoadColumn& column = *selectedColumn;
    const BlockList marked = GetMarkedBlocks(column.type);
    if (column.isObjectColumn || marked.empty()) return;

    // The new blocks fill the whole stretch of the old ones: 100-200 and 200-350 give 100 to 350.
    // The marked list is separate from the column's, so deleting from the column doesn't disturb
    // this loop.
    int low = marked.front()->z0, high = marked.front()->z1;
    for (const BlockPtr& block : marked) {
        low = std::min(low, block->z0);
        high = std::max(high, block->z1);
        column.DeleteBlock(block);
    }
    const BlockList made = column.CreateXBlocks(low, high, ToInt(randomSplit_NumBlocks));
    column.SortBlocks();
    // Only the joints between the new blocks move, so low and high still meet the neighbours. The
    // blocks also keep their order, so sorting before this is enough.
    Jiggle(made, randomSplit_Jiggle);
}

void RoadRandomisers::ButtonClicked_RandomBend() {
    randomBend_HasPreviewed = false;
    Ask("Random Bend", {{"Left", &randomBend_Left}, {"Right", &randomBend_Right}},
        &RoadRandomisers::ButtonClicked_RandomBend_Result);
}

void RoadRandomisers::ButtonClicked_RandomBend_Result(const Result& result) {
    if (!TakeAnswer(result, randomBend_HasPreviewed)) return;
    for (const BlockPtr& block : GetMarkedBlocks("bend"))
        BendTools::MakeRandomFromEditor(*block, randomBend_Left, randomBend_Right);
}

// Works on the same type of block as the random bend, but with settings and a preview flag of its
// own, so a preview of one never counts for the other.
void RoadRandomisers::ButtonClicked_RandomPush() {
    randomPush_HasPreviewed = false;
    Ask("Random Bend Push", {{"Min", &randomPush_A}, {"Max", &randomPush_B}, {"Bias", &randomPush_Bias}},
        &RoadRandomisers::ButtonClicked_RandomPush_Result);
}

void RoadRandomisers::ButtonClicked_RandomPush_Result(const Result& result) {
    if (!TakeAnswer(result, randomPush_HasPreviewed)) return;
    for (const BlockPtr& block : GetMarkedBlocks("bend"))
        BendTools::MakeRandomPushFromEditor(*block, randomPush_A, randomPush_B, randomPush_Bias);
}

void RoadRandomisers::ButtonClicked_RandomWidth() {
    randomWidth_HasPreviewed = false;
    Ask("Random Width",
        {{"Min Width", &randomWidth_MinWidth},
         {"Max Width", &randomWidth_MaxWidth},
         {"Min ChangeDist", &randomWidth_MinChangeDist},
         {"Max ChangeDist", &randomWidth_MaxChangeDist}},
        &RoadRandomisers::ButtonClicked_RandomWidth_Result);
}

void RoadRandomisers::ButtonClicked_RandomWidth_Result(const Result& result) {
    if (!TakeAnswer(result, randomWidth_HasPreviewed)) return;
    // Each marked block gets the same four limits and is handled by itself; joints between blocks
    // are not moved from here.
    for (const BlockPtr& block : GetMarkedBlocks("width"))
        WidthTools::MakeRandomPushFromEditor(*block, randomWidth_MinWidth, randomWidth_MaxWidth,
                                             randomWidth_MinChangeDist, randomWidth_MaxChangeDist);
}
