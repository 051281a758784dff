// Tufts scattered along the gentle slopes of a level's lines. None ever grows: the game only asks how far the
// lines reach.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "core/Rectangle.h"

class DisplayObjFrame;

// One frame of a grass sprite, made ready at several sizes and angles.
//
// Dormant: nothing in the game calls this.
struct GrassFrame {
    void AddDof(DisplayObjFrame* dof, double scale, int rot);
    // The first of the nearest; 0 when there are none.
    int GetNearestScaleFrame(double scale) const;

    int frameIndex = 0;
    std::string clipName;
    std::vector<DisplayObjFrame*> dofs = {};
    std::vector<double> scales = {};
    std::vector<int> rots = {};
};

// One tuft.
//
// Dormant: nothing in the game calls this.
struct GrassItem {
    GrassItem(double x, double y, const GrassFrame* frame, int index)
        : origx(x), origy(y), xpos(x), ypos(y), gf(frame), frameIndex(index) {}
    // A fresh tuft where this one is now.
    GrassItem Clone() const;

    double origx, origy, xpos, ypos;
    const GrassFrame* gf;
    int frameIndex;
    bool visible = true;
    double rot = 0;
    int timer = 0;
};

class Grass {
public:
    // Forgets all tufts, and takes the extent of the current level's lines.
    static void InitForLevel();

    inline static double minX = 0, maxX = 0, minY = 0, maxY = 0;

    // Dormant: nothing in the game calls these.
    //
    // A tuft every 6 units, if the segment runs to the right and is less steep than 0.7.
    static void AddLine(Point from, Point to, std::string_view graphicName);

    // (0, 0) without tufts.
    static Point GetRandomPoint();
    // None for a frame that hasn't been made ready.
    static const GrassFrame* GetGrassFrame(std::string_view graphicName, int frameIndex);

    inline static std::vector<GrassItem> list;
    inline static std::vector<GrassFrame> frames;
};
