// What developers can do with the keyboard, in the developer configuration only. The keys stand in tables.
#pragma once

class DeveloperKeys {
public:
    static void UpdateInMenus();
    static void UpdateInWalkthrough();  // once a display frame
    static void UpdateTuning();         // in a level, under the pause page too
    static void UpdateWhileRiding();

    // How many times a level updates in one tick: more while H is held.
    static int TicksAtOnce();
};
