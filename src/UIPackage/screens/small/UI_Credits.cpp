#include "UIPackage/screens/small/UI_Credits.h"

#include "LicPackage/Lic.h"
#include "UIPackage/UIX.h"
#include "core/Services.h"

namespace {

void AddStudio(UIX_Instance* logo, const std::string& address, const std::string& name) {
    Lic::UIX_Name(logo, Lic::GetCurrentSku().allowAuthorLink ? address : "", "credits", name);
}

}  // namespace

void UI_Credits::InitScreen() {
    PlayMenuMusic();
    StartPage();
    AddScreenButton("btn_back", "title");
    UIX::SetHardwareBackButton(Child("btn_back"));
    AddStudio(Child("buttonGristow"), Services::Get("gristowSite"), "gristow");
    AddStudio(Child("buttonDuskwin"), Services::Get("duskwinSite"), "duskwin");
    AddStudio(Child("buttonCorlette"), Services::GetPage("gristowSite", "Corlette.php"), "corlette");
    StartAnimations();
}
