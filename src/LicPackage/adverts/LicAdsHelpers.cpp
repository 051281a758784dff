// What the screen before the game takes from the rest of the program.
#include <utility>

#include "LicPackage/Lic.h"
#include "LicPackage/adverts/LicAds.h"
#include "core/Utils.h"

// A null button is let pass, so a screen without this clip needs no check of its own. The callback
// is moved into the click listener, which then holds it.
void LicAds::AddButton(const ClipPtr& button, std::function<void(DisplayEvent&)> clicked) {
    if (button) button->On(EventType::Click, std::move(clicked));
}

void LicAds::RemoveMainLogoButton(const ClipPtr& logos) {
    Lic::RemoveMainLogoButton(logos);
}

void LicAds::Link_Quorvel() {
    Lic::Link_Quorvel();
}

int LicAds::GetLicensor() {
    return LicDef::GetLicensor();
}

// LicDef's pointer goes on as it is, with no test for null here.
const LicSku* LicAds::GetSku(int id) {
    return LicDef::GetSku(id);
}

// Passes on a reference to LicDef's record, not a copy.
const LicSku& LicAds::GetCurrentSku() {
    return LicDef::GetCurrentSku();
}

double LicAds::ScaleTo(double outA, double outB, double inA, double inB, double v) {
    return Utils::ScaleTo(outA, outB, inA, inB, v);
}

int LicAds::RandBetweenInt(int low, int high) {
    return Utils::RandBetweenInt(low, high);
}

double LicAds::LimitNumber(double low, double high, double v) {
    return Utils::LimitNumber(low, high, v);
}
