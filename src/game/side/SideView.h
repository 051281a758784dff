// What the game controller does for the side-view game alone. A part of Game: call it as Game::DoSwitch.
#pragma once
#include <cstdint>
#include <string>

#include "game/side/BallPath.h"
#include "game/side/LevelQueries.h"
#include "game/side/Scrolling.h"

class Canvas;
class GameObj;

class SideView : public BallPath, public LevelQueries, public Scrolling {
public:
    // Puts the current level's placed objects into it, in their order (SideView.cpp).
    static void InitLevelPlayFromEditorObjects();
    // Takes the backdrop that `currentBackground` names, and brings the camera onto it.
    static void InitBackground();

    // One step of the physics world, with the objects following their bodies.
    static void UpdatePhysics();
    // Ends the level when the player has reached the end post.
    static void TestEndPost();

    // Switches and clicks (SideViewControl.cpp).
    //
    // Runs the switch slot of every object whose `switchName` is the source's id. The second also reaches
    // those that have the source as their logic link, and sounds once for each.
    static void DoGameObjSwitch(const GameObj& source);
    static void DoSwitch(const GameObj& source);

    // Once a tick of play: in the side view a press of the button goes to the object under the pointer, one
    // of Z to that nearest to the player, and plain switches are pressed by whoever is near.
    static void UpdateControl();
    static void DoOnClickedControl();
    static void ClickNearest();  // of the objects on the screen
    inline static bool buttonClickedThisUpdate = false;

    // The nearest clickable object within 100 units each way of a point in the design area.
    static GameObj* HitTestPhysObjGraphics(double x, double y) { return HitTestPhysObjGraphics_Gpu(x, y); }
    static GameObj* HitTestPhysObjGraphics_Gpu(double x, double y);

    // Drawing (SideViewDrawing.cpp).
    //
    // The objects, then the particles.
    static void RenderSideView();
    // Puts one object in the place of all static ones of a texture page, which draws them at once.
    static void MakeCombinedStaticsByTexturePage();

    // Dormant: nothing in the game calls these.

    // Starts a rising text message.
    static void InitMessage(const std::string& text);

    static void InitDrag() { dragState = 0; }
    inline static int dragState = 0;

    // Whether a point in the design area lies in the polygon of the object's line.
    static bool HitTestGOLine(const GameObj& go, double x, double y);

    // How many are further right: rivals than the player, and racers than any one of them.
    static int GetPlayerPosition();
    static int GetAIPosition(const GameObj& racer);

    // As by texture page, but only what has the same depth, too.
    static void MakeCombinedStaticsByZpos();

    // The objects that act, far to near, in two parts: down to a depth of -1000, and then the rest of them.
    static void RenderFarGOs();
    static void RenderNearGOs();
    // Runs all pre-render slots, with the camera at the origin.
    static void PreRenderPolys();
    // Spikes along the level's lines of type 3, wherever the camera is.
    static void RenderFloorGrass();
    static void RenderCircle(Canvas& canvas, double x, double y, double radius, uint32_t color);
};
