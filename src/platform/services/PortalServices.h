// The advert and score services of games portals. They are programs of their own, which the game never
// fetches and runs: a port that trusts one puts it into Extensions. As they stand here, none ever loads.
#pragma once
#include <functional>
#include <string>

#include "platform/display/DisplayClip.h"
#include "platform/web/Form.h"

class BrowserAdverts {
public:
    virtual ~BrowserAdverts() = default;

    // A clip that fetches and shows an advert of that spot; the id may be empty.
    virtual ClipPtr MakeContentAdvert(const std::string& /*spotId*/) { return DisplayClip::Make(); }

    virtual void ShowPreGameAdvert(DisplayClip& /*over*/, const std::string& /*gameId*/,
                                   const std::string& /*size*/, const std::function<void()>& finished) {
        finished();
    }

    // The clip that the player is loaded into. The callback gets the player's own.
    virtual ClipPtr LoadPreRollPlayer(const std::string& /*address*/,
                                      const std::function<void(DisplayClip&)>& /*loaded*/) {
        return DisplayClip::Make();
    }
    virtual void ConnectPreRollPlayer(const Form& /*settings*/) {}
    virtual void UnloadPreRollPlayer() {}
};

class PortalStatistics {
public:
    virtual ~PortalStatistics() = default;
    virtual void Load(const std::string& /*address*/, const std::function<void()>& /*loaded*/) {}
    virtual void Connect() {}
    virtual void Submit(const std::string& /*name*/, double /*value*/) {}
    virtual bool IsGuest() { return true; }
    virtual std::string GetUserName() { return ""; }
};

class ScoreboardWidget {
public:
    virtual ~ScoreboardWidget() = default;
    virtual void Load(const std::string& /*address*/, const std::function<void(const ClipPtr&)>& /*loaded*/) {
    }
    virtual void Start(const std::string& /*developerKey*/, const std::string& /*gameKey*/) {}
    virtual void SetUpPanel(const std::function<void()>& /*closed*/) {}
    virtual void OpenSubmitPanel(int /*score*/) {}
    virtual void OpenListPanel() {}
};

class ScoreTable {
public:
    virtual ~ScoreTable() = default;
    // Loads only what has that digest.
    virtual void Load(const std::string& /*address*/, const std::string& /*digest*/,
                      const std::function<void(const ClipPtr&)>& /*loaded*/) {}
    virtual void Start(const std::string& /*tableName*/, const std::string& /*userName*/, int /*userId*/,
                       int /*score*/, bool /*submit*/) {}
};
