// A name that the player types into a field of a page, in front of what stands there: up to 16 capitals,
// digits and blanks.
#pragma once
#include <string>

class UIX_Instance;
class UIX_PageInstance;

class UIX_InputText {
public:
    // The page and its field must outlive the entry.
    UIX_InputText(UIX_PageInstance& page, UIX_Instance& field);

    // Takes the keys that were pressed since the last display frame. Two of them end the entry: Enter
    // keeps what was typed, Escape leaves the field empty.
    void Update();

private:
    UIX_PageInstance* parentPageInstance;
    UIX_Instance* inst;
    std::string originalText;
    size_t cursorPos = 0;
};
