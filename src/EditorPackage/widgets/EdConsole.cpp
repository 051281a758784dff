/*
 * Keeps the editor's log as text and shows it in a panel that folds and unfolds. Messages pass
 * through Append, which adds to fullText and, once InitOnce has made the clip, to the field as
 * well. Errors and refusals unfold the panel, while news appears for a while in a field of its own
 * when the panel is folded.
 */
#include "EditorPackage/widgets/EdConsole.h"

#include <vector>

#include "EditorPackage/widgets/Widgets.h"
#include "core/Defs.h"
#include "platform/Desktop.h"
#include "platform/Stage.h"

namespace {

constexpr double foldedY = -170;

struct EdConsoleItem {
    std::string text;  // without its number
};

std::vector<EdConsoleItem> activeList;  // outlasts a clearing, so that no number comes twice
bool showAll = false;

TextField& GetField() {
    return *EdConsole::clip->Field("displayText");
}

// The news field is hidden either way, as the unfolded log already holds that text.
void ShowHideClicked() {
    showAll = !showAll;
    EdConsole::clip->Field("newsText")->visible = false;
    EdConsole::SetPosition();
}

void ScrollUpClicked() {
    GetField().SetScrollV(GetField().GetScrollV() - 1);
}

void ScrollDownClicked() {
    GetField().SetScrollV(GetField().GetScrollV() + 1);
}

void CopyToClipboardClicked() {
    Desktop::SetClipboard(EdConsole::fullText);
    // Added after the copy is taken, so this line isn't in the clipboard.
    EdConsole::AddText("Text copied to clipboard");
}

// Leaves activeList alone: after 12 numbered lines the next is 13, even in an empty log.
void ClearTextClicked() {
    EdConsole::fullText.clear();
    GetField().SetText("");
}

}  // namespace

void EdConsole::InitOnce() {
    clip = Widgets::Create("Editor_Edititem_Console");
    Widgets::StopMouse(*clip);
    Widgets::OnClick(clip->Child("buttonPlus"), ShowHideClicked);
    Widgets::OnClick(clip->Child("buttonScrollUp"), ScrollUpClicked);
    Widgets::OnClick(clip->Child("buttonScrollDown"), ScrollDownClicked);
    Widgets::OnClick(clip->Child("buttonCopyToClipboard"), CopyToClipboardClicked);
    Widgets::OnClick(clip->Child("buttonClearText"), ClearTextClicked);
    // Needs the clip made above. It also drops text logged before the panel existed, and clearing
    // activeList below restarts the numbers at 1.
    ClearTextClicked();
    showAll = false;
    activeList.clear();
}

void EdConsole::SetPosition() {
    clip->x = Defs::editor_x;
    clip->y = showAll ? 0 : foldedY;
}

void EdConsole::AddRefusal(std::string_view text) {
    AddText(text);
    // Toggling is right just while the panel is folded; otherwise it would close it.
    if (clip && !showAll) ShowHideClicked();
}

void EdConsole::AddError(std::string_view text) {
    AddLine(text, EdConsoleType_ERROR);
    if (clip && !showAll) ShowHideClicked();
}

void EdConsole::AddNews(std::string_view text) {
    constexpr double shownMs = 8000;
    // Goes past AddLine, so news gets no number and uses none up.
    Append(std::string(text) + "\n");
    if (!clip) return;
    const FieldPtr news = clip->Field("newsText");
    news->SetText(text);
    news->visible = !showAll;
    // Each timer hides the field just if no later news came. With news at 0 and 5 seconds, the
    // first timer at 8 does nothing and the second hides the field at 13.
    static int latest = 0;
    Stage::CallLater(shownMs, [news, number = ++latest] {
        if (number == latest) news->visible = false;
    });
}

void EdConsole::AddLine(std::string_view text, Kind kind) {
    // Indexed by the kind's value, so the order must match that of Kind. The third error in a row
    // reads "[ERROR] 3: text".
    constexpr const char* prefixes[] = {"", "[WARNING] ", "[ERROR] "};
    const EdConsoleItem& item = activeList.emplace_back(EdConsoleItem{std::string(text)});
    Append(prefixes[kind] + std::to_string(activeList.size()) + ": " + item.text + "\n");
}

void EdConsole::Append(const std::string& line) {
    fullText += line;
    if (!clip) return;
    GetField().AppendText(line);
    // Asked for after the text is appended, since the new line may raise the maximum.
    GetField().SetScrollV(GetField().MaxScrollV());
}
