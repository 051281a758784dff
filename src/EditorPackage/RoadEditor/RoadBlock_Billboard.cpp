/*
 * Turns the settings of a billboard block into objects on the segments of the road. For each lap
 * CreateRoadSegment builds a Planter, which walks along the block in steps of bb_freq, chooses a
 * member of the group and puts it on one side or on both. When the blocks have planted, the first
 * call of FullColumnPostCreate lifts the billboards, and a flag shared by the blocks turns the
 * other calls away until it is reset for the next build.
 */
#include "EditorPackage/RoadEditor/RoadBlock_Billboard.h"

#include <algorithm>

#include "EditorPackage/RoadEditor/Road.h"
#include "EditorPackage/RoadEditor/RoadData.h"
#include "core/Utils.h"

namespace {

// Places the billboards of one block on one lap.
//
// The order of the random draws is part of every road: one draw more or less, and all that follows stands
// elsewhere.
class Planter {
public:
    // The offset moves both ends of the block, but the start is held at 0 or above. A block from
    // -30 with an offset of 10 therefore plants its first billboard at 0, not at -20, and the
    // later ones count from there.
    Planter(Road& builtRoad, const ObjParameters& settings, int64_t z0, int64_t z1)
        : road(builtRoad),
          group(RoadData::GetBillboardGroupByName(settings.GetValueString("bb_type"))),
          side(settings.GetValueString("bb_side")),
          sequential(settings.GetValueString("bb_grouporder") == "sequential"),
          scaleMode(settings.GetValueString("bb_scalemode")),
          randomFlip(settings.GetValueBoolean("bb_randomxflip")),
          absoluteHeight(settings.GetValueBoolean("bb_absy")),
          frequency(settings.GetValueInt("bb_freq")),
          jitter(settings.GetValueInt("bb_zrand")),
          start(std::max(z0 + settings.GetValueInt("bb_zoffset"), int64_t{0})),
          end(z1 + settings.GetValueInt("bb_zoffset")),
          scale(settings.GetValueNumber("bb_scale")),
          scaleRange(settings.GetValueNumber("bb_scalerand")),
          visibleShare(settings.GetValueNumber("bb_zmaxmod")),
          x0(settings.GetValueNumber("bb_x0")),
          x1(settings.GetValueNumber("bb_x1")),
          y0(settings.GetValueNumber("bb_y0")),
          y1(settings.GetValueNumber("bb_y1")) {}

    void Plant() {
        // A frequency of zero or less has to stop here, since the loop below would never get past
        // its limit.
        if (!group || side == "none" || frequency <= 0 || road.roadSegs.empty()) return;
        // What lies behind the road piles up on its last segment, but not without end.
        const int64_t limit = std::min(end, int64_t(road.roadSegs.size()) + Road::longestLap);
        for (int64_t z = start; z < limit; z += frequency) {
            const std::string name = ChooseMember();
            const BillboardDef* billboard = RoadData::GetBillboardByName(name);
            // A name that isn't in the catalogue ends the whole block, not just this step.
            if (!billboard) return;
            PlantAt(z, *billboard, RoadData::GetBillboardIndexByName(name));
        }
    }

private:
    std::string ChooseMember() {
        const std::vector<std::string>& names = group->billboards;
        // A group of one is no choice and takes no number from the seeded sequence. A draw here
        // would shift whatever is drawn after it.
        if (names.size() == 1) return names[0];
        if (!sequential) {
            const int choice = Utils::RandBetweenInt_Seeded(0, int(names.size()) - 1);
            return names.empty() ? "" : names[size_t(choice)];
        }
        // With three names the choices run 0, 1, 2, 0 and so on. The counter belongs to the
        // Planter, so each lap begins again with the first name.
        return names.empty() ? "" : names[next++ % names.size()];
    }

    // The draws come in a fixed order: place, scale, x, height, mirroring. Settings that switch
    // one off also take it out of the sequence.
    void PlantAt(int64_t z, const BillboardDef& billboard, int index) {
        const int64_t position = Jitter(z);
        RoadObj obj;
        obj.billboard = &billboard;
        obj.type = index;
        obj.useAbsoluteYpos = absoluteHeight;
        obj.zmaxmod = visibleShare;
        obj.scale = DrawScale(position);
        const double x = Utils::RandBetweenFloat_Seeded(x0, x1);
        obj.ypos = -Utils::RandBetweenFloat_Seeded(y0, y1);
        // Without random flips a picture stands as it is on the left and is mirrored on the right
        // if its definition allows that. A random flip replaces both with one draw, so a pair on
        // both sides is mirrored alike.
        bool flipLeft = false, flipRight = billboard.useXFlip;
        if (randomFlip) flipLeft = flipRight = Utils::RandBetweenInt_Seeded(0, 100) < 50;

        if (side == "centre") {
            Add(obj, position, x, false);
        } else if (side == "left") {
            AddOutside(obj, position, -1, x, flipLeft);
        } else if (side == "right") {
            AddOutside(obj, position, 1, x, flipRight);
        } else if (side == "alternate") {
            AddOutside(obj, position, road.lastAlternateBillboardSide ? 1 : -1, x,
                       road.lastAlternateBillboardSide ? flipRight : flipLeft);
            // The side is remembered in the road and not here, so the alternation carries on from
            // one block or lap to the next.
            road.lastAlternateBillboardSide = !road.lastAlternateBillboardSide;
        } else if (side == "both") {
            AddOutside(obj, position, 1, x, flipRight);
            // The left one of a pair gets its own scale, x and height, and its place is moved on
            // from that of the right one. With bb_zrand at 10 and z at 100, the right one stands
            // at 110 at most and the left one at 120 at most.
            const int64_t opposite = Jitter(position);
            obj.scale = DrawScale(z);
            const double oppositeX = Utils::RandBetweenFloat_Seeded(x0, x1);
            obj.ypos = -Utils::RandBetweenFloat_Seeded(y0, y1);
            AddOutside(obj, opposite, -1, oppositeX, flipLeft);
        }
    }

    // Somewhat further along the road, but inside the block and on the road.
    int64_t Jitter(int64_t z) const {
        // Without jitter no number is drawn. The lower bound is applied last, so the result never
        // lies before the start.
        if (jitter != 0) z = std::max(std::min(z + Utils::RandBetweenInt_Seeded(0, jitter), end - 1), start);
        return z;
    }

    // In the incremental mode bb_scalerand is the scale reached toward the end: from 1 to 3, a
    // billboard halfway along gets 2. In the normal mode it is the spread to either side: 1 with
    // 0.2 gives 0.8 to 1.2. The division is sound because Plant gets here only when start lies
    // before end.
    double DrawScale(int64_t z) const {
        if (scaleMode == "incremental")
            return scale + (scaleRange - scale) * double(z - start) / double(end - start);
        if (scaleMode != "normal" || scaleRange == 0) return scale;
        return scale + Utils::RandBetweenFloat_Seeded(-scaleRange, scaleRange);
    }

    // Outward from the road's edge; `direction` is -1 on the left and 1 on the right.
    void AddOutside(RoadObj obj, int64_t z, int direction, double x, bool flip) {
        // The width is read from this segment, so z has to be on the road before Add limits it
        // too. With a width of 1000 and an x of 200 the billboard stands at -1200 or 1200.
        z = std::min(z, std::ssize(road.roadSegs) - 1);
        Add(obj, z, direction * (road.roadSegs[size_t(z)].width + x), flip);
    }

    void Add(RoadObj obj, int64_t z, double x, bool flip) {
        // Needed for billboards in the centre, which don't come through AddOutside.
        z = std::min(z, std::ssize(road.roadSegs) - 1);
        obj.xpos = x;
        obj.zpos = double(z);
        obj.xflip = flip;
        road.roadSegs[size_t(z)].AddObj(obj);
    }

    Road& road;
    const BillboardGroup* group;
    std::string side;
    bool sequential;
    std::string scaleMode;
    bool randomFlip, absoluteHeight;
    int frequency, jitter;
    int64_t start, end;  // wide, since any number may be typed for what is added to them
    double scale, scaleRange, visibleShare, x0, x1, y0, y1;
    size_t next = 0;
};

}  // namespace

RoadBlock_Billboard::RoadBlock_Billboard() : RoadBlockBase("billboard") {
    for (const char* name :
         {"bb_side", "bb_zmaxmod", "bb_randomxflip", "bb_grouporder", "bb_scalemode", "bb_freq", "bb_zoffset",
          "bb_scale", "bb_scalerand", "bb_zrand", "bb_x0", "bb_x1", "bb_y0", "bb_y1", "bb_absy", "bb_type"})
        objParameters.Add(name);
    // Fills in 50 if the setting is still empty after it was added.
    if (objParameters.GetValueString("bb_zmaxmod").empty()) objParameters.SetParam("bb_zmaxmod", "50");
}

void RoadBlock_Billboard::CreateRoadSegment(Road& road) {
    Planter(road, objParameters, z0, z1).Plant();
}

void RoadBlock_Billboard::FullColumnPostCreate(Road& road) {
    if (donePostCreate) return;
    donePostCreate = true;
    road.LiftBillboards();
}
