// What each game finds built in, beside the drawings that it was baked from.
#include <gtest/gtest.h>

#include "art/Library.h"
#include "core/Config.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

// Returns how many there are.
int ExpectLabelsOfTheDrawings() {
    int count = 0;
    for (const Clip& clip : Library::AllClips()) {
        const DisplayObj* sprite = GraphicObjects::GetDisplayObjByName(clip.name);
        if (!sprite) continue;
        EXPECT_EQ(sprite->GetNumFrames(), clip.frames) << clip.name;
        EXPECT_EQ(sprite->labels.size(), clip.labels.size()) << clip.name;
        for (const FrameLabel& label : clip.labels)
            EXPECT_EQ(sprite->GetFrameIndexLabel(label.name), label.frame) << clip.name << ": " << label.name;
        count += int(clip.labels.size());
    }
    return count;
}

}  // namespace

// One that no page, level or line of code names yet is there too, ready to be shown.
TEST(BakedArt, OfTheRoadGameHasAllDrawingsAndNothingOfTheSideView) {
    GraphicObjects::Load();
    EXPECT_GT(ExpectLabelsOfTheDrawings(), 0);
    for (const Clip& clip : Library::AllClips()) {
        const bool isSprite = clip.name != "icon" && clip.name != "titalium_bold_64_clip";
        EXPECT_EQ(GraphicObjects::GetDisplayObjByName(clip.name) != nullptr, isSprite) << clip.name;
    }
    for (const auto& sprite : GraphicObjects::displayObjs)
        EXPECT_TRUE(Library::FindClip(sprite->origName) || Library::FindClip(sprite->origName + "_clip"))
            << sprite->origName;
}

TEST(BakedArt, OfTheSideViewHasAllItsOwnDrawingsAndNoneOfTheRoad) {
    Config::UseSideView();
    Library::UseSideView();
    GraphicObjects::Load();
    ExpectLabelsOfTheDrawings();
    for (const Clip& clip : Library::AllClips()) {
        const ClipTable::Use use = Library::FindTableOf(clip.name)->use;
        if (use == ClipTable::Use::Both) continue;
        EXPECT_EQ(GraphicObjects::GetDisplayObjByName(clip.name) != nullptr, use == ClipTable::Use::Side)
            << clip.name;
    }
    EXPECT_TRUE(GraphicObjects::GetDisplayObjByName("Menu_Buttons"));
}
