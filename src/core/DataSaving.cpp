/*
 * Saves data sets and remembers by hash what was saved. Save is a chain of callbacks: the file
 * dialog, the question whether to replace if one is needed, the write, and finish, which sends
 * ended before it calls done. savedSets tells IsUnsaved about sets by name, while writtenFiles
 * tells HoldsOthersWork about files by path.
 */
#include "core/DataSaving.h"

#include <filesystem>
#include <map>
#include <utility>

#include "core/DataFiles.h"
#include "platform/Files.h"

namespace fs = std::filesystem;

namespace {

using Outcome = FileChoice::Outcome;

// Texts are compared by their hashes: some are large.
constexpr std::hash<std::string_view> hashOf;
std::map<std::string, size_t, std::less<>> savedSets;  // by their names
std::map<fs::path, size_t> writtenFiles;
const auto start = fs::file_time_type::clock::now();

// Makes one key of the different ways to write a path. The file needn't exist yet.
fs::path Resolve(const std::string& path) {
    std::error_code unknown;
    return fs::weakly_canonical(path, unknown);
}

// The set's own file is known from the start. Another counts only when it was written since then: the user
// has just named it.
bool HoldsOthersWork(std::string_view name, const std::string& path) {
    const std::string text = Files::Read(path).value_or("");
    if (text.empty()) return false;
    const fs::path file = Resolve(path);
    // The game's own last write is the measure here, so saving twice to one file raises no
    // question.
    if (const auto written = writtenFiles.find(file); written != writtenFiles.end())
        return hashOf(text) != written->second;
    std::error_code unknown;
    return text != DataFiles::GetText(name) &&
           (file == Resolve(DataFiles::GetPath(name)) || fs::last_write_time(file, unknown) >= start);
}

}  // namespace

void DataSaving::Save(std::string_view name, std::string text, FileDialog::Callback done) {
    // The callbacks hold copies of the name, the text and done, since they may run after Save has
    // returned.
    const auto finish = [name = std::string(name), done = std::move(done)](const FileChoice& choice) {
        ended.Send(name, choice);
        if (done) done(choice);
    };
    const auto write = [name = std::string(name), text = std::move(text), finish](FileChoice choice) {
        choice.outcome = Files::Write(choice.path, text) ? Outcome::Done : Outcome::Failed;
        // Noted only on success: after a failed write the set still counts as unsaved.
        if (choice.outcome == Outcome::Done)
            savedSets[name] = writtenFiles[Resolve(choice.path)] = hashOf(text);
        finish(choice);
    };
    FileDialog::ChoosePlace(DataFiles::GetPath(name), [=, name = std::string(name)](FileChoice choice) {
        if (choice.outcome != Outcome::Done) return finish(choice);
        if (!mayReplace || !HoldsOthersWork(name, choice.path)) return write(choice);
        // Set before asking, so that a no reaches finish as Cancelled. After a yes, write sets the
        // outcome anew.
        choice.outcome = Outcome::Cancelled;
        mayReplace(choice.path, [=](bool replace) { replace ? write(choice) : finish(choice); });
    });
}

void DataSaving::NoteUnchanged(std::string_view name, std::string_view text) {
    savedSets[std::string(name)] = hashOf(text);
}

bool DataSaving::IsUnsaved(std::string_view name, std::string_view text) {
    const auto saved = savedSets.find(name);
    // A set that was never noted or saved doesn't count as unsaved.
    return saved != savedSets.end() && saved->second != hashOf(text);
}
