// Tells the player what has gone wrong with the machine, in a box over everything that stays until it is
// closed. One is shown at a time.
#pragma once
#include <string>

struct FileChoice;

struct Notice {
    std::string problem;
    std::string path = {};  // of the file or folder that it is about
    std::string advice = {};
    bool waitsForPage = false;  // so as not to disturb a race
};

class Notices {
public:
    static void Show(Notice notice);

    // For FileDialog::Save, where nothing else says that a file couldn't be written.
    static void ShowFailure(const FileChoice& choice);
};
