// The display on which the whole game happens: one window, its frames, its clock, and the inputs that arrive
// between frames. The same code runs on a screen, on a virtual screen and without any.
//
// A display frame is: inputs, timers, then the `frame` listeners in the order in which they were added, then
// those of the display tree, then those of `frameEnd`, then one swap if something was presented or the tree
// has changed. Keys and the pointer go to the display tree first, and reach the signals here unless a clip
// stops them.
#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "core/Signal.h"
#include "platform/Bitmap.h"
#include "platform/StageFit.h"

class Stage {
public:
    // Opens the window with a GPU context that is current from then on. False when there is none to be had;
    // Problem() then says why. Without a screen the game needs SDL_VIDEODRIVER=offscreen: nobody should play
    // in an invisible window by accident.
    //
    // The window is up to `largestZoom` times larger, as far as the screen has room for it, and smaller on a
    // screen that has too little. Without a zoom it has exactly that size.
    static bool Open(const std::string& title, int width, int height, double largestZoom = 1);
    // A new, empty GPU context in place of a lost one. False while there is none to be had.
    static bool RenewContext();
    static void Close();
    static std::string Problem();

    // What the task bar shows for the window: the bytes of a PNG file.
    static void SetIcon(std::string_view png);

    // The size of the stage: that of the window in pixels when it opened. Positions of inputs are in these
    // pixels too, whatever size the user or the desktop has given the window since.
    static int Width();
    static int Height();
    static StageFit GetFit();

    // Display frames a second.
    static void SetFrameRate(double rate);
    // The next frame follows this one without a pause: for work that is cut into frames but shows nothing.
    static void HurryNextFrame();
    static double FrameRate();

    // Runs display frames until the window is closed. When the machine is late, frames follow each other
    // without a picture, but at least every fourth has one.
    static void Run();
    // Ends Run after this display frame, as closing the window does.
    static void Quit();
    // Asked when the user closes the window: false keeps it open. Nobody is asked when the system ends the
    // program.
    inline static std::function<bool()> mayClose;

    // One display frame, at once. Scripts and tests drive the game with it.
    static void RunFrame(bool withPicture = true);

    // False in a display frame whose picture is left out. The renderer asks before it draws.
    static bool PictureIsDue();

    // Directs what the GPU draws next into the picture that the window is to show. It is kept.
    static void DrawIntoPicture();
    // Shows that picture at the end of this display frame, however often it is called. Call it also when
    // nothing new was drawn into it.
    static void Present(bool isNew);
    // Until the driver has drawn it. Where no screen holds it back, it would pile up pictures by the dozen.
    static void WaitForPicture();

    // The picture that was shown last. For scripts: real screens need not keep it, software ones do.
    static Bitmap Picture();

    // The clock, from the start of the program. Under UseFrameClock it moves only with display frames, so
    // that two runs of one script are the same.
    static double Milliseconds();
    static void UseFrameClock();

    // Calls once, between frames, when the time has passed.
    static void CallLater(double milliseconds, std::function<void()> callback);

    inline static Signal<> frame, frameEnd;

    // Keys by the common virtual-key numbers (KeyReader's constants). The system's repeats are left out. A
    // gamepad's buttons count as keys.
    inline static Signal<int> keyDown, keyUp;
    // What was typed, in UTF-8.
    inline static Signal<const std::string&> textTyped;

    // The mouse, or the finger that came down last.
    inline static Signal<double, double> pointerMoved;
    inline static Signal<> pointerDown, pointerUp, rightPointerDown, rightPointerUp;
    inline static Signal<int> wheelTurned;                             // steps, positive away from the user
    inline static Signal<int, double, double> touchBegan, touchMoved;  // a finger's number, then its place
    inline static Signal<int> touchEnded;
    inline static Signal<double, double, double> tilted;  // the accelerometer, in g
    inline static Signal<double, double> stickMoved;      // a gamepad's left stick, -1 to 1
    inline static Signal<> activated, deactivated;        // the window got or lost the focus
    // The window has another size, or nothing of what it showed: it wants a picture, if only the last one.
    inline static Signal<> windowChanged;
};
