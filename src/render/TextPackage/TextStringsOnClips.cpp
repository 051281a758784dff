/*
 * Puts translated texts into text fields and clip buttons, looking each up by a given name or else
 * by the wording already shown. A plain field is also brought down to one line.
 */
#include "platform/display/TextField.h"
#include "render/TextPackage/TextStrings.h"

void TextStrings::ReplaceTextFieldText(const FieldPtr& field, std::optional<std::string_view> name) {
    if (!field) return;
    ReplaceInstText(field.get(), name);
    const std::string text = field->GetText();
    if (text.empty() || text == "\n" || text == "\r") return;
    field->SetText(WithoutLineBreak(text));

    constexpr double smallSize = 8;  // the first size below it is the last
    // The size drops before the test, so a field at 10 tries 9 and 8 and ends at 7 at the latest,
    // even if its text still wraps.
    while (field->NumLines() != 1) {
        field->format.size -= 1;
        if (field->format.size < smallSize) return;
    }
}

void TextStrings::SetAnimatedButtonText(DisplayClip& button, std::optional<std::string_view> name) {
    if (!initialised) return;
    const FieldPtr label = button.Field("buttonName");
    if (!label) return;
    if (const TextString* row = GetTextString(name ? std::string(*name) : KeyOf(label->GetText())))
        label->SetText(row->GetLocalisedText());
}
