// The folder in which the art build leaves its work: pages as pictures to look at and as containers for the
// game, the sprite layout and other texts, a list of the pages, and the source file that puts all of it into
// the game. What hasn't changed since the last time is left alone.
#pragma once
#include <cstdint>
#include <string>
#include <utility>
#include <vector>

class BakedFolder {
public:
    explicit BakedFolder(const std::string& path);

    // Writes all texture pages and the list of them. Returns how many had changed.
    int SavePages();

    // Writes a text that the game needs.
    void SaveText(const std::string& name, const std::string& text);

    // Writes the source file. Call last.
    void SaveIncludeFile();

    // The files that could not be written, a line each.
    std::vector<std::string> problems;

private:
    void SaveBatchFile(const std::vector<std::string>& lines);
    void Write(const std::string& name, const std::string& text);
    std::string ReadOld(const std::string& name) const;

    std::string folder;
    std::vector<std::pair<std::string, uint64_t>> files;  // for the game: name and fingerprint
};
