/*
 * Fills road columns with random blocks or values from a small table of randomisers, each with its
 * button, field labels, current settings and a function that does the work. A button opens a
 * dialog through Ask, which takes an undo snapshot first and then turns each answer into settings,
 * a call of the function and a notice to the caller. The settings stay in the table, so the next
 * dialog opens with them. Most functions change the blocks that the markers touch; the height map
 * works on every block and takes the markers as shares of the column's length.
 */
#include "EditorPackage/road/RoadRandomisers.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "EditorPackage/RoadEditor/RoadBlock_SplineHeight.h"
#include "EditorPackage/road/blocks/BlockTools.h"
#include "EditorPackage/shell/EditorUndo.h"
#include "EditorPackage/widgets/EdModalDialog.h"
#include "EditorPackage/widgets/Menu/ButtonMenu.h"
#include "core/Utils.h"
#include "core/rules/Ranges.h"

namespace {

using Settings = std::array<double, 4>;  // in the order of the dialog's fields

// The labels, the settings and the indices that apply reads share one order, and there is room for
// at most four. apply may correct the settings, and the next dialog then shows the corrected ones.
struct Randomiser {
    const char *button, *title;
    std::vector<const char*> labels;
    Settings settings;
    void (*apply)(Ed_RoadColumn&, const AreaMarkers&, Settings&);
};

// Gives a list of its own, so the caller may delete blocks from the column while going through it.
// A block counts as soon as it touches the stretch: with markers at 1500 and 3000, a block from
// 1000 to 2000 is in as a whole.
BlockList GetMarkedBlocks(const Ed_RoadColumn& column, const AreaMarkers& area) {
    BlockList marked = column.GetBlocks();
    std::erase_if(marked, [&](const BlockPtr& block) { return !area.IsBlockWithinMarkers(*block); });
    return marked;
}

void RandomHeightMap(Ed_RoadColumn& column, const AreaMarkers& area, Settings& settings) {
    const double length = column.GetHighestZ();
    // The type test makes the cast below valid, and the length test keeps the share from dividing
    // by zero.
    if (column.type != "splineheight" || length <= 0) return;
    // In a column 10000 long a marker at 2500 gives 0.25, while one at 0 is lifted to 0.02.
    const auto share = [length](int z) { return std::clamp(z / length, 0.02, 0.98); };
    const auto [heightRange, frequency, smoothness, slope] = settings;
    for (const BlockPtr& block : column.GetBlocks())
        HeightTools::MakeRandomRoadFromEditor(static_cast<RoadBlock_SplineHeight&>(*block),
                                              share(area.marker0Pos), share(area.marker1Pos),
                                              {heightRange, frequency, smoothness, slope});
}

// Each joint moves by at most half of the block that it moves into.
void Jiggle(const BlockList& blocks, double jiggle) {
    // With a jiggle of 0.5, a joint between blocks of 400 and 200 may move back by 100 or on by
    // 50. At a jiggle of 1 a block of 400 gives up at most 200 at each end, so its joints can meet
    // but not cross.
    const auto room = [jiggle](const BlockPtr& block) { return ToInt(block->len / 2 * jiggle); };
    // Neighbours in the list must be neighbours on the road, since each joint is written to both.
    // The first start and the last end stay put, so the blocks outside still fit on.
    for (size_t i = 1; i < blocks.size(); ++i) {
        blocks[i]->z0 += Utils::RandBetweenInt(-room(blocks[i - 1]), room(blocks[i]));
        blocks[i - 1]->z1 = blocks[i]->z0;
    }
    // Lengths are renewed only after all joints have moved, because the room for each joint is
    // measured on the lengths from before.
    for (const BlockPtr& block : blocks) block->RecalcLength();
}

void RandomSplit(Ed_RoadColumn& column, const AreaMarkers& area, Settings& settings) {
    // The corrected values go back into the settings: a jiggle of 3 becomes 1, and a count of 12.7
    // becomes 12.
    const double jiggle = settings[0] = std::clamp(settings[0], 0.0, 1.0);
    const double count = settings[1] = std::trunc(std::clamp(settings[1], 1.0, 100.0));
    const BlockList marked = GetMarkedBlocks(column, area);
    if (column.isObjectColumn || marked.empty()) return;

    // The new blocks fill the whole reach of the marked ones, not just the part between the
    // markers. Blocks from 1000 to 2000 and from 2000 to 3500 are replaced over 1000 to 3500.
    int low = marked.front()->z0, high = marked.front()->z1;
    for (const BlockPtr& block : marked) {
        low = std::min(low, block->z0);
        high = std::max(high, block->z1);
        column.DeleteBlock(block);
    }
    const BlockList made = column.CreateXBlocks(low, high, ToInt(count));
    column.SortBlocks();
    Jiggle(made, jiggle);
}

void RandomBend(Ed_RoadColumn& column, const AreaMarkers& area, Settings& settings) {
    // The button works for any selected column, so a column of another type is left as it is.
    if (column.type != "bend") return;
    for (const BlockPtr& block : GetMarkedBlocks(column, area))
        BendTools::MakeRandomFromEditor(*block, settings[0], settings[1]);
}

void RandomPush(Ed_RoadColumn& column, const AreaMarkers& area, Settings& settings) {
    if (column.type != "bend") return;
    for (const BlockPtr& block : GetMarkedBlocks(column, area))
        BendTools::MakeRandomPushFromEditor(*block, settings[0], settings[1], settings[2]);
}

void RandomWidth(Ed_RoadColumn& column, const AreaMarkers& area, Settings& settings) {
    if (column.type != "width") return;
    for (const BlockPtr& block : GetMarkedBlocks(column, area))
        WidthTools::MakeRandomPushFromEditor(*block, settings[0], settings[1], settings[2], settings[3]);
}

// Not const, as the dialogs write their settings back here. Settings beyond the labels start at
// zero.
Randomiser randomisers[] = {
    {"Random HeightMap",
     "Random Heightmap",
     {"HeightRange", "Frequency", "Smoothness", "Slope"},
     {0.5, 0.2, 0.5, 0},
     RandomHeightMap},
    {"Random Split Col", "Random Split", {"Jiggle", "Num Blocks"}, {0.5, 10}, RandomSplit},
    {"Random Bend", "Random Bend", {"Left", "Right"}, {-90, 90}, RandomBend},
    {"Random Push", "Random Bend Push", {"Min", "Max", "Bias"}, {0.2, 0.5, 0}, RandomPush},
    {"Random Width",
     "Random Width",
     {"Min Width", "Max Width", "Min ChangeDist", "Max ChangeDist"},
     {1000, 2000, 100, 200},
     RandomWidth},
};

// For a field that holds no number the last one stays.
void TakeSettings(Settings& settings, const EdModalDialogResult& result) {
    const Settings typed{result.resultNumber, result.resultNumber1, result.resultNumber2,
                         result.resultNumber3};
    for (size_t i = 0; i < typed.size(); ++i)
        if (std::isfinite(typed[i])) settings[i] = std::clamp(typed[i], -Ranges::largest, Ranges::largest);
}

// The markers are taken by value, so every preview of one dialog works on the stretch marked when
// it was opened. The column is held by reference and must outlive the dialog.
void Ask(Randomiser& randomiser, Ed_RoadColumn& column, AreaMarkers area, std::function<void()> applied) {
    EditorUndo::UndoTakeSnapshot();
    std::array<EdModalDialog::Row, 4> rows;
    for (size_t i = 0; i < randomiser.labels.size(); ++i)
        rows[i] = {randomiser.labels[i], NumberToText(randomiser.settings[i])};

    // Shared, because the callback goes on using it after Ask has returned.
    const auto hasPreviewed = std::make_shared<bool>(false);
    EdModalDialog::StartAdjuster(randomiser.title, rows,
                                 [=, &randomiser, &column](const EdModalDialogResult& result) {
                                     // Neither yes nor a preview means No, which goes back to the
                                     // snapshot taken when the dialog was opened.
                                     if (!result.yes && !result.preview) return EditorUndo::DoUndo();
                                     // Yes after a preview keeps what is shown. Applying again
                                     // would draw other random values.
                                     if (result.yes && *hasPreviewed) return;
                                     *hasPreviewed = true;
                                     TakeSettings(randomiser.settings, result);
                                     randomiser.apply(column, area, randomiser.settings);
                                     applied();
                                 });
}

}  // namespace

void RoadRandomisers::AddButtons(ButtonMenu& menu, Ed_RoadColumn* const& selectedColumn,
                                 const AreaMarkers& area, const std::function<void()>& applied) {
    for (Randomiser& randomiser : randomisers) {
        // `applied` is copied because the caller's function may be gone when the button is
        // pressed. The reference to the randomiser stays good, as it leads into the static table.
        const auto ask = [&, applied] {
            if (selectedColumn) Ask(randomiser, *selectedColumn, area, applied);
        };
        menu.AddButton(randomiser.button, ask, EnabledWhile([&] { return selectedColumn != nullptr; }));
    }
}
