// The texts over the editor's view: the lines of the HUD, a hint at the cursor, and a field that asks for a
// word.
#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "platform/display/TextField.h"

class EditorHud {
public:
    // Adds a line to this frame's HUD and returns the step to the next. One that is aligned right ends at
    // x + 100.
    static int AddInfoText(const std::string& name, int x, int y, std::string_view text,
                           TextAlign align = TextAlign::Left);
    // Lines one below the other. Returns the y below the last.
    static int AddInfoLines(int x, int y, const std::vector<std::string>& lines);

    static void CursorText_Set(std::string_view text);
    static void CursorText_Show() { cursorTF->visible = true; }
    static void CursorText_Hide() { cursorTF->visible = false; }
    static void CursorText_SetPos(int x, int y);

    // Covers the view with a field below its caption, and holds the editor until Enter, which calls back, or
    // Escape.
    static void AddTextEntry(int x, int y, std::string_view caption, std::string_view text,
                             std::function<void(const std::string&)> onDone);
    static void RemoveEntryClip();

    // A text is being typed, here or in the parameter panel: the editor's ticks rest.
    inline static bool isEntering = false;

protected:
    static void InitInfoTextFormat();
    static void CursorText_Init();
    static void ClearInfoClip();
    static void RenderPanel_Editor();  // makes the whole HUD anew

    inline static ClipPtr infoClip, entryClip;
    inline static FieldPtr cursorTF;

private:
    static void AddEntryClip();
};
