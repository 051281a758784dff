// Full-screen overlays: one quad over all that the frame holds so far, blended with the mode in force. Select
// a program again before the next draw.
#pragma once
#include <string_view>

class gpuTex;

class gpuPostProcess {
public:
    // Adds the overlays' programs to a new context.
    static void InitOnce();

    // A flat colour, each channel from 0 to 1.
    static void ApplyEffect_ColorMult(double r, double g, double b, double a);

    // A whole texture page, multiplied by the colour.
    static void ApplyEffect_Texture_ColorMult(gpuTex* texture, double r, double g, double b, double a);

    // Ends the drawing into the scene texture and stretches that over the screen. Where there is a sprite
    // "DisplacementMap", the red and green of its page push the picture across and down; half of each is no
    // push.
    static void Render(gpuTex& sceneTexture);
    // The ticks by which that push swells and ebbs. None counts as 0.
    inline static const int* levelTimer = nullptr;

    // Dormant: nothing in the game calls these.
    //
    // Selects a program on the context itself, past the renderer's state.
    static void SetShader(std::string_view name);
};
