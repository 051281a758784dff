/*
 * Keeps the sprites made for one level, together with the rules they refer to, until InitForLevel
 * drops both.
 */
#include "level/LevelDobjCache.h"

#include <deque>

#include "core/Utils.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/LibraryClip.h"

namespace {

// A deque, because adding at its end leaves references to earlier elements valid; a vector would
// move them when it grows.
std::deque<PreparingModifier> rules;  // frames point to theirs

}  // namespace

void LevelDobjCache::InitForLevel() {
    // Sprites go before the rules that they refer to.
    list.clear();
    rules.clear();
}

DisplayObj* LevelDobjCache::Add(std::string_view clipName, const PreparingModifier& rule, double scale,
                                const DisplayObj::FrameCallback& callback) {
    // An unset findClip counts as a drawing that wasn't found.
    const auto clip = GraphicObjects::findClip ? GraphicObjects::findClip(clipName) : std::nullopt;
    if (!clip) {
        Utils::traceerror("LevelDobjCache - can't find obj: ", clipName);
        return nullptr;
    }
    return list.emplace_back(std::make_unique<DisplayObj>(*clip, scale, rules.emplace_back(rule), callback))
        .get();
}
