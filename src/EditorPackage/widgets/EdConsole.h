// The editor's log: numbered lines in a panel at the top right, folded away until it is wanted.
#pragma once
#include <string>
#include <string_view>

#include "platform/display/DisplayClip.h"

class EdConsole {
public:
    static void InitOnce();
    static void SetPosition();

    static void AddText(std::string_view text) { AddLine("", text); }
    static void AddWarning(std::string_view text) { AddLine("[WARNING] ", text); }
    static void AddError(std::string_view text);  // also unfolds the panel

    inline static ClipPtr clip;
    inline static std::string fullText;  // since it was last cleared

private:
    static void AddLine(std::string_view prefix, std::string_view text);
};
