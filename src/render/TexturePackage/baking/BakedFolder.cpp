/*
 * Writes the results of the art build and leaves files alone whose content is the same. SavePages
 * compares a line about each page with the list from the last build and saves only pages whose
 * line is new. SavePages and SaveText also note each file with a fingerprint, and SaveIncludeFile
 * turns these notes into the source file, so a file noted after it would not get into the game.
 */
#include "render/TexturePackage/baking/BakedFolder.h"

#include <algorithm>
#include <atomic>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <set>
#include <sstream>

#include "core/Config.h"
#include "core/Fingerprint.h"
#include "core/Parallel.h"
#include "render/TexturePackage/TexturePages.h"

namespace fs = std::filesystem;

namespace {

constexpr const char* batchFile = "TexturePages.txt";
constexpr const char* includeFile = "EmbeddedArt.cpp";

std::string PageName(int index) {
    // TexturePageIncludes asks for pages by this same name, so the two must change together.
    return "TexturePage_" + std::to_string(index);
}

// The page's line in the list: when it stays the same, the page does.
std::string Describe(const TexturePage& page) {
    std::ostringstream line;
    line << PageName(page.index) << ' ' << page.width << 'x' << page.height
         << (page.IsUncompressed() ? " plain " : " compressed ") << std::hex << page.GetFingerprint();
    return line.str();
}

uint64_t FingerprintOf(const std::string& text) {
    Fingerprint fingerprint;
    for (char letter : text) fingerprint.Add(letter);
    return fingerprint.value;
}

}  // namespace

BakedFolder::BakedFolder(const std::string& path) : folder(path + "/") {
    fs::create_directories(folder);
}

std::string BakedFolder::ReadOld(const std::string& name) const {
    std::ifstream file(folder + name, std::ios::binary);
    // A file that can't be opened reads as empty, so a first build simply finds no old lines.
    return {std::istreambuf_iterator<char>(file), {}};
}

void BakedFolder::Write(const std::string& name, const std::string& text) {
    // Asks for the file as well, because a missing one reads like an empty one, and an empty text
    // would never be written.
    if (fs::exists(folder + name) && ReadOld(name) == text) return;
    std::ofstream file(folder + name, std::ios::binary);
    file << text;
    // Closing writes out what is still buffered, so that the check below sees those errors too.
    file.close();
    if (!file) problems.push_back("can't write " + folder + name);
}

int BakedFolder::SavePages() {
    std::istringstream oldLines(ReadOld(batchFile));
    std::set<std::string> old;
    for (std::string line; std::getline(oldLines, line);) old.insert(line);
    fs::remove(folder + batchFile);  // a build that is stopped half way leaves no list, and starts anew

    const auto& pages = TexturePages::pages;
    std::vector<std::string> lines;
    for (const auto& page : pages) lines.push_back(Describe(*page));

    std::atomic<int> changed = 0;
    // Not bool: a vector of bool packs its elements into shared bytes, which threads can't write
    // independently.
    std::vector<char> saved(pages.size(), true);
    ForEachInParallel(int(pages.size()), [&](int i) {
        // The line begins with the page's name, so a picture that moves from page 3 to page 4 is
        // written again. A missing .png alone doesn't bring a page back.
        if (old.contains(lines[size_t(i)]) && fs::exists(folder + PageName(i) + ".ctf")) return;
        saved[size_t(i)] = pages[size_t(i)]->Save(folder + PageName(i));
        ++changed;
    });

    // Done after the parallel part, as the threads can't all append to these vectors, and in page
    // order, so that the source file comes out the same.
    for (size_t i = 0; i < pages.size(); ++i) {
        const std::string name = PageName(int(i));
        if (!saved[i]) problems.push_back("can't write " + folder + name);
        files.emplace_back(name + ".ctf", FingerprintOf(lines[i]));
    }
    // After a failure there is no list, and the next build writes all pages anew.
    if (problems.empty()) SaveBatchFile(lines);
    // Stops at the first number without a .png: with 5 pages now and 8 before, it removes 5, 6 and
    // 7 and ends at 8.
    for (int i = int(pages.size()); fs::remove(folder + PageName(i) + ".png"); ++i)
        fs::remove(folder + PageName(i) + ".ctf");  // left from a time with more pages
    return changed;
}

void BakedFolder::SaveBatchFile(const std::vector<std::string>& lines) {
    std::string batch;
    for (const std::string& line : lines) batch += line + '\n';
    Write(batchFile, batch);
}

void BakedFolder::SaveText(const std::string& name, const std::string& text) {
    Write(name, text);
    files.emplace_back(name, FingerprintOf(text));
}

// The fingerprints stand in the source file, so that the compiler takes up files that have changed.
void BakedFolder::SaveIncludeFile() {
    const std::string table = Config::isRoadGame ? "EmbeddedRoadArt" : "EmbeddedSideArt";
    std::ostringstream assembly, symbols, rows;
    for (size_t i = 0; i < files.size(); ++i) {
        const std::string symbol = table + "_" + std::to_string(i);
        assembly << ".balign 16\n"
                 << symbol << ": .incbin \"" << fs::absolute(folder + files[i].first).string() << "\"\n"
                 << symbol << "_end: .byte 0  /* " << std::hex << files[i].second << std::dec << " */\n";
        // The end symbol stands right behind the file's last byte, so the two addresses give the
        // span its length.
        symbols << "extern \"C\" const unsigned char " << symbol << "[], " << symbol << "_end[];\n";
        rows << "    {\"" << files[i].first << "\", {" << symbol << ", " << symbol << "_end}},\n";
    }
    Write(includeFile, "#include \"platform/EmbeddedFiles.h\"\n\nasm(R\"(\n.pushsection .rodata\n" +
                           assembly.str() + ".popsection\n)\");\n" + symbols.str() +
                           "\nstd::span<const EmbeddedFile> " + table +
                           "() {\n"
                           "    static const EmbeddedFile files[] = {\n" +
                           rows.str() + "    };\n    return files;\n}\n");
}
