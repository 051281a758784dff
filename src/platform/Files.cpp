/*
 * Reads files whole and replaces them whole. Write puts the new text into a file beside the old
 * one, flushes it and renames it over the old, so that the name leads to either the old text or
 * the new, not to a part. Failures come back as false, as nothing or not at all; std::filesystem
 * gets an error_code so that it doesn't throw them.
 */
#include "platform/Files.h"

#include <fcntl.h>
#include <pwd.h>
#include <sys/stat.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>
#include <fstream>

#include "platform/Environment.h"

namespace fs = std::filesystem;

namespace {

// Empty until SetHomeFolder is called; from then on it goes before the environment.
std::string homeFolder;

fs::path UserFolder() {
    if (const std::string home = GetVariable("HOME"); !home.empty()) return home;
    const passwd* user = getpwuid(getuid());
    return user ? user->pw_dir : ".";
}

// The file to which symbolic links lead, whether it is there or not.
fs::path FollowLinks(fs::path path) {
    constexpr int longestChain = 40;  // the system's own limit
    std::error_code error;
    // A relative link counts from the folder it lies in: /a/save leading to ../b/save gives
    // /a/../b/save. An absolute one replaces the whole path. The limit ends a circle of links.
    for (int i = 0; i < longestChain && fs::is_symlink(path, error); ++i)
        path = path.parent_path() / fs::read_symlink(path, error);
    return path;
}

// So that a private file is replaced by a private one. Some disks know no permissions.
void TakePermissionsOf(const fs::path& old, int file) {
    struct stat status;
    // Without an old file, the new one keeps the permissions that open gave it. The mask cuts off
    // the file's type.
    if (stat(old.c_str(), &status) == 0) fchmod(file, status.st_mode & 07777);
}

// A write beyond a limit on the size of files would end the game; so it fails, as on a full disk.
[[maybe_unused]] const auto limitIsNoSignal = std::signal(SIGXFSZ, SIG_IGN);

bool WriteAndFlush(int file, std::string_view text) {
    while (!text.empty()) {
        // The system may take only a part of the text; the loop goes on with the rest.
        const ssize_t written = write(file, text.data(), text.size());
        if (written <= 0) return false;
        text.remove_prefix(size_t(written));
    }
    // The text has to be on the disk before the rename, or a power cut could leave the new name
    // with no text.
    return fsync(file) == 0;
}

// A new name in a folder is only safe once the folder itself has reached the disk.
void FlushFolder(const fs::path& folder) {
    const int file = open(folder.c_str(), O_RDONLY | O_DIRECTORY);
    if (file < 0) return;
    fsync(file);
    close(file);
}

}  // namespace

std::string Files::HomeFolder() {
    if (!homeFolder.empty()) return homeFolder;
    const fs::path data = GetVariable("XDG_DATA_HOME");
    // An unset variable gives an empty path, which isn't absolute either.
    const fs::path base = data.is_absolute() ? data : UserFolder() / ".local/share";
    return base / "ridgeburn";
}

std::string Files::ReadTilde(const std::string& typed) {
    // "~/saves" keeps its slash behind the folder; "~other" stays as typed.
    return typed == "~" || typed.starts_with("~/") ? UserFolder().string() + typed.substr(1) : typed;
}

void Files::SetHomeFolder(const std::string& folder) {
    homeFolder = folder;
}

std::string Files::ProgramFolder() {
    std::error_code unknown;
    return fs::read_symlink("/proc/self/exe", unknown).parent_path() / "";
}

std::optional<std::string> Files::Read(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) return {};
    std::string text;
    // The last read mostly fails for want of bytes, but gcount still tells what came: 20000 bytes
    // arrive as 16384 and 3616.
    char block[1 << 14];
    while (file.read(block, sizeof block) || file.gcount() > 0) text.append(block, size_t(file.gcount()));
    if (file.bad()) return {};
    return text;
}

bool Files::Write(const std::string& path, std::string_view text) {
    std::error_code error;
    // Made absolute, since a bare file name has no parent folder.
    const fs::path target = FollowLinks(path), folder = fs::absolute(target, error).parent_path();
    fs::create_directories(folder, error);

    // In the same folder, because a rename can't cross from one disk to another.
    const std::string beside = target.string() + ".new";
    const int file = open(beside.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
    if (file < 0) return false;
    TakePermissionsOf(target, file);
    const bool written = WriteAndFlush(file, text);
    // Closed even after a failed write, and asked for its result, since some disks report a
    // failure only then.
    const bool closed = close(file) == 0;
    if (written && closed) fs::rename(beside, target, error);
    // A rename that works clears the error, so one left by create_directories doesn't count.
    if (!written || !closed || error) {
        fs::remove(beside, error);
        return false;
    }
    FlushFolder(folder);
    return true;
}

bool Files::HasFolder(const std::string& path) {
    std::error_code error;
    return fs::exists(fs::absolute(path, error).parent_path(), error);
}

bool Files::Exists(const std::string& path) {
    std::error_code error;
    return fs::exists(path, error);
}

void Files::Remove(const std::string& path) {
    std::error_code error;
    fs::remove(path, error);
}

std::string Files::GetUnusedName(const std::string& path) {
    std::string name = path;
    std::error_code error;
    // Tries "log", "log2", "log3" and so on. An error counts as unused and ends the search.
    for (int number = 2; fs::exists(name, error); ++number) name = path + std::to_string(number);
    return name;
}

void Files::SetAside(const std::string& path) {
    std::error_code error;
    // The file itself is renamed, not the link that leads to it.
    const std::string target = FollowLinks(path);
    fs::rename(target, GetUnusedName(target + ".damaged"), error);
}
