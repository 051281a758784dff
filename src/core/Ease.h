// Easing: turns the share t of an animation's time, from 0 to 1, into the share of its way.
//
// Power functions start or end slowly; springs swing beyond the end and come back.
#pragma once
#include <functional>
#include <string>
#include <string_view>

class Image;

class Ease {
public:
    static constexpr const char* EASE_LINEAR = "linear";
    static constexpr const char* EASE_POWER_IN = "power_in";
    static constexpr const char* EASE_POWER_OUT = "power_out";
    static constexpr const char* EASE_POWER_INOUT = "power_inout";
    static constexpr const char* EASE_SPRING_IN = "spring_in";
    static constexpr const char* EASE_SPRING_OUT = "spring_out";
    static constexpr const char* EASE_SPRING_INOUT = "spring_inout";

    // By one of the names above; any other is linear. `value` is the power.
    static double EaseByName(std::string_view name, double t, double value);

    static double Linear(double t) { return t; }
    static double Power_In(double t, double power = 2);
    static double Power_Out(double t, double power = 2);
    static double Power_InOut(double t, double power = 2);
    static double Spring_In(double t);
    static double Spring_Out(double t);
    static double Spring_InOut(double t);

    // Springs in full: from `begin` by `change` within `duration`. An amplitude or a period of 0 means the
    // usual.
    static double easeIn(double t, double begin, double change, double duration, double amplitude = 0,
                         double period = 0);
    static double easeOut(double t, double begin, double change, double duration, double amplitude = 0,
                          double period = 0);
    static double easeInOut(double t, double begin, double change, double duration, double amplitude = 0,
                            double period = 0);

    // Dormant: nothing in the game calls these.
    //
    // All the names, with commas between.
    static std::string GetStringNameList();

    // For developers: a function's curve in white on black, and a message.
    static void Render(Image& bitmap, const std::function<double(double)>& function, double x, double y,
                       double width = 45, double height = 45);
    static void DebugOut(std::string_view text);
};
