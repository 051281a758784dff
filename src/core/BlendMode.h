// How a picture is laid on another.
#pragma once

enum class BlendMode {
    Normal,
    Add,      // light on light
    Overlay,  // darkens what is dark below it and brightens what is bright
};
