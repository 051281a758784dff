// While one of these lives, sprites and texts are drawn into a canvas instead of by the GPU: the editor shows
// the game's things in its own views so. Only the developer configuration has the pictures for it. Here a
// tint counts by its offsets, too.
//
//     const SpritesOnCanvas redirection(canvas);
//     sprite->RenderAtRotScaled(frame, x, y, zoom, angle);
#pragma once
#include <utility>

class Canvas;

class SpritesOnCanvas {
public:
    explicit SpritesOnCanvas(Canvas& canvas) : before(std::exchange(current, &canvas)) {}
    ~SpritesOnCanvas() { current = before; }
    SpritesOnCanvas(const SpritesOnCanvas&) = delete;
    SpritesOnCanvas& operator=(const SpritesOnCanvas&) = delete;

    // None while the GPU draws.
    static Canvas* GetCanvas() { return current; }

private:
    inline static Canvas* current = nullptr;
    Canvas* before;
};
