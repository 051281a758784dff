// The walkthroughs that the game knows: those of the level file, and those recorded since it has started.
//
// In the file they stand beside the levels, with x, y and the button of one tick after the other:
//     <recording level="meadow" poss="10,20,1,30,40,0" />
#pragma once
#include <string_view>

#include "game/walkthrough/WalkthroughRecording.h"

class WalkthroughRecordings {
public:
    // Forgets all, and reads those of the level file.
    static void InitOnce();

    // The first of that level; none when it has none. Good until the next one is added.
    static WalkthroughRecording* GetByLevelName(std::string_view levelName);

    // Exports it and keeps it, in place of the one that its level had.
    static void AddRecording(WalkthroughRecording recording);

    static std::string ToXML();  // the lines of all

    inline static std::vector<WalkthroughRecording> list;

private:
    static void LoadXML();

public:
    // Dormant: nothing in the game calls these.

    // Hands the lines of all to ExternalData::OutputString, and prints them.
    static void ExportXML();
};
