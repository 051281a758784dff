/*
 * Keeps a file open with a lock on it, from constructor to destructor; closing it gives the lock
 * up.
 */
#include "platform/FileLock.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <filesystem>

FileLock::FileLock(const std::string& path) {
    std::error_code seenByOpen;
    std::filesystem::create_directories(std::filesystem::path(path).parent_path(), seenByOpen);
    // A started program that inherited the file would keep the lock alive.
    file = open(path.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
    heldByAnother = file >= 0 && flock(file, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK;
}

FileLock::~FileLock() {
    if (file >= 0) close(file);
}

bool FileLock::IsInPlace() const {
    struct stat status;
    // A removed file stays open here, but with no links.
    return file >= 0 && fstat(file, &status) == 0 && status.st_nlink > 0;
}
