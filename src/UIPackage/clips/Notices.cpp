/*
 * Keeps messages in a queue and shows the front one in a box on the root display. A message stays
 * at the front while it waits or is on show, and leaves when Close drops it and turns to the next.
 * The box and its key listener fit in single variables because no second box opens before the
 * first is closed.
 */
#include "UIPackage/clips/Notices.h"

#include <deque>
#include <utility>

#include "UIPackage/UI.h"
#include "core/ScreenSize.h"
#include "platform/Stage.h"
#include "platform/dialogs/FileDialog.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/Display.h"
#include "platform/display/TextField.h"

namespace {

std::deque<Notice> notices;  // the first is on show, or waits for a page
WeakClip box;
int keyListener = 0;

bool IsPageOnShow() {
    return UI::currentScreen && UI::currentScreenName != "gamescreen" &&
           UI::currentScreenName != "preparingscreen";
}

void ShowFirst();

void Close() {
    // This has to come before ShowFirst, which stores the next box's listener in the same
    // variable.
    Display::Root()->Off(keyListener);
    if (const ClipPtr closed = box.lock()) closed->RemoveFromParent();
    notices.pop_front();
    ShowFirst();
}

void CloseByKey(DisplayEvent& event) {
    constexpr int enterKey = 13, backKey = 22, escapeKey = 27;
    event.StopPropagation();  // no key is for what lies behind
    if (event.keyCode == enterKey || event.keyCode == backKey || event.keyCode == escapeKey) Close();
}

void ShowFirst() {
    constexpr double lookAgainMs = 200;
    if (notices.empty()) return;
    // The notice stays in the queue while it waits, so it also holds back those behind it, even
    // ones that need no page.
    if (notices.front().waitsForPage && !IsPageOnShow()) return Stage::CallLater(lookAgainMs, ShowFirst);
    const ClipPtr clip = Display::Root()->AddChild(ClipLibrary::Create("Notice"));
    box = clip;
    ScreenSize::ScaleClip(*clip);
    const auto& [problem, path, advice, waits] = notices.front();
    for (const auto& [field, text] :
         {std::pair{"textProblem", problem}, {"textPath", path}, {"textAdvice", advice}})
        clip->Field(field)->SetText(text);
    for (EventType type : {EventType::MouseDown, EventType::MouseUp, EventType::MouseWheel})
        clip->On(type, UI::StopPropagation);
    UI::AddAnimatedClipButton(clip->Child("buttonOk"), [](DisplayEvent&) { Close(); });
    keyListener = Display::Root()->On(EventType::KeyDown, CloseByKey);
}

}  // namespace

void Notices::Show(Notice notice) {
    notices.push_back(std::move(notice));
    // With more than one in the queue, a box is open or a timer is running already, and Close will
    // reach this one in its turn.
    if (notices.size() == 1) ShowFirst();
}

void Notices::ShowFailure(const FileChoice& choice) {
    if (choice.outcome != FileChoice::Outcome::Failed) return;
    if (choice.path.empty()) return Show({.problem = "Without a name nothing is written."});
    Show({.problem = "This file can't be written:", .path = choice.path});
}
