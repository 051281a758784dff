#include "UIPackage/UIX.h"

#include "UIPackage/UI.h"
#include "core/DataFiles.h"
#include "core/Utils.h"
#include "render/gpu.h"
#include "shell/MultiTouchHandler.h"

namespace {

std::weak_ptr<UIX_PageInstance> startedPage;
std::shared_ptr<UIX_PageInstance> overlay;

std::shared_ptr<UIX_PageInstance> MakePage(const std::string& name) {
    const auto page = std::make_shared<UIX_PageInstance>();
    if (UIX_PageDef* definition = UIX::GetPageDefByName(name))
        page->CreateFromPageDef(*definition);
    else
        Utils::traceerror("the layout has no page ", name);
    return page;
}

}  // namespace

void UIX::InitOnce() {
    InitParameters();
    Load(DataFiles::GetText("UIXLayout.xml"));
}

std::shared_ptr<UIX_PageInstance> UIX::StartPage(const std::string& pageName) {
    MultiTouchHandler::Init();
    gpu::SetVisible(true);
    const auto page = MakePage(pageName);
    page->Start();
    page->InitAutoTypes();
    startedPage = page;
    return page;
}

void UIX::StopPage(UIX_PageInstance& page) {
    page.Stop();
}

std::shared_ptr<UIX_PageInstance> UIX::StartPage_Overlay(const std::string& pageName) {
    StopPage_Overlay();
    overlay = MakePage(pageName);
    overlay->StartMouseHandlers();
    overlay->InitAutoTypes();
    return overlay;
}

void UIX::StopPage_Overlay() {
    if (overlay) overlay->StopMouseHandlers();
    overlay = nullptr;
}

std::shared_ptr<UIX_PageInstance> UIX::GetPageOnShow() {
    const auto page = startedPage.lock();
    return page && page->IsRunning() ? page : overlay;
}

void UIX::StartTransitionOut() {
    if (UI::currentScreen && UI::currentScreen->pageInst) UI::currentScreen->pageInst->StartTransitionOut();
}

void UIX::StartTransitionIn() {
    if (UI::currentScreen && UI::currentScreen->pageInst) UI::currentScreen->pageInst->StartTransitionIn();
}
