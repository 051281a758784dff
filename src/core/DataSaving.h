// How a data set is saved from within the game: the user says where, and its own place in the project's data
// folder is proposed. What somebody else has written into that file meanwhile isn't replaced unasked.
#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "core/Signal.h"
#include "platform/dialogs/FileDialog.h"

class DataSaving {
public:
    // `name` is that of the set's file, as in DataFiles.
    static void Save(std::string_view name, std::string text, FileDialog::Callback done = {});

    // Asked about a file that has changed since the game read or wrote it. Without anybody who asks it is
    // replaced.
    using Answer = std::function<void(bool replace)>;
    inline static std::function<void(const std::string& path, const Answer& answer)> mayReplace;

    // A save has ended, by the name of its set.
    inline static Signal<std::string_view, const FileChoice&> ended;

    // Notes a set as it stands, before anything is changed. From then on it counts as unsaved whenever its
    // text is neither this one nor the last that was saved.
    static void NoteUnchanged(std::string_view name, std::string_view text);
    static bool IsUnsaved(std::string_view name, std::string_view text);
};
