// Lets the user choose a file to write or to read: in the desktop's own dialog or, where there is none, by
// typing its path. Frames go on meanwhile. One dialog is open at a time; a second one counts as cancelled.
#pragma once
#include <functional>
#include <optional>
#include <string>

struct FileChoice {
    enum class Outcome { Done, Cancelled, Failed };
    Outcome outcome = Outcome::Cancelled;
    std::string path = {};
    std::string bytes = {};  // what Open has read
};

class FileDialog {
public:
    // Runs once, between frames. An answer without a name has failed; so has a save into a folder that isn't
    // there, since its name is mistyped.
    using Callback = std::function<void(const FileChoice& choice)>;

    // `suggestion` is a file's name, with or without a folder. A file that exists is replaced only when the
    // user has said so. A write that fails leaves the old file as it was.
    static void Save(const std::string& suggestion, std::string bytes, Callback done = {});

    // The same without writing anything. The suggested file is the asker's own: whether that exists is asked
    // on the desktop only.
    static void ChoosePlace(const std::string& suggestion, Callback done);

    static bool IsOpen();

    // For scripts and tests: when set, it answers in place of the user, with a path or with none to cancel.
    inline static std::function<std::optional<std::string>(const std::string& suggestion)> user;

    // The program that shows the desktop's dialog.
    inline static std::string program = "zenity";

    // Dormant: nothing in the game calls these.
    //
    // `pattern` tells which files to offer, such as "*.mp3".
    static void Open(const std::string& pattern, Callback done);
};
