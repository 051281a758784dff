#include "UIPackage/pages/UIX_InputText.h"

#include <algorithm>

#include "UIPackage/pages/UIX_PageInstance.h"
#include "shell/KeyReader.h"

namespace {

constexpr size_t maxChars = 16;
constexpr std::string_view allowedKeys = "ABCDEFGHIJKLMNOPQRSTUVWXYZ1234567890 ";  // each is its key's code

}  // namespace

UIX_InputText::UIX_InputText(UIX_PageInstance& page, UIX_Instance& field)
    : parentPageInstance(&page), inst(&field), originalText(field.GetText()) {}

void UIX_InputText::Update() {
    const bool cancelled = KeyReader::PressedOnPage(KeyReader::KEY_ESCAPE);
    std::string text = cancelled ? originalText : inst->GetText();
    cursorPos = std::min(cursorPos, text.size());  // the field's owner may have changed it

    if (KeyReader::PressedOnPage(KeyReader::KEY_BACKSPACE) && cursorPos > 0 && !cancelled)
        text.erase(--cursorPos, 1);
    for (char key : allowedKeys)
        if (KeyReader::PressedOnPage(key) && cursorPos < maxChars) text.insert(cursorPos++, 1, key);
    inst->SetText(text);
    if (cancelled || KeyReader::PressedOnPage(KeyReader::KEY_ENTER)) parentPageInstance->StopInput();
}
