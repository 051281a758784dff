// The whole side-view game, from its start-up, plays a level of a test's own.
#include <gtest/gtest.h>

#include <cstdlib>

#include "TemporaryFolder.h"
#include "platform/Files.h"

namespace {

// What the script prints; none when it fails.
std::optional<std::string> Fly(const TemporaryFolder& folder, const std::string& script) {
    Files::Write(folder / "script.txt", script);
    // The pilot runs inside the folder, so the plain file names in a script are found there and
    // its traces are written there. A failing cd ends the command as well and gives no result.
    const std::string pilot =
        "cd " + folder.path + " && " + Files::ProgramFolder() + "pilot script.txt >printed.txt";
    if (std::system(pilot.c_str()) != 0) return {};
    return Files::Read(folder / "printed.txt");
}

}  // namespace

// Replaces two of the game's data files by its own. The two bodies are the ball and the ground.
// The id a.1 contains a dot itself, so a name such as object.a.1.y must not be split at the first
// one. The second race has to put the fallen ball back to y 0.
TEST(SidePilot, StartsALevelReadsItsObjectsAndStartsItAgain) {
    const TemporaryFolder folder;
    Files::Write(folder / "objects.xml",
                 R"(<data><physobj name="ball"><graphic clip="ball_line_sprite" frame="1"/>
        <body><shape type="circle" col="1,15" material="heavy" radius="10"/></body></physobj></data>)");
    Files::Write(folder / "levels.xml", R"(<data><level id="1">
        <line params="line_material=poly_collide_1"><points a="0,300, 800,300, 800,400, 0,400"/></line>
        <objgroup><obj type="ball" id="a.1" x="64" y="0"/></objgroup></level></data>)");
    ASSERT_TRUE(Fly(folder, R"(
        config 2d
        data Objects_Data.xml objects.xml
        data Levels_Data.xml levels.xml
        race 1
        expect bodies 2
        expect object.a.1.y 0
        expect object.b.active 0
        frames 10
        expect object.a.1.x 64
        trace fall.txt object.a.1.y
        frames 60
        race 1
        expect bodies 2
        expect object.a.1.y 0
    )"));
    const std::string fall = Files::Read(folder / "fall.txt").value_or("");
    // The last value of the trace: the ground at 300 less the ball's radius of 10.
    EXPECT_NEAR(std::atof(fall.c_str() + fall.rfind('=') + 1), 290, 0.5) << fall;
}

// The bike leans against a gate on a slope, and rolls to the finish when somebody clicks that open.
TEST(SidePilot, AWalkthroughReadBackFromItsTextPlaysTheLevelToTheSameEnd) {
    const TemporaryFolder folder;
    const std::string level = R"(<level id="gate" name="gate" bg="1"><objgroup>
        <obj type="player_marker" x="1000" y="560"/> <obj type="endflag" x="1500" y="800"/>
        <obj type="door_switch" x="1110" y="656" params="doorswitch_2way=false,doorswitch_openangle=115"/>
        </objgroup><line params="line_material=poly_surface_1"><points a="500,400, 1500,800, 2500,1200"/></line>
        </level>)";
    const std::string start = "config 2d\n data Levels_Data.xml levels.xml\n until screen title\n race 1\n";
    const std::string end = "until state 4 200\n print leveltime x y angle\n";

    Files::Write(folder / "levels.xml", "<data>" + level + "</data>");
    // The first click comes long before the gate's and must not open it: 150 frames later the
    // level is still running, and no recording exists yet. The second click opens the gate, and
    // the recording is printed after the end.
    const auto recorded = Fly(folder, "config record\n screen 1200 768\n" + start + R"(
        click 30 700
        frames 150
        expect state 1
        expect walkthroughs
        click 690 480
    )" + end + "print walkthroughs");
    ASSERT_TRUE(recorded);
    // What stands before the recording is the level time, place and angle at the end.
    const std::string outcome = recorded->substr(0, recorded->find("walkthroughs="));
    const std::string recording = recorded->substr(recorded->find("<recording"));

    Files::Write(folder / "levels.xml", "<data>" + level + recording + "</data>");
    // This run has no clicks and does not set the screen size, so the recording alone must open
    // the gate, whatever the size it was made at. The texts are compared as a whole: the time,
    // place and angle must be the same to the last digit.
    EXPECT_EQ(
        Fly(folder, "config playback\n" + start + "frames 150\n" + end + "until screen levelcomplete 70"),
        outcome);
}
