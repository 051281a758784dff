// A name that the player types into a field of a page: up to 16 capitals, digits and blanks.
#pragma once
#include <string>

class UIX_Instance;

class UIX_InputText {
public:
    // The field must outlive the entry.
    explicit UIX_InputText(UIX_Instance& field);

    // Takes the keys that were pressed since the last display frame. False when the entry is over: Enter
    // keeps what was typed, Escape brings back the text that the field had.
    bool Update();

private:
    UIX_Instance* inst;
    std::string originalText;
    size_t cursorPos = 0;
};
