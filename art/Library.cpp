#include "art/Library.h"

#include <algorithm>

#include "art/font/GlyphSheet.h"

const std::vector<Clip>& Library::AllClips() {
    static const std::vector<Clip> all = [] {
        std::vector<Clip> clips;
        for (const auto& folder :
             {BikeClips(), PlaceClips(), EffectClips(), HudClips(), MenuClips(), GlyphSheet::Clips()})
            clips.insert(clips.end(), folder.begin(), folder.end());
        return clips;
    }();
    return all;
}

const Clip* Library::FindClip(std::string_view name) {
    const auto found = std::ranges::find(AllClips(), name, &Clip::name);
    return found == AllClips().end() ? nullptr : &*found;
}
