// How a placed object looks in the editor.
#pragma once
#include "core/NameTable.h"

class EdObj;
class PhysObj;

class EdObjView {
public:
    // Nothing without a definition; the first also nothing on a hidden layer.
    static void Render(const EdObj& obj);
    static void RenderHighlighted(const EdObj& obj, int kind);

    // True when its pictures have paint on this pixel of the view.
    static bool CoversPixel(const EdObj& obj, double x, double y);
};

// Ways of drawing that a definition can name in "editorrender", for objects that don't look like their
// picture in play. A name that isn't here gives the picture.
using Editor_GameRenderer = NameTable<void (*)(const PhysObj& definition, const EdObj& obj)>;
