// What developers can do while they ride, in the developer configuration only. The keys stand in a table.
#pragma once

class DeveloperKeys {
public:
    static void Update();

    // How many times a level updates in one tick: more while H is held.
    static int TicksAtOnce();
};
