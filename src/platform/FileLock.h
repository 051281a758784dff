// Tells other programs that this one uses something, for as long as the object lives. The system lets go when
// the program ends, however it does.
#pragma once
#include <string>

class FileLock {
public:
    // Makes the file and its folder when they aren't there. Never waits.
    explicit FileLock(const std::string& path);
    FileLock(const FileLock&) = delete;
    FileLock& operator=(const FileLock&) = delete;
    ~FileLock();

    // False too where no lock can be had, as on a disk that can't be written.
    bool IsHeldByAnother() const { return heldByAnother; }
    // False once the file has been removed, and when it couldn't be made. Then others don't see the lock.
    bool IsInPlace() const;

private:
    int file = -1;
    bool heldByAnother = false;
};
