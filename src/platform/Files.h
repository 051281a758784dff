// The files that the game reads and writes on the player's machine.
#pragma once
#include <optional>
#include <string>
#include <string_view>

class Files {
public:
    // The folder in which a player's progress lies; Write makes it when it isn't there.
    static std::string HomeFolder();
    static void SetHomeFolder(const std::string& folder);  // instead of the system's usual place

    // A path as it was typed: "~/" stands for the user's own folder.
    static std::string ReadTilde(const std::string& typed);

    // The folder of the running program, with a slash at its end.
    static std::string ProgramFolder();

    // Nothing when there is no such file or it can't be read.
    static std::optional<std::string> Read(const std::string& path);

    static bool Exists(const std::string& path);

    // Puts the whole text in place of the old one or, when anything fails, leaves the old one as it was. A
    // symbolic link stays one, and a file keeps its permissions.
    static bool Write(const std::string& path, std::string_view text);

    // Whether the folder is there in which Write would put this file.
    static bool HasFolder(const std::string& path);

    // The path itself, or with the lowest number from 2 on behind it that no file has.
    static std::string GetUnusedName(const std::string& path);

    // Keeps a damaged file under another name beside, so that the next Write doesn't destroy it. It stays in
    // place where the folder can't be written.
    static void SetAside(const std::string& path);

    // Dormant: nothing in the game calls these.
    static void Remove(const std::string& path);
};
