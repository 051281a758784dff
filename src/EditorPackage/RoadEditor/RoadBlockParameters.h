// The settings of all kinds of road block.
#pragma once

class RoadBlockParameters {
public:
    // Registers the parameters that road blocks carry, with their defaults and choices. The game needs them
    // too: call it once the road catalogue is there.
    static void InitEditorObjectParameters();
};
