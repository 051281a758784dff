// Where a mouse cursor of the game's own would be drawn. It has none: the system's cursor serves.
#pragma once

class CustomCursor {
public:
    static void InitOnce() {}
    static void Use(bool) {}
};
