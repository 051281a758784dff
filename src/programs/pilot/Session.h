// One run of the game under a script: its start, the passing of time, and its end.
#pragma once
#include <functional>
#include <string>

class Session {
public:
    // Set before the start.
    inline static int width = 800, height = 512;
    inline static std::string homeFolder;     // where progress is kept; empty for a fresh one
    inline static bool watchesStart = false;  // else the script begins when the preloader is over

    // A name that begins with ~/ lies in that folder.
    static std::string GetPath(const std::string& name);
    inline static std::string scriptFolder;  // for which a leading @/ stands

    // Starts the game when it isn't running yet.
    static void Start();
    // Lets frames pass until the art is ready. A screen that is entered earlier would stay black.
    static void FinishStartUp();
    static bool HasStarted();
    static void End();

    // One display frame, with a picture only when one is wanted: drawing without a GPU takes long.
    static void PassFrame();
    inline static bool pictureWanted = false;

    // Writes what is heard from now on as WAV.
    static void RecordSound(const std::string& file);

    // Calls between the next display frame and the one after it.
    static void AfterNextFrame(std::function<void()> action);

    static int TicksPassed();
};
