/*
 * Checks how a level object is built from its XML definition plus the parameters of the call, and
 * how materials are found by name. The fixture sets the shared static layers, sort offset and
 * definitions before each of its tests, and the spawning calls draw on them. The material test has
 * no fixture, so it clears the global list itself.
 */
#include <gtest/gtest.h>

#include <numbers>

#include "level/GameLayers.h"
#include "objects/GameObjects.h"
#include "objects/PhysObjs.h"
#include "physics/PhysObj_Material.h"
#include "platform/Xml.h"
#include "shell/Game.h"

namespace {

class SpawningTest : public testing::Test {
protected:
    void SetUp() override {
        GameObjects::InitOnce(2);
        GameLayers::layers = {{"far", 30}};
        Game::zsortoffset = 0.5;
        PhysObjs::objectDefs.InitFromXml(XmlDocument(R"(<data>
            <physobj name="plain"><graphic clip="sign" frame="3"/></physobj>
            <physobj name="lost" initfunction="NobodyHasThis"><graphic clip="sign" frame="1"/></physobj>
            <physobj name="bare"/>
        </data>)"));
    }
};

}  // namespace

TEST_F(SpawningTest, PlacesAnObjectAsItsDefinitionAndParametersSay) {
    const GameObj* object = Game::AddGameObjectAt("plain", 10, 20, 180, 2, "game_layer=far", "sign1", true);
    ASSERT_NE(object, nullptr);
    // The layer gives 30 and the sort offset 0.5; the object placed without a layer further down
    // gets the offset alone.
    EXPECT_EQ(object->zpos, 30.5);
    // Definitions count frames from 1 and objects from 0, so frame 3 becomes 2.
    EXPECT_EQ(object->frame, 2);
    EXPECT_DOUBLE_EQ(object->dir, -std::numbers::pi);  // turned before it was mirrored
    EXPECT_EQ(object->id, "sign1");
    EXPECT_TRUE(object->xflip);
    EXPECT_EQ(Game::AddGameObjectAt("plain", 0, 0, 0, 1)->zpos, 0.5);
}

TEST_F(SpawningTest, TakesNoSlotForWhatCannotBeSeen) {
    EXPECT_EQ(Game::AddGameObjectAt("bare", 0, 0, 0, 1), nullptr);
    EXPECT_EQ(Game::AddGameObjectAt("unknown", 0, 0, 0, 1), nullptr);
    EXPECT_EQ(GameObjects::CountActive(), 0);
    EXPECT_NE(Game::AddGameObjectAt("lost", 0, 0, 0, 1), nullptr);  // without behaviour, but there
}

TEST(PhysMaterialTest, FrictionsFollowEachOtherAndUnknownNamesGiveAPlainMaterial) {
    const XmlDocument document(R"(<material name="ice" friction_static="0.1"/>)");
    Game::physMaterials.clear();
    Game::physMaterials.emplace_back().FromXML(document.Root());
    EXPECT_EQ(Game::GetPhysMaterialByName("ice").friction_rolling, 0.1);
    EXPECT_EQ(Game::GetPhysMaterialByName("ice").elasticity, 1);
    // Names are matched with their case, so "Ice" gets the fallback material, which its elasticity
    // of 0 tells apart from a real one.
    EXPECT_EQ(Game::GetPhysMaterialByName("Ice").friction_rolling, 1);
    EXPECT_EQ(Game::GetPhysMaterialByName("Ice").elasticity, 0);
}
