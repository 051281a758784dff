// The list of levels, what they carry, and the progress in them.
#include "level/Levels.h"

#include <gtest/gtest.h>

#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "core/ByteArray.h"
#include "core/DataFiles.h"
#include "core/ExternalData.h"
#include "core/ObjectParameters.h"
#include "level/GameLayers.h"
#include "level/ObjParameters.h"
#include "level/PolyMaterials.h"
#include "platform/Xml.h"
#include "shell/Game.h"

namespace {

// Ids count from 1 while places in the list count from 0, so after LoadLevels(3) the id "3" is at
// index 2. The text must be in place before the load, and ClearAll comes last because it works on
// the levels just loaded.
void LoadLevels(int count) {
    std::string text = "<data>";
    for (int i = 0; i < count; ++i) text += "<level id='" + std::to_string(i + 1) + "'/>";
    DataFiles::Replace("Levels_Data.xml", text + "</data>");
    ExternalData::Load(Levels::LoadAll);
    Levels::ClearAll();
}

}  // namespace

TEST(LevelList, ReadsABodyOnceAndWhenItIsAskedFor) {
    ExternalData::levelsXml = XmlDocument("<data><level id='a'><road/></level><level><road/></level></data>");
    Levels::list.clear();
    Levels::PreLoadLevel(0);
    // The light access hands out the level without reading its body, so the road is still missing
    // here. The lookup by id in the next step is what reads it.
    EXPECT_FALSE(Levels::GetLevelLight(0)->roadLayout);
    EXPECT_TRUE(Levels::GetLevelById("a")->roadLayout);
    // The road is dropped by hand after the body was read. GetLevel must therefore remember that
    // it has read the body; taking an empty roadLayout as the sign to read would bring the road
    // back.
    Levels::GetLevel(0)->roadLayout.reset();
    EXPECT_FALSE(Levels::GetLevel(0)->roadLayout) << "an edit must not be undone";
    // The new level is reached at index 1, where the XML also has a level with a road. Matching by
    // index alone would give it that road.
    Levels::AddEmptyLevel();
    EXPECT_FALSE(Levels::GetLevel(1)->roadLayout) << "a new level takes nothing from the file";
}

TEST(LevelList, IsARing) {
    LoadLevels(3);
    // From the last index, 2, a step forward wraps to 0 and a step back from there wraps to 2
    // again.
    Levels::currentIndex = 2;
    Levels::IncrementLevel();
    EXPECT_EQ(Levels::GetCurrent()->id, "1");
    Levels::DecrementLevel();
    EXPECT_EQ(Levels::GetCurrent()->id, "3");
    EXPECT_EQ(Levels::GetLevelIndexById("2"), 1);
    // An unknown id gives 0, the same answer as for the first level, so a caller can't tell the
    // two apart.
    EXPECT_EQ(Levels::GetLevelIndexById("9"), 0);
    // One past the end is answered with null, not wrapped; only the two stepping methods treat the
    // list as a ring.
    Levels::currentIndex = 3;
    EXPECT_EQ(Levels::GetCurrent(), nullptr);
    Levels::currentIndex = 0;
}

TEST(LevelProgress, HasItsPlacesInTheRecord) {
    LoadLevels(1);
    Level& level = *Levels::list[0];
    // Four different bytes make the byte order visible: bestPlace is written with its highest byte
    // first, at offsets 7 to 10.
    level.bestPlace = 0x01020304;
    level.gotBonus = true;
    ByteArray record;
    Levels::ToByteArray(record);
    // One level takes 30 bytes, and the bonus is the last of them. Moving or inserting a field
    // shifts what saved records mean.
    ASSERT_EQ(record.bytes.size(), 30u);
    EXPECT_EQ(record.bytes[6], 1) << "locked";
    EXPECT_EQ((std::vector(record.bytes.begin() + 7, record.bytes.begin() + 11)),
              (std::vector<uint8_t>{1, 2, 3, 4}));
    EXPECT_EQ(record.bytes[29], 1) << "the bonus";
}

// A new version of the game can have more levels than the one that saved, or fewer.
TEST(LevelProgress, SurvivesAnotherNumberOfLevels) {
    // The record always holds two levels; it is read back into a list that is shorter, equal and
    // longer.
    for (const int levelsNow : {1, 2, 4}) {
        LoadLevels(2);
        for (const auto& level : Levels::list) {
            level->available = level->complete = true;
            level->rating = 2;
        }
        ByteArray record;
        Levels::ToByteArray(record);
        record.WriteInt(4711);  // what follows in the record

        LoadLevels(levelsNow);
        // The 2 is the number of levels in the record, not in the list. With one level left, the
        // second entry must still be read past, or the ReadInt that follows would not find 4711.
        Levels::FromByteArray(record, 2);
        EXPECT_EQ(record.ReadInt(), 4711);
        EXPECT_EQ(Levels::CountCompleteLevels(), std::min(levelsNow, 2));
        EXPECT_EQ(Levels::GetHighestAvailableLevelIndex(), std::min(levelsNow, 2) - 1);
        EXPECT_EQ(Levels::list[0]->rating, 2);
        EXPECT_TRUE(levelsNow <= 2 || Levels::list.back()->locked) << "a level that is new to the record";
    }
}

TEST(LevelProgress, OpensAllLevelsForWhoTestsThem) {
    // The flag has to be set while the levels load. It is cleared before the checks, which shows
    // that its effect is stored in the levels and not looked up later.
    Game::unlockEverything = true;
    LoadLevels(2);
    Game::unlockEverything = false;
    EXPECT_TRUE(Levels::list[1]->available);
    EXPECT_FALSE(Levels::list[1]->locked);
}

TEST(Settings, GoBackToTheirDefaults) {
    ObjectParameters::AddParam("bend_curve", "number", "7");
    ObjParameters settings;
    settings.Add("bend_curve", "90");
    // This name has no registered default, so it stays without a value and is missing from the
    // text even after SetAllDefaults.
    settings.Add("unheard_of");
    EXPECT_EQ(settings.ToString(), "bend_curve=90") << "a setting without a value isn't written";
    settings.SetAllDefaults();
    EXPECT_EQ(settings.ToString(), "bend_curve=7");
}

// Levels are read before the settings of their road blocks are registered.
TEST(Settings, FindDefaultsThatWereRegisteredLater) {
    ObjParameters settings;
    // The setting is added while its name is still unknown. SetAllDefaults must look the default
    // up when it is called, since one noted at this point would be empty.
    settings.Add("width_width", "1500");
    ObjectParameters::AddParam("width_width", "number", "1000");
    settings.SetAllDefaults();
    EXPECT_EQ(settings.ToString(), "width_width=1000");
}

TEST(Settings, AreRebuiltFromText) {
    ObjectParameters::AddParam("bend_curve", "number", "7");
    ObjParameters settings;
    // A name without a value takes its default, 7 here. The second "a" overwrites the first in its
    // old place, and the comma at the end adds nothing.
    settings.CreateAllFromString("a=1,bend_curve,b=2,a=3,");
    EXPECT_EQ(settings.ToString(), "a=3,bend_curve=7,b=2");
    // Here a bare name means "true" instead of its default. Only settings that exist are changed:
    // "c" is not added, and those not named keep their values.
    settings.ValuesFromString("b,c=5");
    EXPECT_EQ(settings.ToString(), "a=3,bend_curve=7,b=true");
}

TEST(Settings, OfSeveralThingsShowWhereTheyDiffer) {
    ObjParameters first, second, merged;
    first.CreateAllFromString("a=1,b=2");
    second.CreateAllFromString("a=1,b=3,c=4");
    // Equal values stay, differing ones become "----" and are flagged, and a setting that one side
    // lacks keeps the other's value.
    merged.AddMultiParameters(&first);
    merged.AddMultiParameters(&second);
    EXPECT_EQ(merged.ToString(), "a=1,b=----,c=4");
    EXPECT_TRUE(merged.GetParamInstance("b")->multipleValues);
}

// Whatever a caption holds, a saved road brings it back; older files hold such letters as they are.
TEST(RoadBlock, KeepsItsCaption) {
    const std::string caption = R"("<Esses>" & more)";
    const auto block = RoadLayout::CreateRoadBlockFromTypeName("label");
    block->objParameters.SetParam("label_text", caption);
    const std::string written = block->GetXMLString();
    EXPECT_NE(written.find("&quot;&lt;Esses&gt;&quot; &amp; more"), std::string::npos) << written;
    // The second text holds the caption raw, with "<" and "&" inside an attribute. Strict XML
    // forbids that, so XmlDocument has to be lenient. Single quotes around the attribute let the
    // caption's double quotes pass.
    for (const std::string& text : {written, "<block params='label_text=" + caption + "'/>"}) {
        const auto read = RoadLayout::CreateRoadBlockFromTypeName("label");
        const XmlDocument document(text);
        read->FromXML(document.Root());
        EXPECT_EQ(read->objParameters.GetValueString("label_text"), caption) << text;
    }
}

TEST(LevelLayers, GiveTheirDepthByName) {
    DataFiles::Replace(
        "GameLayers_Data.xml",
        "<data><gamelayer name='Back' zpos='2000'/><gamelayer name='Player' zpos='70'/></data>");
    ExternalData::Load([] {});
    GameLayers::InitOnce();
    EXPECT_EQ(GameLayers::GetZPosByName("Player"), 70);
    // A name that no layer has gives depth 0 and does not fail.
    EXPECT_EQ(GameLayers::GetZPosByName("true"), 0);
    EXPECT_EQ(ObjectParameters::GetDefault("game_layer"), "Back");
}

TEST(LineMaterials, TakeDefaultsForWhatIsLeftOut) {
    DataFiles::Replace(
        "PolyMaterials_Data.xml",
        "<data><polymat name='grass' frame='1,2' col='1'/><polymat name='path' fixed='false'/></data>");
    ExternalData::Load([] {});
    PolyMaterials::InitOnce();
    EXPECT_EQ(PolyMaterials::GetMaterialNameList(), "grass,path");
    const PolyMaterial* grass = PolyMaterials::GetByName("grass");
    // Frames count from 1 in the file and from 0 in memory: "1,2" becomes 0 and 1, and the third,
    // left out, is 0.
    EXPECT_EQ((std::array{grass->fillFrame, grass->fillFrame1, grass->fillFrame2}), (std::array{0, 1, 0}));
    EXPECT_EQ(grass->collisionCategory, 1);
    EXPECT_EQ(grass->collisionMask, 0);
    EXPECT_TRUE(grass->fixed);
    EXPECT_EQ(PolyMaterials::GetByName("path")->defaultGameLayer, "Centre");
    // Names are matched with their case, and an unknown one gives null.
    EXPECT_EQ(PolyMaterials::GetByName("Grass"), nullptr);
}
