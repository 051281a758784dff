// Plays the real game by a script, without a screen or a sound card:
//
//     pilot SCRIPT
//
// One command a line; `#` starts a comment. The commands, and the names that `print`, `expect` and `until`
// know, stand in the tables at the ends of the files in subjects/. Ends with 0, or with 1 and the line that
// failed.
#include <cstdio>
#include <exception>
#include <filesystem>
#include <fstream>
#include <string>
#include <vector>

#include "core/FreeRandom.h"
#include "programs/pilot/Script.h"
#include "programs/pilot/Session.h"

namespace {

std::vector<Words> ReadScript(std::istream& file) {
    std::vector<Words> lines;
    for (std::string line; std::getline(file, line);) lines.push_back(SplitLine(line));
    return lines;
}

}  // namespace

int main(int argc, char** argv) {
    if (argc != 2) return std::fprintf(stderr, "usage: pilot SCRIPT\n"), 1;
    std::ifstream file(argv[1]);
    if (!file) return std::fprintf(stderr, "can't read %s\n", argv[1]), 1;
    const std::vector<Words> lines = ReadScript(file);
    Session::scriptFolder = std::filesystem::path(argv[1]).parent_path().string();

    FreeRandom::SetSeed(1);  // the same run each time, unless the script asks for another
    int status = 0;
    for (size_t i = 0; i < lines.size() && status == 0; ++i) {
        try {
            Session::pictureWanted = ShotFollows(std::span(lines).subspan(i));
            RunCommand(lines[i]);
        } catch (const std::exception& problem) {
            std::fprintf(stderr, "%s:%zu: %s\n", argv[1], i + 1, problem.what());
            status = 1;
        }
    }
    Session::End();
    return status;
}
