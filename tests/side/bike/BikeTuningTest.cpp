/*
 * Follows bike definitions out to XML and back, and through the editor that changes them while the
 * game runs. Some tests need no level: they export BikeDefs::list, or reset it from a parsed text
 * and compare. The others start a ride before they switch BikeEditor::active on; keys then alter
 * list[0], and closing the editor builds the bike from the new numbers.
 */
#include "BikeScene.h"
#include "LoopbackServer.h"
#include "core/DataFiles.h"
#include "game/progression/Skills.h"
#include "modes2d/bike/tuning/BikeEditor.h"
#include "platform/dialogs/FileDialog.h"

using BikeTuning = BikeScene;

TEST_F(BikeTuning, WritesTheVehicleFileAsItIs) {
    EXPECT_TRUE(BikeEditor::ExportBikeDataXML() == DataFiles::GetText("Vehicle_Data.xml"))
        << "data/Vehicle_Data.xml isn't saved as it stands. After an edit by hand, run build/bin/tidy_data.";
    EXPECT_EQ(
        BikeDefs::list.at(0).Export(),
        "\t\t\tlist[0].Setup(\"bike_0\",\"Juno\",1,0,160,1410,30,600,4,-44,16,1,1,1,46,18,1,1,1,0,26.25,7,"
        "5,26.25,0,5);");
}

TEST_F(BikeTuning, OffersToSaveTheFileThatTheGameIsBuiltFrom) {
    Text offered;
    // Answers in place of a person: it notes the suggested path and then chooses no file.
    FileDialog::user = [&offered](const Text& suggestion) {
        offered = suggestion;
        return std::nullopt;
    };
    BikeEditor::SaveBikeDataXML();
    EXPECT_EQ(Files::Read(offered), DataFiles::GetText("Vehicle_Data.xml")) << offered;
    EXPECT_TRUE(PassFramesUntil([] { return !FileDialog::IsOpen(); }));
}

TEST_F(BikeTuning, ReadsBackWhatItWroteAndForgivesTheRest) {
    // The additions leave rounding noise, and the comparison is exact, so the export must keep
    // enough digits. The name needs its special characters escaped.
    BikeDefs::list[3].maxRotVel += 0.01 + 0.01 + 0.01;
    BikeDefs::list[3].displayName = "\"Q\" & <A>";
    const std::vector<BikeDef> written = BikeDefs::list;
    ExternalData::VehiclesXML = XmlDocument(BikeEditor::ExportBikeDataXML());
    BikeDefs::ResetEverything();
    EXPECT_EQ(BikeDefs::list, written);

    // The entry becomes number 0 and bike_0 in spite of its index and name, 1.7 comes out as 1,
    // and the word for accel leaves the default.
    ExternalData::VehiclesXML =
        XmlDocument(R"(<data><bikedef index="5" name="bike_9" wheel0_depth="1.7" accel="fast"/></data>)");
    BikeDefs::ResetEverything();
    BikeDef expected;
    expected.name = "bike_0";
    expected.wheel0_depth = 1;
    EXPECT_EQ(BikeDefs::list.at(0), expected);
    EXPECT_EQ(BikeDefs::GetBellByIndex(-3).soundName, "sfx_bell_1");
}

TEST_F(BikeTuning, SkillsBlendWithUpgrades) {
    Skills::InitOnce();
    CharDef& rider = *BikeDefs::GetCharByName("rusty");
    EXPECT_EQ(rider.GetSkillValue(0), 35);
    EXPECT_EQ(rider.GetSkillValue(6), 0);
    GameVars::useFeature5 = true;
    EXPECT_EQ(rider.GetSkillValue(6), 50);
}

TEST_F(BikeTuning, AWheelKeepsASizeAndThatIsARoundNumber) {
    StartRiding();
    BikeEditor::active = true;
    for (const auto& [key, times, size] :
         {std::tuple{KeyReader::KEY_NUM_6, 40, 0.1}, {KeyReader::KEY_NUM_9, 8, 0.5}}) {
        // The second round goes on from the first: 40 steps down stop at 0.1, then 8 steps of 0.05
        // make exactly 0.5.
        for (int i = 0; i < times; ++i) {
            Tap(key);
            Tick();
        }
        EXPECT_EQ(BikeDefs::list[0].wheel0_scale, size);
    }
}

TEST_F(BikeTuning, TheBikeHoldsStillAndIsBuiltAnewOnClosing) {
    StartRiding();
    const size_t bodies = CountBodies();
    const double x = Bike().xpos;
    BikeEditor::active = true;
    Tap(KeyReader::KEY_W);
    for (int i = 0; i < 10; ++i) {
        Tap(right);
        Tick();
    }
    Hold(up);
    Hold(KeyReader::KEY_NUM_1);
    Hold(KeyReader::KEY_1);
    Hold(KeyReader::KEY_2);
    Tick(30);
    EXPECT_NEAR(Bike().xpos, x, 0.1);
    // Ten taps took the wheel from 46 to 56, but up, held for 30 ticks, moved it one step, 18 to
    // 17. Keys 1 and 2 together left the 160 alone.
    const BikeDef& bike = BikeDefs::list[0];
    EXPECT_EQ(bike.wheel1_x, 56);
    EXPECT_EQ(bike.wheel1_y, 17);
    EXPECT_EQ(bike.susp1_freq, 0.1);
    EXPECT_EQ(bike.inputTorqueAccel, 160);
    BikeEditor::PrevWheelClicked();
    BikeEditor::PrevWheelClicked();
    EXPECT_EQ(bike.wheel1_index, 8);

    BikeEditor::BackClicked();
    // The wheels now sit at -44 and 56. Up is still held, yet the new bike must not be
    // accelerating.
    EXPECT_EQ(Player().bikeWheels.at(1)->xpos - Player().bikeWheels[0]->xpos, 100);
    Tick();
    EXPECT_EQ(CountBodies(), bodies);
    EXPECT_EQ(CountOfDefinition("aerial_piece"), 2);
    EXPECT_EQ(CountOfDefinition("bikeWheel_8"), 1);
    EXPECT_FALSE(Player().accelDown);
}
