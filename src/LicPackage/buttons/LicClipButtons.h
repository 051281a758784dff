// The edition's logos and link buttons on screens that are made of clips. A part of Lic. A logo or the
// author's name shows without a link too, and then takes no press; every other button hides its clip. None
// does anything for a clip that isn't there.
#pragma once
#include <functional>
#include <string>

#include "platform/display/DisplayClip.h"

class LicClipButtons {
public:
    // The clip holds one simple button a logo; only the edition's shows.
    static void MainLogoButton(const ClipPtr& logos);
    static void RemoveMainLogoButton(const ClipPtr& logos);
    static void AuthorButton(const ClipPtr& button);

    // The same two with another way to follow the link.
    static void BindMainLogo(const ClipPtr& logos, const std::function<void()>& clicked);
    static void BindAuthor(const ClipPtr& button, const std::function<void()>& clicked);

    // Dormant: nothing in the game calls these.
    //
    // Each is for the kind of button that its name tells; without one, for a simple button.
    static void AnimatedClipPrequelButton(const ClipPtr& clip);
    static void BarebonesClipPrequelButton(const ClipPtr& clip);
    static void AnimatedClipFacebookButton(const ClipPtr& clip, const std::string& page);
    static void AnimatedClipDownloadForYourSiteButton(const ClipPtr& clip, const std::string& page);
    static void AnimatedClipWalkthroughButton(const ClipPtr& clip);
    static void WalkthroughButton(const ClipPtr& button);
    static void PlayWithScoresButton(const ClipPtr& button);  // no edition shows it

    static void AnimatedClipMoreGamesButton(const ClipPtr& clip, const std::string& page);
    static void ResetAnimatedClipMoreGamesButton(const ClipPtr& clip);  // draws another caption
    static void ClipMoreGamesButton(const ClipPtr& clip, const std::string& page, bool keepCaption = false);
    // Moves the button into a new clip at its place; one edition has a button of its own for it.
    static void MoreGamesButton(const ClipPtr& button, const std::string& page);
};
