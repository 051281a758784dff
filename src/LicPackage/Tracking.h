// Tells the analytics service that the game has started, and which links are followed; nothing of who plays.
// Only the maker's own editions and Drumvale's do. Failures stay unnoticed.
#pragma once
#include <optional>
#include <string>

class Tracking {
public:
    static bool IsActive();

    // Sends the event of the start. Until then, nothing is sent.
    static void InitOnce();

    static void Event(const std::string& category, const std::string& action,
                      const std::optional<std::string>& label = {}, std::optional<double> value = {});
    // The address isn't sent.
    static void LogLink(const std::string& address, const std::string& page, const std::string& label);

    inline static bool doDebug = false;  // what is sent is printed too

    // Dormant: nothing in the game calls these.
    static void LogPage(const std::string& page);
};
