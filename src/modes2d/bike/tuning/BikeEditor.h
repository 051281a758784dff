// A developer's panel over a side-view level, in which the bikes' definitions and the rider's skills are
// changed. Meanwhile the player's bike stands still and shows its definition. B opens it.
//
// Changes stay in memory until F8 saves the vehicle file.
#pragma once
#include <memory>
#include <string>

class DisplayClip;

class BikeEditor {
public:
    // Nothing without a bike, or in a program without the panel's art.
    static void Start();
    // Builds the player's bike anew, and leaves all setup lines on the clipboard.
    static void Stop();
    // The keys, once a tick while it is open (BikeEditorKeys.cpp).
    static void Update();

    // Brings the panel's texts up to date. Every button does so.
    static void SetPlayerBike();

    static void StatClicked(int statIndex);
    static void StatDownClicked() { ChangeStat(-5); }
    static void StatUpClicked() { ChangeStat(5); }
    static void BackClicked() { Stop(); }
    static void Wheel1Clicked() { SelectWheel(0); }
    static void Wheel2Clicked() { SelectWheel(1); }
    static void PrevBikeClicked() { StepBike(-1); }
    static void NextBikeClicked() { StepBike(1); }
    static void PrevFrameClicked() { StepFrame(-1); }
    static void NextFrameClicked() { StepFrame(1); }
    static void PrevCharClicked() { StepChar(-1); }
    static void NextCharClicked() { StepChar(1); }
    static void PrevWheelClicked() { StepWheel(-1); }
    static void NextWheelClicked() { StepWheel(1); }
    static void FrameDepthClicked();
    static void WheelDepthClicked();

    // The vehicle file as text, and offered to be saved.
    static std::string ExportBikeDataXML();
    static void SaveBikeDataXML();
    // Copies the setup lines of all riders and bikes.
    static void ExportBikeData();

    inline static bool active = false;
    inline static std::shared_ptr<DisplayClip> hudClip;
    inline static int wheelIndex = 0, currentStat = 0;  // what is selected
    static constexpr int totalWheels = 9, totalFrames = 9, totalChars = 1;

private:
    static void ChangeStat(int change);
    static void SelectWheel(int index);
    static void StepBike(int step);
    static void StepFrame(int step);
    static void StepChar(int step);
    static void StepWheel(int step);
};
