/*
 * Blends two poses of the bike into one that lies between them.
 */
#include "PlayerRecordPackage/PlayerRecordingItem.h"

#include <algorithm>
#include <numbers>

#include "core/Utils.h"

void PlayerRecordingItem::SetInterpolatedItem(const PlayerRecordingItem& a, const PlayerRecordingItem& b,
                                              double t) {
    using Item = PlayerRecordingItem;
    for (auto place :
         {&Item::x, &Item::y, &Item::wheel0_x, &Item::wheel0_y, &Item::wheel1_x, &Item::wheel1_y})
        this->*place = Utils::ScaleBetween(a.*place, b.*place, t);
    for (auto angle : {&Item::rot, &Item::wheel0_rot, &Item::wheel1_rot})
        this->*angle = InterpolateRot(a.*angle, b.*angle, t);
    // The frame isn't blended but taken from a; action keeps the value it had.
    frame = a.frame;
}

double PlayerRecordingItem::InterpolateRot(double p, double q, double t) {
    constexpr double turn = 2 * std::numbers::pi, firstQuarter = turn / 4, lastQuarter = turn * 3 / 4;
    if (p < 0) p += turn;
    if (q < 0) q += turn;
    // In radians, p = 6.2 and q = 0.1 make q 6.38, so halfway is 6.29, just past a whole turn,
    // instead of 3.15 on the far side.
    if (p > lastQuarter && q < firstQuarter)
        q += turn;
    else if (p < firstQuarter && q > lastQuarter)
        q -= turn;
    return Utils::ScaleBetween(p, q, std::clamp(t, 0.0, 1.0));
}
