// The game controller: the configuration, the states of the game and its levels, and what all subjects share.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "core/Config.h"
#include "core/Rectangle.h"
#include "game/flow/Shakes.h"
#include "game/side/SideView.h"

class Camera;
class Canvas;
class DisplayObjFrame;
class DisplayClip;
class GameObj;
class Image;
class HudController;
class LevelBase;
class Main;
class PhysObj_Material;

class Game : public Config, public Shakes, public SideView {
public:
    // Called once each, in this order: the start-up of all that the game needs, ...
    static void InitOnce(Main& mainObject);
    // ... the start of the game itself, as soon as there is a GPU context, ...
    static void InitGame();
    // ... and the way to the first screen.
    static void StartTitleScreen();

    // Forgets all progress.
    static void ResetEverything();

    // Entering the game screen starts the current level, leaving it stops the level.
    static void StartLevel(bool walkthrough = false);
    static void StopLevel();
    // The first part of a start: the current level's road or its physics world, and all that is in it.
    static void BuildLevel();

    // Leaves the level for another screen. The level holds still at once; EndFrame, at the end of the display
    // frame, goes there: nobody finds the level gone while it updates or draws.
    static void LeaveLevel(const std::string& screenName);
    static void EndFrame();
    static void RestartLevel() { LeaveLevel("gamescreen"); }
    static void NextLevel();

    // One logic tick, and one picture. Nothing happens while no level runs or while it is held.
    static void UpdateGameplay();
    static void Render();
    static bool IsLevelRunning();
    static void OnVarsReloaded();  // a developer has changed the tuning

    // The intro is a level's first moment.
    static void InitLevelIntro();
    static void UpdateLevelIntro();

    // Puts an object of a kind that PhysObjs::objectDefs lists into the level and lets its init function
    // start it. The rotation is in degrees. None when there is no such kind or when it has no picture.
    static GameObj* AddGameObjectAt(std::string_view definitionName, double x, double y, double rotation,
                                    double scale, const std::string& params = "", const std::string& id = "",
                                    bool xflip = false);

    static void LoadPhysMaterials();
    // A plain material when there is none of that name.
    static PhysObj_Material GetPhysMaterialByName(std::string_view name);

    static void InitLevelState(int state);
    // Won or lost: books the result, and lets everybody roll on for a moment before it is shown.
    static void CompleteLevel(bool success);

    static void SubmitStats();  // the run's score, to a portal that listens

    static constexpr int gameState_UI = 0;
    static constexpr int gameState_Play = 1;
    static constexpr int gameState_Walkthrough = 2;

    static constexpr int levelState_LevelStart = 0;
    static constexpr int levelState_Play = 1;
    static constexpr int levelState_Null = 2;  // it has handed over to the next screen
    static constexpr int levelState_Editor = 3;
    static constexpr int levelState_Complete = 4;  // finished: results, then the end screen
    static constexpr int levelState_EndScreen = 5;

    // The main object: what lies on the stage, and the count of display frames.
    inline static Main* main = nullptr;

    static Camera camera;
    static HudController hudController;
    static std::vector<PhysObj_Material> physMaterials;

    // The backdrop of the side-scrolling modes. Never null: until a level sets them they are empty frames.
    static DisplayObjFrame *backDOF, *backDOF2;

    inline static std::shared_ptr<DisplayClip> currentClip;  // of the screen on which the level runs
    inline static std::shared_ptr<Image> copyScreenBD;       // a level's last picture, if somebody kept it
    inline static bool newMatchUnlocked = false, newMatchFailedToUnlock = false;  // by the cup that has ended
    // Scratch surfaces for whoever draws vector shapes; each user empties them first.
    static Canvas fillScreenClip, fillScreenClip1;

    // What the analytics send with their first event.
    static constexpr const char* seed = "quorvel";

    inline static int gameState = gameState_UI;
    inline static int levelState = levelState_LevelStart;
    inline static bool pause = false;       // the level neither updates nor draws
    inline static int levelTimer = 0;       // ticks of play in this level
    inline static int levelStateTimer = 0;  // ticks in the states of play and of the finish
    inline static bool levelSuccessFlag = false;
    inline static bool doingWalkthrough = false;  // the viewer of walkthroughs has started the level
    inline static double zsortoffset = 0;       // added to the depth of every object that is put into a level
    inline static int currentBackground = 0;    // of the side-scrolling modes
    inline static Rectangle boundingRectangle;  // where their camera may go
    inline static int currentDisplayTexture = -1;  // the texture page that T and Y lay over the picture

private:
    static void StartLevelA();
    static void InitScrollForLevel();
    static void Render_RoadGame();
    static void RenderWalkthrough();
    static void DoEndLevelStuff();

public:
    // Dormant: nothing in the game calls these.

    // No level comes into these states.
    static constexpr int levelState_BonusSectionStart = 6;
    static constexpr int levelState_BonusSection = 7;
    static constexpr int levelState_PlayerDead = 8;

    // Parse the data sets again. Those who have read them keep what they have.
    static void ReloadData();
    static void Reload(const std::function<void()>& callback);

    // True when an object of that kind is placed in the level.
    static bool FindObjInInstances(const LevelBase& level, std::string_view typeName);

    // Draws the intro: a black curtain that opens from the middle.
    static void RenderOverlay();

    // As AddGameObjectAt, with the definition's secondary init function.
    static GameObj* AddSecondaryGameObjectAt(std::string_view definitionName, double x, double y,
                                             double rotation, double scale, const std::string& params = "",
                                             const std::string& id = "", bool xflip = false);

    static void LevelFailed();  // straight to the screen that says so

    // A frame listener for a clip that is to play once and then be gone.
    static void scoreOverlay_EnterFrame(DisplayClip& clip);

    static int GetHighestScore();  // of all levels' best ones
    static int GetNumLevelsUnlocked();

    // The grade for a percentage, from E, 0, to AAA, 6. Between 95 and 100 it is POO, 0.
    static std::string_view GetRankString(double percent);
    static int GetRankIndex(double percent);
};
