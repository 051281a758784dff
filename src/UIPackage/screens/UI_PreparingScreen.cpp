#include "UIPackage/screens/UI_PreparingScreen.h"

#include <algorithm>

#include "EditorPackage/RoadEditor/RoadBlockParameters.h"
#include "EditorPackage/RoadEditor/RoadData.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "core/Config.h"
#include "core/ScreenSize.h"
#include "core/Utils.h"
#include "platform/EmbeddedFiles.h"
#include "platform/Memory.h"
#include "platform/Stage.h"
#include "platform/display/ClipLibrary.h"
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

constexpr double oneSecondMs = 1000;

// When the first page stands: nobody waits for it then.
void LeaveStartBehind() {
    for (const auto& table : {EmbeddedData(), EmbeddedSideData(), EmbeddedArt()})
        for (const EmbeddedFile& file : table) PutAwayEmbedded(file.bytes);
    KeepHeapSmall();
}

int64_t KiBInUse() {
    return MemoryInUse() / 1024;
}

}  // namespace

void UI_PreparingScreen::InitScreen() {
    mem1 = KiBInUse();
    if (!Config::loadTextureFiles) {
        titleClip = ClipLibrary::Create("screen_preparing");
        ScreenSize::ScaleClip(*titleClip);
    }
    Preparing::Modify(UIX::GetPreparingList());
    frameListener = titleClip->On(EventType::EnterFrame, [this](DisplayEvent&) { UpdatePreparingScreen(); });
    PreparingScreenSetBar();
}

void UI_PreparingScreen::UpdatePreparingScreen() {
    const auto& entries = Preparing::GetPreparingList();
    for (int i = 0; i < entriesInFrame && preparingGraphicsIndex < entries.size(); ++i) {
        Preparing::DoPreparingObject(entries[preparingGraphicsIndex]);
        PreparingScreenSetBar();
        ++preparingGraphicsIndex;
    }
    Stage::HurryNextFrame();
    if (preparingGraphicsIndex == entries.size()) Finish();
}

void UI_PreparingScreen::PreparingScreenSetBar() {
    if (Config::loadTextureFiles) return;
    const double last = std::max(double(Preparing::GetPreparingList().size()) - 1, 1.0);
    titleClip->Child("loaderBar.loadBar")->scaleX = double(preparingGraphicsIndex) / last;
}

void UI_PreparingScreen::Finish() {
    RunSteps(lastSteps);
    Stage::CallLater(oneSecondMs, LeaveStartBehind);
    titleClip->Off(frameListener);
    Utils::print("memory used for gfx: ", double(KiBInUse() - mem1), "k");
    startUpEnded.Send();
    UI::StartTransition(Config::doWalkthrough ? "walkthrough" : "title");
}
