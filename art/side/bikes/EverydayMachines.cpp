/*
 * Puts together four machines from rods, pods and plates, placed by how far forward and how high
 * they are. Each function fills a Workshop and hands it over through Finish, which also takes the
 * points that seat the rider. The fork reaches to the front axle it is given, while most other
 * parts have fixed places, so a machine suits only axles near those it was shaped for. A part's
 * colour is one dye or a function that picks a dye for each spot; `paint` stands for the colour
 * that is chosen when the model is printed.
 */
#include <cmath>

#include "art/side/bikes/Machines.h"

// A round tail and a shield for the knees.
Machine Machines::Scooter(Axle front) {
    Workshop shop;
    shop.Fork(front, {1.20, 0.86}, Dyes::darkMetal);
    // The paper band lies between the heights 0.525 and 0.575; the rest of the tail takes the
    // paint.
    shop.Pod({{-0.20, 0.56, 0.10}, {0.06, 0.62, 0.20}, {0.40, 0.58, 0.21}}, 0.14,
             [](const Spot& spot) { return std::abs(spot.rest.y - 0.55) < 0.025 ? Dyes::paper : paint; });
    shop.Pod(
        {{0.44, 0.32, 0.04}, {0.90, 0.31, 0.04}, {1.04, 0.48, 0.05}, {1.13, 0.78, 0.07}, {1.12, 1.02, 0.04}},
        0.17, paint);
    shop.Mudguard(front, 0.34, -50, 55, 0.06, paint);
    shop.Pod({{-0.04, 0.88, 0.05}, {0.46, 0.85, 0.05}}, 0.13, Dyes::paper);
    shop.Rod({{-0.16, 0.76}, {-0.36, 0.84}, {-0.40, 1.06}}, 0.018, 0.08, Dyes::metal);
    shop.Rod({{1.12, 1.00}, {1.04, 1.16}}, 0.04, 0.03, paint);
    shop.Lamp({1.15, 1.18}, 0.085);
    shop.Rod({{1.02, 1.18}, {1.04, 1.42}}, 0.012, 0.20, Dyes::metal);
    // Sits on the upper end of the rod before it, so the two must move together.
    shop.Ball({1.04, 1.45}, 0.05, 0.20, Dyes::metal);
    return shop.Finish({{0, 1.00, 0.26}, {0.30, 1.18, 0.90}, {0.16, 0.45, 0.72}, 14});
}

// Low saddle, high bars, feet first.
Machine Machines::Chopper(Axle front) {
    Workshop shop;
    const auto flames = [](const Spot& spot) {
        // Runs from 0.5 down to 0 and back within each fourteenth of height, which makes the edge
        // of the gold a zigzag between 0.90 and 1.05 forward. At height 0.93 the tongue is 0.48
        // and gold starts at 1.044; at 0.965 it is 0.01 and gold starts at 0.903.
        const double tongue = std::abs(std::fmod(spot.rest.y * 14, 1.0) - 0.5);
        return spot.rest.z > 0.90 + tongue * 0.3 ? Dyes::gold : paint;
    };
    shop.Rod({Workshop::rearAxle, {0.42, 0.58}, {1.16, 0.98}}, 0.028, 0.09, Dyes::ink);
    shop.Rod({Workshop::rearAxle, {0.44, 0.22}, {1.00, 0.22}, {1.20, 0.96}}, 0.028, 0.09, Dyes::ink);
    shop.Engine({0.76, 0.34}, {-24, 26});
    shop.Mudguard(Workshop::rearAxle, 0.37, -75, 55, 0.04, paint);
    shop.Rod({{0.62, 0.30}, {0.20, 0.30}, {-0.26, 0.54}}, 0.034, 0.19, Dyes::metal);
    shop.Rod({{-0.14, 0.64}, {-0.30, 1.28}}, 0.02, 0.07, Dyes::metal);
    shop.Pod({{-0.12, 0.98, 0.04}, {-0.02, 0.76, 0.05}, {0.26, 0.64, 0.045}, {0.54, 0.66, 0.03}}, 0.13,
             Dyes::leather);
    shop.Pod({{0.70, 0.80, 0.04}, {0.92, 0.92, 0.10}, {1.06, 0.98, 0.09}}, 0.12, flames);
    shop.Fork(front, {1.18, 1.08}, Dyes::metal);
    // The bars start just below the top of the fork, at 1.18 forward, and end at the rider's grip.
    // Whoever moves them must also move the grip in Finish.
    shop.Rod({{1.18, 1.06}, {1.02, 1.40}, {0.80, 1.40}}, 0.02, 0.24, Dyes::metal);
    shop.Lamp({1.39, 1.02}, 0.075);
    // These points are ordered across, up, forward, unlike the parts, which are given as forward,
    // up. The grip here is 1.40 high and 0.78 forward, next to the end of the bars at 0.80.
    return shop.Finish({{0, 0.79, 0.30}, {0.30, 1.40, 0.78}, {0.24, 0.48, 1.04}, -2});
}

// A barn door of a fairing, and luggage for a month.
Machine Machines::Tourer(Axle front) {
    Workshop shop;
    const auto belt = [](double height) {
        // The height is captured by value, because the argument of the outer function is gone by
        // the time a spot is coloured. belt(0.68) gives paper between 0.65 and 0.71.
        return [height](const Spot& spot) {
            return std::abs(spot.rest.y - height) < 0.03 ? Dyes::paper : paint;
        };
    };
    shop.SwingArm({0.60, 0.38}, {0.40, 0.70});
    shop.Engine({0.88, 0.36}, {-10, 35});
    shop.Fork(front, {1.44, 1.00}, Dyes::darkMetal);
    shop.Mudguard(front, 0.36, -80, 45, 0.045, paint);
    shop.Rod({{0.70, 0.24}, {-0.30, 0.32}}, 0.042, 0.20, Dyes::metal);
    shop.Pod({{0.76, 0.82, 0.08}, {1.10, 0.88, 0.14}}, 0.14, paint);
    shop.Pod({{-0.02, 0.92, 0.06}, {0.22, 0.84, 0.06}, {0.66, 0.78, 0.06}}, 0.14, Dyes::leather);
    shop.Plate({{-0.40, 0.78}, {0.30, 0.78}, {0.24, 0.44}, {-0.30, 0.44}}, 0.24, belt(0.68));
    shop.Pod({{-0.34, 1.08, 0.15}, {-0.10, 1.08, 0.16}}, 0.10, belt(1.08));
    shop.Pod({{-0.32, 1.31, 0.07}, {-0.12, 1.31, 0.07}}, 0.07, Dyes::straw);
    shop.Plate({{1.22, 1.16}, {1.56, 1.16}, {1.78, 0.92}, {1.44, 0.72}, {1.26, 0.44}, {1.12, 0.56}}, 0.19,
               belt(0.96));
    // The glass stands on the fairing: its lower edge, at height 1.16, is the fairing's upper
    // edge.
    shop.Plate({{1.26, 1.56}, {1.34, 1.54}, {1.54, 1.16}, {1.32, 1.16}}, 0.14, Dyes::glass);
    shop.Lamp({1.73, 0.97}, 0.08);
    return shop.Finish({{0, 0.94, 0.46}, {0.32, 1.16, 1.08}, {0.22, 0.40, 0.78}, 14});
}

// A moped under more parcels than it was made for.
Machine Machines::Courier(Axle front) {
    Workshop shop;
    const auto parcel = [](Dye wrapping, double string) {
        return
            [=](const Spot& spot) { return std::abs(spot.rest.z - string) < 0.03 ? Dyes::lamp : wrapping; };
    };
    shop.SwingArm({0.62, 0.36}, {0.26, 0.72});
    shop.Engine({0.80, 0.34}, {70});
    shop.Rod({{0.70, 0.23}, {-0.16, 0.27}}, 0.034, 0.18, Dyes::metal);
    shop.Mudguard(Workshop::rearAxle, 0.37, -80, 60, 0.045, paint);
    shop.Pod({{0.46, 0.72, 0.09}, {0.70, 0.50, 0.08}, {1.04, 0.60, 0.07}, {1.42, 0.98, 0.06}}, 0.09, paint);
    shop.Pod({{0.42, 0.86, 0.05}, {0.76, 0.86, 0.045}}, 0.12, Dyes::leather);
    shop.Fork(front, {1.42, 1.08}, paint);
    shop.Mudguard(front, 0.36, -85, 40, 0.035, paint);
    shop.Rod({{1.42, 1.06}, {1.36, 1.20}, {1.22, 1.20}}, 0.02, 0.22, Dyes::metal);
    // Slats 0.05 high in turn: at height 0.92 the product is 18.4, cut to 18, even, so wood; at
    // 0.97 it is 19.4, cut to 19, odd, so straw.
    shop.Plate({{1.56, 1.16}, {1.94, 1.16}, {1.88, 0.86}, {1.60, 0.86}}, 0.14,
               [](const Spot& spot) { return int(spot.rest.y * 20) % 2 ? Dyes::straw : Dyes::wood; });
    // The parcels are stacked, each starting about where the one below ends, so a change of height
    // must be carried upward. Each string is at the middle of its parcel: this one spans -0.38 to
    // 0.30, which gives -0.04.
    shop.Plate({{-0.38, 1.14}, {0.30, 1.14}, {0.30, 0.76}, {-0.38, 0.76}}, 0.20, parcel(Dyes::wood, -0.04));
    shop.Plate({{-0.32, 1.42}, {0.18, 1.45}, {0.20, 1.16}, {-0.30, 1.14}}, 0.15, parcel(Dyes::paper, -0.06));
    shop.Plate({{-0.36, 1.62}, {-0.06, 1.68}, {-0.02, 1.46}, {-0.32, 1.42}}, 0.10, parcel(Dyes::teal, -0.19));
    return shop.Finish({{0, 1.00, 0.56}, {0.30, 1.21, 1.22}, {0.20, 0.42, 0.80}, 24});
}
