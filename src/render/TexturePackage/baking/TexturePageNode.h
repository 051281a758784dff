// A free or taken rectangle on a texture page, or one that is split into two. Each frame is put into the
// corner of the first free rectangle that holds it.
#pragma once
#include <memory>

#include "core/Rectangle.h"

class DisplayObjFrame;

class TexturePageNode {
public:
    explicit TexturePageNode(const Rectangle& area) : rect(area) {}

    // Finds a place for the frame and writes it into its sourceRect. False when there is none.
    bool Insert(DisplayObjFrame& frame);

private:
    bool DofFitsIntoRect(const DisplayObjFrame& frame) const;
    bool DofFitsIntoRectPerfectly(const DisplayObjFrame& frame) const;
    void Split(double width, double height);

    Rectangle rect;
    std::unique_ptr<TexturePageNode> first, second;  // both or none
    DisplayObjFrame* theDof = nullptr;
};
