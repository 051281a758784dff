// The script stands in for the desktop: no browser and no dialog of the system is ever started.
#include "platform/Desktop.h"

#include <deque>
#include <iostream>

#include "platform/dialogs/FileDialog.h"
#include "programs/pilot/Script.h"
#include "programs/pilot/Session.h"

namespace {

std::string lastLink, lastSuggestion, lastPath;
std::deque<std::string> answers;

// A dialog for which the script has no answer is cancelled.
std::optional<std::string> AnswerDialog(const std::string& suggestion) {
    lastSuggestion = suggestion;
    if (answers.empty()) return std::nullopt;
    const std::string answer = answers.front();
    answers.pop_front();
    return answer == "cancel" ? std::nullopt : std::optional(Session::GetPath(answer));
}

const struct StandIn {
    StandIn() {
        Desktop::browser = [](const std::string& address) { lastLink = address; };
        FileDialog::user = AnswerDialog;
    }
} standIn;

// Asks for a file to open as on a desktop without dialogs, so in the game's own window.
void AskForPath(const Words& words) {
    FileDialog::user = nullptr;
    FileDialog::program = "";
    FileDialog::Open(words[1], [](const FileChoice& choice) { lastPath = choice.path; });
    FileDialog::user = AnswerDialog;
}

std::string PointerShape() {
    if (!Desktop::pointerVisible) return "none";
    if (Desktop::ShownPointer() == Desktop::Pointer::Hand) return "hand";
    return Desktop::ShownPointer() == Desktop::Pointer::Text ? "text" : "arrow";
}

const Commands desktopCommands{
    {"answer",
     {1, anyNumber, When::Always, [](const Words& words) { answers.push_back(JoinWords(words, 1)); }}},
    {"ask-path", {1, 1, When::Running, AskForPath}},
    {"clipboard",
     {0, 0, When::Running, [](const Words&) { std::cout << Desktop::GetClipboard() << std::endl; }}},
};

const Readings desktopReadings{
    {"link", [] { return lastLink; }},
    {"clipboard", Desktop::GetClipboard},
    {"suggestion", [] { return lastSuggestion; }},  // of the last file dialog
    {"path", [] { return lastPath; }},              // that was given to ask-path
    {"pointer", PointerShape},
};

}  // namespace
