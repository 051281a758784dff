// The result of a race, and the ways on from there.
#pragma once
#include "UIPackage/UIScreenInstance.h"

struct ColorTransform;

class UI_LevelComplete : public UIScreenInstance {
public:
    void InitScreen() override;
    void ExitScreen() override;

    // The next entry shows no advert: the player comes back from the shop.
    inline static bool dontShowAd = false;
    inline static bool AreOtherGamesAdsAllowed = false;  // beside the result

private:
    void AddAdvert();
    void SetTheScene();
    void AddWaysOn();
    void TakeTheWayOn(std::string_view button, const std::string& largeComponent);
    void WriteResult();
    void MakeRoomAboveTheStars();
    void WriteFailure();

public:
    // Dormant: nothing in the game calls these.
    //
    // For a button: sends the side-view player's ride to the run storage.
    static void UIX_buttonSubmit(UIX_Instance& button);

    // A render function for a node: the backdrop of the race, three times side by side.
    void RenderBackgroundInstance(const UIX_Instance& node, const ColorTransform& tint) const;
    double renderX = 0;  // how far it has moved to the left
};
