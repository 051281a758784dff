// The editor's log: numbered lines in a panel at the top right, folded away until it is wanted.
#pragma once
#include <string>
#include <string_view>

#include "platform/display/DisplayClip.h"

class EdConsole {
public:
    static void InitOnce();
    static void SetPosition();

    static void AddRefusal(std::string_view text);  // of what the user has asked for: also unfolds the panel
    static void AddText(std::string_view text) { AddLine(text, EdConsoleType_TEXT); }
    static void AddWarning(std::string_view text) { AddLine(text, EdConsoleType_WARNING); }
    static void AddError(std::string_view text);  // also unfolds the panel

    // What has become of a save: without a number, and for a while also seen below the folded panel.
    static void AddNews(std::string_view text);

    inline static ClipPtr clip;
    inline static std::string fullText;  // since it was last cleared

private:
    enum Kind { EdConsoleType_TEXT, EdConsoleType_WARNING, EdConsoleType_ERROR };

    static void AddLine(std::string_view text, Kind kind);
    static void Append(const std::string& line);
};
