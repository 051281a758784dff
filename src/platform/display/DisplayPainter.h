// Keeps a picture of a tree of clips up to date, by drawing again only where the tree looks different.
//
// What counts is the look: a line of text that is thrown away and made anew every frame costs no drawing.
#pragma once
#include <memory>
#include <vector>

#include "platform/Image.h"
#include "platform/display/DisplayClip.h"

class DisplayPainter {
public:
    // Returns the pixels that have changed: an empty rectangle when none have. The matrix takes the stage's
    // places to the picture's.
    Rectangle Update(DisplayClip& root, int width, int height, const Matrix& toPicture = {});

    // None while the tree shows nothing.
    const Image* Picture() const { return picture.get(); }

private:
    // One thing to be seen: all that decides its look, and the pixels that it may touch.
    struct Mark {
        uint64_t look;
        Rectangle box;
        bool operator==(const Mark&) const = default;
    };
    void ListMarks(DisplayClip& clip, const Matrix& matrix);
    Rectangle Difference() const;

    std::unique_ptr<Image> picture;
    std::vector<Mark> marks, marksBefore;  // the hindmost first
};
