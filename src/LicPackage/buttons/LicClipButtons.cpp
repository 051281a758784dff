/*
 * Shows or hides logos and link buttons by the current edition's record, and binds a press to
 * those that show. A typical button first goes through ShowIf, whose result says whether to go on,
 * and then gets its callback from UI. The buttons for more games keep their page and caption index
 * in the clip's own state, which the shared press handler reads later. That state has to be set
 * before a caption is drawn, since setting it clears the index.
 */
#include "LicPackage/buttons/LicClipButtons.h"

#include <algorithm>
#include <utility>

#include "LicPackage/Lic.h"
#include "UIPackage/UI.h"
#include "UIPackage/clips/ClipListeners.h"
#include "core/Utils.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/TextField.h"

namespace {

// Kept in the clip's state, so that one plain function can serve every such button. An index of -1
// means no drawn caption, and FollowMoreGames then uses the edition's link with nothing added.
struct MoreGames {
    std::string fromPage;
    int moreGamesOverrideIndex = -1;  // of the caption
};

// True when the clip is there and shows.
bool ShowIf(const ClipPtr& clip, bool wanted) {
    if (clip) clip->visible = wanted;
    return clip && wanted;
}

UI::Callback Follow(const std::string& address, const std::string& page,
                    const std::string& extra = Lic::noExtra) {
    // Captures copies. Callers pass references into the edition's record, and the press comes long
    // after they have returned.
    return [=](DisplayEvent&) { Lic::DoLink(address, page, extra); };
}

void DrawCaption(DisplayClip& clip) {
    // The index is stored along with the label's change, so that a press follows and reports the
    // caption that the player sees.
    const int index = clip.State<MoreGames>().moreGamesOverrideIndex = Lic::DrawMoreGamesCaption();
    ClipListeners::SetCaption(clip, Lic::moreGamesText[size_t(index)]);
}

void MoreGamesButtonClipPressed(DisplayEvent& event) {
    const MoreGames& button = event.currentTarget->State<MoreGames>();
    // The page is given twice, so a button without a caption reports its own page too.
    Lic::FollowMoreGames(button.moreGamesOverrideIndex, button.fromPage, button.fromPage);
}

}  // namespace

void LicClipButtons::RemoveMainLogoButton(const ClipPtr& logos) {
    if (!logos) return;
    // A child that isn't a simple button is only logged and keeps its visibility.
    for (const ClipPtr& child : logos->Children()) {
        if (child->IsSimpleButton())
            child->visible = false;
        else
            Utils::print("Lic: MainLogo Error. Null child found. (not a button?)");
    }
}

void LicClipButtons::BindMainLogo(const ClipPtr& logos, const std::function<void()>& clicked) {
    // All logos are hidden before one is shown, so an edition without a logo name, or with one not
    // found in the clip, shows none.
    RemoveMainLogoButton(logos);
    const LicSku& sku = LicDef::GetCurrentSku();
    if (!logos || sku.mainLogoName.empty()) return;
    const ClipPtr logo = logos->Child(sku.mainLogoName);
    if (!logo) return Utils::print("Lic: MainLogo Error. Can't find logo: ", sku.mainLogoName);
    logo->visible = true;
    // The listener below is added in either case; with an empty linkURL it is mouseEnabled that
    // keeps presses away.
    logo->useHandCursor = logo->mouseEnabled = !sku.linkURL.empty();
    logo->On(EventType::Click, [clicked](DisplayEvent&) { clicked(); });
}

void LicClipButtons::MainLogoButton(const ClipPtr& logos) {
    // The empty page is reported only when the edition has a separate link for its logo; otherwise
    // FollowLogo reports "title".
    BindMainLogo(logos, [] { Lic::FollowLogo(""); });
}

void LicClipButtons::BindAuthor(const ClipPtr& button, const std::function<void()>& clicked) {
    if (!ShowIf(button, LicDef::GetCurrentSku().allowAuthorLink)) return;
    button->useHandCursor = button->mouseEnabled = !LicDef::authorLinks.empty();
    // The listener is added only when there are links, because the press picks one of them at
    // random and needs at least one.
    if (button->mouseEnabled) button->On(EventType::Click, [clicked](DisplayEvent&) { clicked(); });
}

void LicClipButtons::AuthorButton(const ClipPtr& button) {
    // The link is drawn at each press, not at binding, so two presses can open different pages.
    BindAuthor(button, [] { Lic::DoLink(Utils::RandElement(LicDef::authorLinks), "authorlink"); });
}

void LicClipButtons::AnimatedClipPrequelButton(const ClipPtr& clip) {
    const std::string& link = LicDef::GetCurrentSku().prequelLinkURL;
    if (ShowIf(clip, !link.empty())) UI::AddAnimatedClipButton(clip, Follow(link, "prequel"));
}

void LicClipButtons::BarebonesClipPrequelButton(const ClipPtr& clip) {
    const std::string& link = LicDef::GetCurrentSku().prequelLinkURL;
    if (ShowIf(clip, !link.empty())) UI::AddBarebonesClipButton(clip, Follow(link, "prequel"));
}

void LicClipButtons::AnimatedClipFacebookButton(const ClipPtr& clip, const std::string& page) {
    const std::string& link = LicDef::GetCurrentSku().facebookLinkURL;
    // Uses Tracked_Link in place of Follow, so the address gets no referral in any edition.
    if (ShowIf(clip, !link.empty()))
        UI::AddAnimatedClipButton(clip,
                                  [link, page](DisplayEvent&) { Lic::Tracked_Link(link, page, "facebook"); });
}

void LicClipButtons::AnimatedClipDownloadForYourSiteButton(const ClipPtr& clip, const std::string& page) {
    const std::string& link = LicDef::GetCurrentSku().downloadLinkURL;
    if (ShowIf(clip, !link.empty())) UI::AddAnimatedClipButton(clip, Follow(link, page, "download"));
}

void LicClipButtons::AnimatedClipWalkthroughButton(const ClipPtr& clip) {
    const std::string& link = LicDef::GetCurrentSku().walkthroughURL;
    // The first "walkthrough" is the page reported with the link; the last goes to UI with the
    // button.
    if (ShowIf(clip, !link.empty()))
        UI::AddAnimatedClipButton(clip, Follow(link, "walkthrough"), "walkthrough");
}

void LicClipButtons::WalkthroughButton(const ClipPtr& button) {
    const std::string& link = LicDef::GetCurrentSku().walkthroughURL;
    if (ShowIf(button, !link.empty())) UI::AddButton(button, Follow(link, "walkthrough"));
}

void LicClipButtons::PlayWithScoresButton(const ClipPtr& button) {
    ShowIf(button, false);
}

void LicClipButtons::AnimatedClipMoreGamesButton(const ClipPtr& clip, const std::string& page) {
    if (!ShowIf(clip, Lic::IsMoreGamesShown())) return;
    // Sets the index back to -1. Only LICENSOR_QUORVEL then draws a caption; the fixed one of
    // LICENSOR_BROSK leaves -1, so its press follows the plain link.
    clip->State<MoreGames>() = {page};
    if (LicDef::GetLicensor() == LicDef::LICENSOR_QUORVEL) DrawCaption(*clip);
    if (LicDef::GetLicensor() == LicDef::LICENSOR_BROSK) ClipListeners::SetCaption(*clip, "BROSK");
    UI::AddAnimatedClipButton(clip, MoreGamesButtonClipPressed);
}

void LicClipButtons::ResetAnimatedClipMoreGamesButton(const ClipPtr& clip) {
    // Only the caption and its index change; the page stored when the button was bound stays.
    if (ShowIf(clip, Lic::IsMoreGamesShown())) DrawCaption(*clip);
}

void LicClipButtons::ClipMoreGamesButton(const ClipPtr& clip, const std::string& page, bool keepCaption) {
    if (!ShowIf(clip, Lic::IsMoreGamesShown())) return;
    clip->State<MoreGames>() = {page};
    // With keepCaption the index stays at -1, so the text already on the clip adds nothing to the
    // link.
    if (!keepCaption) DrawCaption(*clip);
    if (const ClipPtr label = clip->Child("buttonName")) label->mouseEnabled = false;
    UI::AddClipButton(clip, MoreGamesButtonClipPressed);
}

void LicClipButtons::MoreGamesButton(const ClipPtr& button, const std::string& page) {
    // ShowIf comes first, so the visibility is set even for a button without a parent, which is
    // then left unbound.
    if (!ShowIf(button, Lic::IsMoreGamesShown()) || !button->Parent()) return;
    const std::vector<ClipPtr>& siblings = button->Parent()->Children();
    // The depth is read before the container goes in, since `siblings` refers to the parent's own
    // list. A button at 3 gives its place to the container, which keeps the drawing order among
    // the siblings.
    const int depth = int(std::ranges::find(siblings, button) - siblings.begin());
    const ClipPtr container = button->Parent()->AddChildAt(DisplayClip::Make(), depth);
    // The position moves to the container and the button goes to its origin; otherwise the offset
    // would count twice. A button at 120, 40 leaves the container at 120, 40 and itself at 0, 0.
    container->x = std::exchange(button->x, 0);
    container->y = std::exchange(button->y, 0);
    container->State<MoreGames>() = {page};
    container->On(EventType::Click, MoreGamesButtonClipPressed);
    const ClipPtr own = container->AddChild(button);

    if (LicDef::GetLicensor() != LicDef::LICENSOR_BROSK) return;
    // The replacement takes the scale of the button, which leaves the container only afterwards.
    // The listener sits on the container, so it serves either one.
    const ClipPtr portals = container->AddChild(ClipLibrary::Create("buttonMoreGamesBrosk"));
    portals->scaleX = own->scaleX;
    portals->scaleY = own->scaleY;
    own->RemoveFromParent();
}
