#include "UIPackage/screens/small/UI_HelpScreen.h"

#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "core/Utils.h"
#include "render/TexturePackage/DisplayObj.h"

void UI_HelpScreen::InitScreen() {
    StartPage();
    AddScreenButton("buttonContinue", UI::returnScreenName);
    UIX::SetHardwareBackButton(Child("buttonContinue"));
    AddButton("buttonPrevPage", [this] { TurnPage(-1); });
    AddButton("buttonNextPage", [this] { TurnPage(1); });
    const UIX_Instance* pictures = Child("page");
    if (pictures && pictures->component && pictures->component->dobj)
        numPages = pictures->component->dobj->GetNumFrames();
    TurnPage(0);
}

void UI_HelpScreen::TurnPage(int step) {
    page = Utils::AddIntAndLoop(0, numPages - 1, page, step);
    SetFrame("page", page);
    Write("pageText", "Page " + std::to_string(page + 1) + "/" + std::to_string(numPages));
}
