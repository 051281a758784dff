// The twelve stages as players get them, with the game's own tuning, traffic and pictures.
#pragma once
#include <gtest/gtest.h>

#include <memory>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "MissionPackage/Missions.h"
#include "TemporaryFolder.h"
#include "core/ExternalData.h"
#include "core/Vars.h"
#include "game/CarData.h"
#include "game/GameVars.h"
#include "level/Levels.h"
#include "objects/GameObjects.h"
#include "objects/PhysObjs.h"
#include "platform/Files.h"
#include "platform/RecordingDevice.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/TexturePages.h"
#include "render/gpu.h"
#include "road_racing/AICarPackage/AICarManager.h"
#include "road_racing/GameRoad.h"
#include "shell/Game.h"
#include "shell/Gamepad.h"
#include "shell/KeyReader.h"

// Fixture for tests on the real stages. The game keeps its state in statics, so a test has to set
// the stage, the road and the bike it needs instead of relying on what the test before left.
class ShippedStages : public testing::Test {
public:
    static constexpr int stages = 12, finish = 9000, fps = 60;

    // GoogleTest runs this once per suite, not per test: a change to a level's layout or to the
    // tuning lasts for the rest of the suite.
    static void SetUpTestSuite() {
        Vars::InitOnce([] {});
        auto recording = std::make_unique<RecordingDevice>();
        // The raw pointer is kept before the move hands the device over to gpu.
        device = recording.get();
        gpu::UseDevice(std::move(recording));
        TexturePages::InitOnce();
        GraphicObjects::InitOnce();
        TexturePages::Create();
        TexturePages::LoadGraphicObjectsForPreparing();
        RoadData::LoadXMLOnce();
        RoadData::InitOnce();
        AICarManager::InitOnce();
        GameRoad::InitOnce();
        ExternalData::Load([] {
            PhysObjs::objectDefs.InitFromXml(ExternalData::xml);
            Levels::LoadAll();
        });
        Missions::InitOnce();
        GameVars::InitColors();
        CarData::ResetEverything();
        GameObjects::InitOnce(8);
        Gamepad::InitOnce();
        KeyReader::InitOnce();
    }
    static void TearDownTestSuite() { gpu::UseDevice(nullptr); }

protected:
    // A new folder for each test, so no test finds the saves of another. As a member, it exists
    // before this body runs.
    ShippedStages() { Files::SetHomeFolder(folder.path); }  // the finish saves

    // Stages count from 0.
    static const RoadLayout& BuildRoad(int stage) {
        // The road is built from the current level, so the index has to be set first. The next
        // call replaces GameRoad::road; copy its segments to compare two stages.
        Levels::currentIndex = stage;
        GameRoad::road.InitForLevel();
        return *Levels::GetCurrent()->roadLayout;
    }

    inline static RecordingDevice* device = nullptr;

private:
    TemporaryFolder folder;
};
