/*
 * Computes easing curves, which EaseByName picks by name. The power curves all come from Power_In,
 * mirrored or halved. The spring curves call easeIn, easeOut and easeInOut with a way and a
 * duration of 1, and these multiply the sine wave of a Swing by a power of two that makes it grow
 * or die away.
 */
#include "core/Ease.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "core/Utils.h"
#include "platform/Image.h"

namespace {

// One swing of a spring: how high, how long, and where in it the motion begins.
struct Swing {
    // The order matters: shift is computed from period, and members are initialised as they are
    // declared.
    double amplitude, period, shift;

    // Either way At(0) is -change, which lets the springs join their resting points without a
    // jump. An amplitude of 2 for a change of 1 gives asin(0.5), a shift of a twelfth of the
    // period. An amplitude smaller than the change is replaced by the change.
    Swing(double wantedAmplitude, double wantedPeriod, double change, double usualPeriod)
        : amplitude(wantedAmplitude),
          period(wantedPeriod > 0 ? wantedPeriod : usualPeriod),
          shift(period / 4) {
        if (wantedAmplitude > 0 && wantedAmplitude >= std::abs(change))
            shift = period / (2 * std::numbers::pi) * std::asin(change / amplitude);
        else
            amplitude = change;
    }

    double At(double time) const {
        return amplitude * std::sin((time - shift) * 2 * std::numbers::pi / period);
    }
};

}  // namespace

std::string Ease::GetStringNameList() {
    std::string names = EASE_LINEAR;
    for (const char* name : {EASE_POWER_IN, EASE_POWER_OUT, EASE_POWER_INOUT, EASE_SPRING_IN, EASE_SPRING_OUT,
                             EASE_SPRING_INOUT})
        names += std::string(",") + name;
    return names;
}

double Ease::EaseByName(std::string_view name, double t, double value) {
    if (name == EASE_POWER_IN) return Power_In(t, value);
    if (name == EASE_POWER_OUT) return Power_Out(t, value);
    if (name == EASE_POWER_INOUT) return Power_InOut(t, value);
    if (name == EASE_SPRING_IN) return Spring_In(t);
    if (name == EASE_SPRING_OUT) return Spring_Out(t);
    if (name == EASE_SPRING_INOUT) return Spring_InOut(t);
    return Linear(t);
}

double Ease::Power_In(double t, double power) {
    // The power is rounded up to a whole number of at least 1: 1.5 gives a square, 0 a straight
    // line.
    return std::pow(t, std::max(1.0, std::ceil(power)));
}

double Ease::Power_Out(double t, double power) {
    return 1 - Power_In(1 - t, power);
}

double Ease::Power_InOut(double t, double power) {
    // Each half runs its own t from 0 to 1 over half the way. With power 2, t = 0.75 gives 0.5 +
    // 0.75 * 0.5 = 0.875.
    return t < 0.5 ? Power_In(2 * t, power) * 0.5 : 0.5 + Power_Out(2 * (t - 0.5), power) * 0.5;
}

double Ease::Spring_In(double t) {
    return easeIn(t, 0, 1, 1);
}

double Ease::Spring_Out(double t) {
    return easeOut(t, 0, 1, 1);
}

double Ease::Spring_InOut(double t) {
    return easeInOut(t, 0, 1, 1);
}

double Ease::easeIn(double t, double begin, double change, double duration, double amplitude, double period) {
    // Returned outright, since the formula would still be off by a remnant of the swing, scaled by
    // 2^-10.
    if (t == 0) return begin;
    t /= duration;
    if (t == 1) return begin + change;
    const Swing swing(amplitude, period, change, duration * 0.3);
    return begin - std::exp2(10 * (t - 1)) * swing.At((t - 1) * duration);
}

double Ease::easeOut(double t, double begin, double change, double duration, double amplitude,
                     double period) {
    if (t == 0) return begin;
    t /= duration;
    if (t == 1) return begin + change;
    const Swing swing(amplitude, period, change, duration * 0.3);
    // At the start the swing of -change cancels the change; by half time the factor is down to
    // 1/32.
    return begin + change + std::exp2(-10 * t) * swing.At(t * duration);
}

double Ease::easeInOut(double t, double begin, double change, double duration, double amplitude,
                       double period) {
    if (t == 0) return begin;
    // From here t runs from 0 to 2. At 1 both branches below give begin + change / 2, so the
    // halves meet.
    t /= duration * 0.5;
    if (t == 2) return begin + change;
    const Swing swing(amplitude, period, change, duration * 0.45);
    const double moved = swing.At((t - 1) * duration) * 0.5;
    return t < 1 ? begin - std::exp2(10 * (t - 1)) * moved
                 : begin + change + std::exp2(-10 * (t - 1)) * moved;
}

void Ease::Render(Image& bitmap, const std::function<double(double)>& function, double x, double y,
                  double width, double height) {
    constexpr int dots = 100;
    bitmap.FillRect({x, y, width, height}, 0xFF000000);
    for (int i = 0; i < dots; ++i) {
        const double t = i / double(dots);
        // Rows count downwards, so the value is taken off the lower edge. A spring's overshoot
        // lands outside the black box.
        bitmap.SetPixel(ToInt(x + width * t), ToInt(y + height - height * function(t)), 0xFFFFFFFF);
    }
}

void Ease::DebugOut(std::string_view text) {
    Utils::print(text);
}
