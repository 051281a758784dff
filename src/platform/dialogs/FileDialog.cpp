#include "platform/dialogs/FileDialog.h"

#include <filesystem>
#include <utility>

#include "platform/Files.h"
#include "platform/Stage.h"
#include "platform/dialogs/PathQuestion.h"

namespace {

using Outcome = FileChoice::Outcome;

bool isOpen = false;

// `use` reads or writes the file that was chosen; false when it can't.
void Ask(PathQuestion question, std::function<bool(FileChoice&)> use, FileDialog::Callback done) {
    const auto finish = [use, done](const std::optional<std::string>& path) {
        FileChoice choice{.path = path.value_or("")};
        if (path) choice.outcome = !path->empty() && use(choice) ? Outcome::Done : Outcome::Failed;
        if (done) done(choice);
    };
    if (std::exchange(isOpen, true)) return Stage::CallLater(0, [finish] { finish(std::nullopt); });

    question.answer = [finish](const std::optional<std::string>& path) {
        isOpen = false;
        finish(path);
    };
    if (!FileDialog::user && (AskOnDesktop(FileDialog::program, question) || AskInWindow(question))) return;
    const auto path = FileDialog::user ? FileDialog::user(question.suggestion) : std::nullopt;
    Stage::CallLater(0, [question, path] { question.answer(path); });
}

PathQuestion WhereToSave(const std::string& suggestion) {
    return {.saving = true, .suggestion = std::filesystem::path(suggestion).lexically_normal()};
}

bool ReadChosenFile(FileChoice& choice) {
    std::error_code unreadable;
    if (!std::filesystem::is_regular_file(choice.path, unreadable)) return false;
    std::optional<std::string> bytes = Files::Read(choice.path);
    if (bytes) choice.bytes = *std::move(bytes);
    return bytes.has_value();
}

}  // namespace

void FileDialog::Save(const std::string& suggestion, std::string bytes, Callback done) {
    const auto write = [text = std::move(bytes)](FileChoice& choice) {
        return Files::HasFolder(choice.path) && Files::Write(choice.path, text);
    };
    Ask(WhereToSave(suggestion), write, std::move(done));
}

void FileDialog::ChoosePlace(const std::string& suggestion, Callback done) {
    const auto check = [](FileChoice& choice) { return Files::HasFolder(choice.path); };
    PathQuestion question = WhereToSave(suggestion);
    question.own = question.suggestion;
    Ask(std::move(question), check, std::move(done));
}

void FileDialog::Open(const std::string& pattern, Callback done) {
    Ask({.pattern = pattern}, ReadChosenFile, std::move(done));
}

bool FileDialog::IsOpen() {
    return isOpen;
}
