// What a model is made of: skins and what is painted on them.
#pragma once
#include <cstdint>
#include <functional>
#include <vector>

#include "art/bikes/Skin.h"

// A printing colour. Tinted ones take the paint of the bike or car.
struct Dye {
    uint32_t colour = 0;
    bool tinted = false;

    bool operator==(const Dye&) const = default;
};
constexpr Dye paint{0xffffff, true};

// A place on a skin, by both its addresses.
struct Spot {
    double u, v;
    Vector3 rest;
};
using Livery = std::function<Dye(const Spot&)>;

struct Part {
    Skin skin;
    Livery livery;
    int figure = 0;        // parts of one figure flow into each other: no line where they meet
    double shade = 0.27;   // less light than this is shadow
    double shine = 2;      // more light than this is a glint
    bool glowing = false;  // no shadow falls on it
    bool turning = false;  // belongs to the rolling wheels, which are drawn again
};

struct Model {
    std::vector<Part> parts;

    // Adds a part in one colour or with a design, and returns it for finer settings.
    Part& Add(Skin skin, Livery livery, int figure);
    Part& Add(Skin skin, Dye dye, int figure);

    // Adds a part of the right side and its twin on the left.
    void AddPair(Skin skin, Dye dye, int figure);

    void Add(const Model& other);

    template <class Function>
    void Move(Function&& function) {
        for (Part& part : parts) part.skin.Move(function);
    }
};
