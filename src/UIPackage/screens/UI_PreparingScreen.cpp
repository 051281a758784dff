#include "UIPackage/screens/UI_PreparingScreen.h"

#include "EditorPackage/RoadEditor/RoadBlockParameters.h"
#include "EditorPackage/RoadEditor/RoadData.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "platform/Stage.h"
#include "render/TexturePackage/Preparing.h"
#include "render/TexturePackage/TexturePages.h"
#include "shell/StartUp.h"

namespace {

constexpr int entriesInFrame = 20;

// What needs the sprites.
constexpr StartUpStep lastSteps[] = {
    {"TexturePages", TexturePages::Create},
    {"GraphicObjects", TexturePages::LoadGraphicObjectsForPreparing},
    {"UIX.CreateDisplayObjs", UIX::CreateDisplayObjs},
    {"RemoveAllUnwantedClips", Preparing::RemoveAllUnwantedClips},
    {"RoadData", RoadData::InitOnce},
    {"EditorObjectParameters", RoadBlockParameters::InitEditorObjectParameters},
};

}  // namespace

void UI_PreparingScreen::InitScreen() {
    Preparing::Modify(UIX::GetPreparingList());
    frameListener = Stage::frame.Add([this] { UpdatePreparingScreen(); });
}

void UI_PreparingScreen::ExitScreen() {
    Stage::frame.Remove(frameListener);
}

void UI_PreparingScreen::UpdatePreparingScreen() {
    const auto& entries = Preparing::GetPreparingList();
    for (int i = 0; i < entriesInFrame && preparingGraphicsIndex < entries.size(); ++i)
        Preparing::DoPreparingObject(entries[preparingGraphicsIndex++]);
    if (preparingGraphicsIndex < entries.size()) return;
    RunSteps(lastSteps);
    UI::StartTransition("title");
}
