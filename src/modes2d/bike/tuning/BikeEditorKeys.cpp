// The keys of the tuning panel.
#include <algorithm>
#include <cmath>

#include "modes2d/bike/definitions/BikeDefs.h"
#include "modes2d/bike/tuning/BikeEditor.h"
#include "shell/KeyReader.h"

namespace {

using Keys = KeyReader;

// Sums of hundredths would leave a tail of nines in the file.
void Add(double& value, double change) {
    constexpr double finest = 10'000;
    value = std::round((value + change) * finest) / finest;
}

// Each is true when a key has acted. Of two keys the second wins; two digits cancel.
bool Nudge(double& value, bool (*acts)(int key), int less, int more, double step) {
    if (!acts(less) && !acts(more)) return false;
    Add(value, acts(more) ? step : -step);
    return true;
}

bool NudgeByDigits(double& value, int less, int more, double step) {
    Add(value, step * (int(Keys::Down(more)) - int(Keys::Down(less))));
    return Keys::Down(less) || Keys::Down(more);
}

bool UpdateWheel(BikeDef& bike) {
    const bool switches = Keys::Pressed(Keys::KEY_W);
    if (switches) BikeEditor::wheelIndex = 1 - BikeEditor::wheelIndex;
    const BikeDef::Wheel wheel = bike.GetWheel(BikeEditor::wheelIndex);
    bool acted = switches;
    acted |= Nudge(wheel.x, Keys::Pressed, Keys::KEY_LEFT, Keys::KEY_RIGHT, 1);
    acted |= Nudge(wheel.y, Keys::Pressed, Keys::KEY_UP, Keys::KEY_DOWN, 1);
    acted |= Nudge(wheel.suspLength, Keys::Down, Keys::KEY_NUM_7, Keys::KEY_NUM_8, 0.25);
    acted |= Nudge(wheel.suspAngle, Keys::Down, Keys::KEY_NUM_4, Keys::KEY_NUM_5, 1);
    acted |= Nudge(wheel.suspFrequency, Keys::Down, Keys::KEY_NUM_1, Keys::KEY_NUM_2, 0.25);
    acted |= Nudge(wheel.scale, Keys::Pressed, Keys::KEY_NUM_6, Keys::KEY_NUM_9, 0.05);
    for (double* frequency : {&bike.susp0_freq, &bike.susp1_freq})
        *frequency = std::clamp(*frequency, 0.1, 1000.0);
    for (double* scale : {&bike.wheel0_scale, &bike.wheel1_scale}) *scale = std::clamp(*scale, 0.1, 10.0);
    return acted;
}

bool UpdateHandling(BikeDef& bike) {
    bool acted = NudgeByDigits(bike.inputTorqueAccel, Keys::KEY_1, Keys::KEY_2, 5);
    acted |= NudgeByDigits(bike.maxInputTorqueVel, Keys::KEY_3, Keys::KEY_4, 5);
    acted |= NudgeByDigits(bike.maxRotVel, Keys::KEY_5, Keys::KEY_6, 0.01);
    acted |= NudgeByDigits(bike.accel, Keys::KEY_7, Keys::KEY_8, 0.01);
    acted |= NudgeByDigits(bike.maxVel, Keys::KEY_9, Keys::KEY_0, 1);
    return acted;
}

void UpdateSkill() {
    for (int times = Keys::Down(Keys::KEY_SHIFT) ? 4 : 1; times > 0; --times) {
        if (Keys::Pressed(Keys::KEY_LEFTSQUAREBRACKET)) BikeEditor::StatDownClicked();
        if (Keys::Pressed(Keys::KEY_RIGHTSQUAREBRACKET)) BikeEditor::StatUpClicked();
    }
}

}  // namespace

void BikeEditor::Update() {
    if (Keys::Pressed(Keys::KEY_F8)) SaveBikeDataXML();
    BikeDef& bike = *BikeDefs::GetPlayerBike();
    bool acted = UpdateWheel(bike);
    UpdateSkill();
    acted |= UpdateHandling(bike);
    if (acted) SetPlayerBike();
}
