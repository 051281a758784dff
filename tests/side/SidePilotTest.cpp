// The whole side-view game, from its start-up, plays a level of a test's own.
#include <gtest/gtest.h>

#include <cstdlib>

#include "TemporaryFolder.h"
#include "platform/Files.h"

TEST(SidePilot, StartsALevelReadsItsObjectsAndStartsItAgain) {
    const TemporaryFolder folder;
    Files::Write(folder / "objects.xml",
                 R"(<data><physobj name="ball"><graphic clip="ball_line_sprite" frame="1"/>
        <body><shape type="circle" col="1,15" material="heavy" radius="10"/></body></physobj></data>)");
    Files::Write(folder / "levels.xml", R"(<data><level id="1">
        <line params="line_material=poly_collide_1"><points a="0,300, 800,300, 800,400, 0,400"/></line>
        <objgroup><obj type="ball" id="a.1" x="64" y="0"/></objgroup></level></data>)");
    Files::Write(folder / "script.txt", R"(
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
    )");
    const std::string pilot = "cd " + folder.path + " && " + Files::ProgramFolder() + "pilot script.txt";
    ASSERT_EQ(std::system(pilot.c_str()), 0);
    const std::string fall = Files::Read(folder / "fall.txt").value_or("");
    EXPECT_NEAR(std::atof(fall.c_str() + fall.rfind('=') + 1), 290, 0.5) << fall;
}
