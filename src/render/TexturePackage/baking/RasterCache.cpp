#include "render/TexturePackage/baking/RasterCache.h"

#include <atomic>
#include <filesystem>
#include <mutex>
#include <set>

#include "core/Fingerprint.h"
#include "core/Matrix.h"
#include "platform/Canvas.h"

namespace fs = std::filesystem;

namespace {

// Raise it when one drawing gives other texels than before: all pictures kept so far are then forgotten.
constexpr int recipe = 1;

fs::path folder;
std::set<std::string> filesInUse;  // names of files
std::mutex mutex;                  // for them

std::string FileName(uint64_t key) {
    char name[24];
    std::snprintf(name, sizeof name, "%016llx.png", static_cast<unsigned long long>(key));
    return name;
}

}  // namespace

void RasterCache::SetFolder(const std::string& path) {
    folder = path;
    if (!path.empty()) fs::create_directories(folder);
}

uint64_t RasterCache::Key(uint64_t drawing, int width, int height, const Matrix& place) {
    const Fingerprint key = Fingerprint().Add(recipe).Add(drawing).Add(width).Add(height).Add(place);
    const std::lock_guard lock(mutex);
    filesInUse.insert(FileName(key.value));
    return key.value;
}

Bitmap RasterCache::Rasterise(uint64_t key, const std::function<Canvas()>& draw, int width, int height,
                              const Matrix& place) {
    if (folder.empty()) return draw().Rasterise(width, height, place);
    const fs::path file = folder / FileName(key);
    if (fs::exists(file)) {
        Bitmap kept = Bitmap::LoadPng(file.string());
        if (kept.width == width && kept.height == height) return kept;
    }
    Bitmap fresh = draw().Rasterise(width, height, place);
    // A build that is stopped leaves no half pictures. Two frames that look the same may be here at once.
    static std::atomic<int> count = 0;
    const std::string unfinished = file.string() + ".new" + std::to_string(++count);
    if (fresh.SavePng(unfinished)) fs::rename(unfinished, file);
    return fresh;
}

void RasterCache::ForgetOldPictures() {
    if (folder.empty()) return;
    std::vector<fs::path> old;
    for (const fs::directory_entry& file : fs::directory_iterator(folder))
        if (!filesInUse.contains(file.path().filename().string())) old.push_back(file.path());
    for (const fs::path& file : old) fs::remove(file);
}
