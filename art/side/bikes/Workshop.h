// The parts from which the side view's machines are put together. Places are given as seen from the right: in
// metres ahead of the rear axle and above the ground.
#pragma once
#include <initializer_list>

#include "art/bikes/Dyes.h"
#include "art/bikes/RiderPose.h"

// A bike without wheels, and where its rider goes.
struct Machine {
    Model model;
    RiderPose::Seat seat;
};

class Workshop {
public:
    struct Place {
        double z, y;
    };
    struct Rib {
        double z, y, halfHeight;
    };

    static constexpr Place rearAxle{0, 0.30};

    // A rounded body in the middle of the bike: tank, saddle, mudguard.
    void Pod(std::initializer_list<Rib> ribs, double halfWidth, Livery livery);
    void Pod(std::initializer_list<Rib> ribs, double halfWidth, Dye dye);

    // A tube on both sides, `out` from the middle.
    void Rod(std::initializer_list<Place> places, double radius, double out, Dye dye);

    // A flat side panel or box.
    void Plate(std::initializer_list<Place> corners, double out, Livery livery);
    void Plate(std::initializer_list<Place> corners, double out, Dye dye);

    void Ball(Place centre, double radius, double out, Dye dye);
    void Lamp(Place centre, double radius, Dye dye = Dyes::headlight);

    // An arc over a wheel; degrees count from straight up toward the front.
    void Mudguard(Place axle, double radius, double from, double to, double halfHeight, Dye dye);

    // A crankcase with one finned cylinder for each angle, in degrees forward.
    void Engine(Place crank, std::initializer_list<double> cylinders);

    // From the front axle up to the steering head, in two tones.
    void Fork(Place axle, Place head, Dye legs);

    // The arm that holds the rear wheel, and its spring.
    void SwingArm(Place pivot, Place springTop);

    Machine Finish(const RiderPose::Seat& seat) { return {std::move(model), seat}; }

private:
    // Every part is a figure of its own, so that ink runs around it. The rider's numbers are lower.
    Part& Add(Skin skin, Livery livery);

    Model model;
    int figure = 100;
};
