// Which game this is, and with which aids. Each program's main sets the flags before start-up.
#pragma once

class Config {
public:
    // The flags of the side-view game, and those of the viewer of recorded play.
    static void UseSideView() {
        isRoadGame = false;
        useLocalRuns = true;
    }
    static void UseWalkthrough() { doWalkthrough = true; }

    inline static bool isRoadGame = true;         // the road race; else the side-scrolling modes
    inline static bool using30fps = false;        // two logic ticks a display frame; the preloader sets it
    inline static bool usedebug = false;          // the developer configuration: debug keys, editor, log
    inline static bool load_vars_data = false;    // tuning from files beside the program
    inline static bool loadTextureFiles = true;   // the art comes as baked pages; else as drawings
    inline static bool saveTextureFiles = false;  // pages and layout are written out
    inline static bool usingTilt = true;          // side-scrolling bikes lean by tilting ...
    inline static bool usingTiltAccelerometer = false;  // ... the device, not on a touch area
    inline static bool useCarEngineSound = false;
    inline static bool record_player = false;
    inline static bool useLocalRuns = false;
    inline static bool doWalkthrough = false;  // shows how levels are done instead of playing them
    inline static bool recordWalkthrough = false;
    inline static bool playbackWalkthrough = false;
    inline static bool use_localisation = false;  // texts come from the text table
    inline static bool screenshotMode = false;    // a race without its HUD
    inline static bool simpleAI = false;          // no bend push, no changes of lane or speed
    inline static bool unlockEverything = false;  // wiping the progress opens all levels
};
