/*
 * Packs frames into a rectangle by cutting it up as a binary tree. Insert walks down to a free
 * leaf, which takes a frame of exactly its own size or is split until one is. Leaves keep the
 * frame's address, and nothing is ever taken out again.
 */
#include "render/TexturePackage/baking/TexturePageNode.h"

#include "render/TexturePackage/DisplayObjFrame.h"

bool TexturePageNode::DofFitsIntoRect(const DisplayObjFrame& frame) const {
    return frame.GetTexelRect().width <= rect.width && frame.GetTexelRect().height <= rect.height;
}

// Exact comparison works because GetTexelRect rounds to whole numbers.
bool TexturePageNode::DofFitsIntoRectPerfectly(const DisplayObjFrame& frame) const {
    return frame.GetTexelRect().width == rect.width && frame.GetTexelRect().height == rect.height;
}

bool TexturePageNode::Insert(DisplayObjFrame& frame) {
    if (first) return first->Insert(frame) || second->Insert(frame);
    if (theDof || !DofFitsIntoRect(frame)) return false;
    if (DofFitsIntoRectPerfectly(frame)) {
        theDof = &frame;
        frame.MoveToTexel(rect.x, rect.y);
        return true;
    }
    Split(frame.GetTexelRect().width, frame.GetTexelRect().height);
    // Can't fail, as the first part holds the frame. It is cut once more if the other direction is
    // still too long.
    return first->Insert(frame);
}

// Cuts across the direction in which more room is left, so that the larger rest stays in one piece.
void TexturePageNode::Split(double width, double height) {
    // For a frame of 100 x 50 in 256 x 256 the rests are 156 and 206, so the upper part becomes
    // 256 x 50 and 256 x 206 stays whole. The next call cuts the upper part at 100.
    const double restX = rect.width - width, restY = rect.height - height;
    if (restX > restY) {
        first = std::make_unique<TexturePageNode>(Rectangle{rect.x, rect.y, width, rect.height});
        second = std::make_unique<TexturePageNode>(Rectangle{rect.x + width, rect.y, restX, rect.height});
    } else {
        first = std::make_unique<TexturePageNode>(Rectangle{rect.x, rect.y, rect.width, height});
        second = std::make_unique<TexturePageNode>(Rectangle{rect.x, rect.y + height, rect.width, restY});
    }
}
