// The pages of the user interface: their definitions, as data/UIXLayout.xml lists them, and what screens need
// to bring a page to life.
//
//     page = UIX::StartPage("page_title");
//     UIX::AddAnimatedButton(page->Child("buttonPlay"), [](UIX_Instance&) { Play(); });
//     page->InitTimelines();
//     page->gameObjects.Update();  // so that the first picture shows where the animations start
//     ...
//     UIX::StopPage(*page);
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "UIPackage/definitions/UIX_Component.h"
#include "UIPackage/definitions/UIX_PageDef.h"
#include "UIPackage/nodes/UIX_Instance.h"
#include "UIPackage/pages/UIX_PageInstance.h"
#include "platform/Xml.h"
#include "platform/dialogs/FileDialog.h"
#include "render/TexturePackage/UIGraphic.h"

class UIX {
public:
    // Reads the layout that is built into the game.
    static void InitOnce();
    // Tells the editor's panel what the parameters of nodes are.
    static void InitParameters();
    // Replaces all definitions by those of a layout.
    static void Load(const XmlDocument& layout);
    static void Load(std::string_view layout);
    // The layout of all definitions. What Load reads is written back byte for byte.
    static std::string ToXML();
    // Asks where to write it, and tells how that went.
    static void SaveXML(FileDialog::Callback done = {});

    // The drawings that components show, in their order.
    static std::vector<UIGraphic> GetPreparingList();
    // Finds the sprites of all components. Call when the art is loaded.
    static void CreateDisplayObjs();

    // A component that is added to the list is found by its name from then on.
    static std::vector<std::unique_ptr<UIX_Component>>& GetComponents() { return components; }
    // Both give none for a name that isn't there.
    static UIX_Component* GetComponentByName(std::string_view name);
    static UIX_PageDef* GetPageDefByName(std::string_view name);

    static int GetNumPageDefs() { return int(pageDefs.size()); }
    static UIX_PageDef& GetPageDefByIndex(int index) { return *pageDefs.at(size_t(index)); }
    static int GetPageIndexByName(std::string_view name);  // 0 for a name that isn't there

    // A page that updates and draws itself once a display frame until it is stopped. A page that the layout
    // lacks is empty.
    static std::shared_ptr<UIX_PageInstance> StartPage(const std::string& pageName);
    static void StopPage(UIX_PageInstance& page);

    // A page over the picture of somebody who updates its gameObjects, and who draws it with
    // RenderWithoutReset. There is one at a time: the next one stops it.
    static std::shared_ptr<UIX_PageInstance> StartPage_Overlay(const std::string& pageName);
    static void StopPage_Overlay();

    // The page in front: of those that run the one that was started last, or the overlay. None while neither
    // is there.
    static std::shared_ptr<UIX_PageInstance> GetPageOnShow();

    // The current screen's page, if it has one, fades out or in.
    static void StartTransitionOut();
    static void StartTransitionIn();

    // Makes a node a button, with another caption unless that is empty. All binders do nothing for a node
    // that the page lacks. Pages don't follow the pointer: the last two calls are for whoever does.
    static void AddAnimatedButton(UIX_Instance* node, UIX_Instance::Callback clicked,
                                  std::string_view text = "", UIX_Instance::Callback hovered = {},
                                  UIX_Instance::Callback left = {});
    static void SetButtonCanPress(UIX_Instance* node, bool canPress);

    // A button whose child "tick" shows at every second press.
    static void AddTickButton(UIX_Instance* node, UIX_Instance::Callback clicked, bool state = false,
                              std::string_view text = "", UIX_Instance::Callback hovered = {},
                              UIX_Instance::Callback left = {});
    static bool GetTickButtonState(const UIX_Instance& node) { return node.button_tickState; }

    // A button that mutes the effects; its child "toggleIcon" shows while they are mute.
    static void AddAnimatedSFXMuteButton(UIX_Instance* node, std::string_view text = "");
    inline static bool linkMuteSFXAndMusic = true;  // it switches the music too

    // The button that the device's back key presses, for as long as its page lives.
    static void SetHardwareBackButton(UIX_Instance* node);
    static void PressHardwareBackButton();

    // The panel that shows score and cash; UpdateGeneric writes them anew.
    static void AddGeneric(UIX_Instance* node);
    static void UpdateGeneric();

    inline static std::vector<std::unique_ptr<UIX_Component>> components;  // in the order of the layout
    inline static std::vector<std::unique_ptr<UIX_PageDef>> pageDefs;
    inline static double transitionDelayMultiplier = 1;  // of every entry animation's delay

    // Dormant: nothing in the game calls these.
    static void SetTickButtonState(UIX_Instance& node, bool state) { node.ButtonSetTick(state); }

    // A button that shows its children "popup" and "text1" to "text3" while it is hovered.
    static void AddInfoButton(UIX_Instance* node, std::string_view text1 = "", std::string_view text2 = "",
                              std::string_view text3 = "");

    // As the one for the effects, for the music alone.
    static void AddAnimatedMusicMuteButton(UIX_Instance* node, std::string_view text = "");
};
