/*
 * Keeps each picture in a file named by its key and rasterises only when no file of the right size
 * is there. SetFolder comes first: while the folder is empty, Rasterise goes straight to the
 * drawing and KeepOnly does nothing.
 */
#include "render/TexturePackage/RasterCache.h"

#include <filesystem>

#include "core/Matrix.h"
#include "platform/Canvas.h"
#include "render/TexturePackage/Fingerprint.h"

namespace fs = std::filesystem;

namespace {

fs::path folder;

std::string FileName(uint64_t key) {
    char name[24];
    // 16 digits with leading zeros: key 255 gives 00000000000000ff.png, 20 characters and the
    // closing zero, which fit into 24.
    std::snprintf(name, sizeof name, "%016llx.png", static_cast<unsigned long long>(key));
    return name;
}

}  // namespace

void RasterCache::SetFolder(const std::string& path) {
    folder = path;
    if (!path.empty()) fs::create_directories(folder);
}

uint64_t RasterCache::Key(const Canvas& drawing, int width, int height, const Matrix& place) {
    return Fingerprint().Add(drawing.Fingerprint()).Add(width).Add(height).Add(place).value;
}

Bitmap RasterCache::Rasterise(uint64_t key, const Canvas& drawing, int width, int height,
                              const Matrix& place) {
    if (folder.empty()) return drawing.Rasterise(width, height, place);
    const fs::path file = folder / FileName(key);
    if (fs::exists(file)) {
        Bitmap kept = Bitmap::LoadPng(file.string());
        // A file of another size counts as missing: it is made again and replaced.
        if (kept.width == width && kept.height == height) return kept;
    }
    Bitmap fresh = drawing.Rasterise(width, height, place);
    const std::string unfinished = file.string() + ".new";  // a build that is stopped leaves no half pictures
    if (fresh.SavePng(unfinished)) fs::rename(unfinished, file);
    return fresh;
}

void RasterCache::KeepOnly(const std::set<uint64_t>& keys) {
    if (folder.empty()) return;
    std::set<std::string> names;
    for (uint64_t key : keys) names.insert(FileName(key));
    // Collected first, so that nothing is removed while the iterator walks the folder. Unfinished
    // ".new" files match no name and go too.
    std::vector<fs::path> old;
    for (const fs::directory_entry& file : fs::directory_iterator(folder))
        if (!names.contains(file.path().filename().string())) old.push_back(file.path());
    for (const fs::path& file : old) fs::remove(file);
}
