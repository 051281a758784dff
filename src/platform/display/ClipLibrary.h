// The clips with art, by their linkage names. Each is made by a function in art/display/, whose file ends
// with its rows:
//     const ClipBuilders dialogClips{{"Editor_ModalBox", BuildModalBox}};
// A program has the clips of the folders that it links: all have game/, those with the editor also editor/.
#pragma once
#include <string_view>

#include "core/NameTable.h"
#include "platform/display/DisplayClip.h"

// A builder fills an empty clip.
using ClipBuilders = NameTable<void (*)(DisplayClip& clip)>;

class ClipLibrary {
public:
    // A new clip, named after its art. None when the program has no such art.
    static ClipPtr Create(std::string_view linkageName) {
        const auto* build = ClipBuilders::Find(linkageName);
        if (!build) return nullptr;
        const ClipPtr clip = DisplayClip::Make(std::string(linkageName));
        (*build)(*clip);
        return clip;
    }
};
