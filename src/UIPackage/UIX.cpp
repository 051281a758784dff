#include "UIPackage/UIX.h"

#include <ranges>

#include "UIPackage/UI.h"
#include "core/DataFiles.h"
#include "core/DataSaving.h"
#include "core/Utils.h"
#include "render/gpu.h"
#include "shell/MultiTouchHandler.h"

namespace {

std::vector<std::weak_ptr<UIX_PageInstance>> startedPages;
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
    Load(DataFiles::GetXML("UIXLayout.xml"));
}

void UIX::SaveXML(FileDialog::Callback done) {
    DataSaving::Save("UIXLayout.xml", ToXML(), std::move(done));
}

std::shared_ptr<UIX_PageInstance> UIX::StartPage(const std::string& pageName) {
    MultiTouchHandler::Init();
    gpu::SetVisible(true);
    const auto page = MakePage(pageName);
    page->Start();
    page->InitAutoTypes();
    std::erase_if(startedPages, [](const auto& started) { return started.expired(); });
    startedPages.push_back(page);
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
    for (const auto& started : startedPages | std::views::reverse)
        if (const auto page = started.lock(); page && page->IsRunning()) return page;
    return overlay;
}

void UIX::StartTransitionOut() {
    if (UI::currentScreen && UI::currentScreen->pageInst) UI::currentScreen->pageInst->StartTransitionOut();
}

void UIX::StartTransitionIn() {
    if (UI::currentScreen && UI::currentScreen->pageInst) UI::currentScreen->pageInst->StartTransitionIn();
}
