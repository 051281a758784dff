// Full-screen overlays: one quad over all that the frame holds so far, blended with the mode in force. Select
// a program again before the next draw.
#pragma once

class gpuTex;

class gpuPostProcess {
public:
    // A flat colour, each channel from 0 to 1.
    static void ApplyEffect_ColorMult(double r, double g, double b, double a);

    // A whole texture page, multiplied by the colour.
    static void ApplyEffect_Texture_ColorMult(gpuTex* texture, double r, double g, double b, double a);
};
