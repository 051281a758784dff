// The art build: turns one game's drawings into texture pages and the sprite layout.
//   bake FOLDER UI_LAYOUT.xml MEASURES_FOLDER
// Frames that haven't changed since the last time are neither drawn nor rasterised again.
#pragma once

// Returns the program's exit status.
int Bake(int argc, char** argv);
