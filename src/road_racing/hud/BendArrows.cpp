#include "road_racing/hud/BendArrows.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include "EditorPackage/RoadEditor/RoadBlock_Bend.h"
#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "core/Defs.h"
#include "level/Levels.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

// The pictures of the arrow, from a gentle bend to a sharp one.
constexpr int left = 0, right = 3, straight = 6;

struct BendArrowMark {
    int frame;
    int start, end;  // where the player sees it
    double scale = 0.8;
};

std::vector<BendArrowMark> marks;  // in the order of the road

int GetArrowFrame(double degreesPerSegment) {
    constexpr double gentle = 0.2, firm = 0.4, sharp = 0.6;
    constexpr double rounding = 1e-9;  // 48 degrees over 80 segments are 0.6, too
    const double bend = std::abs(degreesPerSegment) + rounding;
    if (!(bend >= gentle)) return straight;
    return (degreesPerSegment < 0 ? left : right) + (bend >= sharp ? 2 : bend >= firm ? 1 : 0);
}

bool IsWorthAWarning(int frame) {
    return frame != left && frame != right && frame != straight;
}

}  // namespace

void BendArrows::InitForLevel() {
    constexpr int ahead = 100;  // segments
    marks.clear();
    Level* level = Levels::GetCurrent();
    if (!level || !level->roadLayout) return;
    for (const auto& block : level->roadLayout->GetBlocks()) {
        const auto* bend = dynamic_cast<const RoadBlock_Bend*>(block.get());
        if (!bend || !bend->active) continue;
        const int frame = GetArrowFrame(bend->GetBlockChangeX());
        if (!marks.empty() && marks.back().frame == frame)
            marks.back().end = bend->z1 - ahead;
        else
            marks.push_back({frame, bend->z0 - ahead, bend->z1 - ahead});
    }
}

void BendArrows::Render(double playerZ) {
    constexpr double y = 140, growth = 0.2;
    const auto mark = std::ranges::find_if(
        marks, [playerZ](const BendArrowMark& m) { return m.start <= playerZ && playerZ < m.end; });
    if (mark == marks.end() || !IsWorthAWarning(mark->frame)) return;
    mark->scale += (1 - mark->scale) * growth;
    DisplayObj* arrow = GraphicObjects::GetDisplayObjByName("Component_Hud_BendArrows");
    const DisplayObjFrame* picture = arrow ? arrow->GetFrame(mark->frame) : nullptr;
    if (picture)
        arrow->RenderAtRotScaled(mark->frame, Defs::displayarea_w2, y,
                                 mark->scale * picture->modifierOneOverScale);
}
