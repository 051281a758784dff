// The texture pages of the whole game. A page's place in the list is the number by which frames, textures and
// the sprite layout know it.
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "render/TexturePackage/TexturePage.h"

class TexturePages {
public:
    static void InitOnce();

    // Takes up all pages that are built into the game.
    static void Create();

    // Reads the sprite layout, which needs the pages.
    static void LoadGraphicObjectsForPreparing();

    // None when there is no such page.
    static gpuTex* GetTexture(int pageIndex) {
        const bool exists = pageIndex >= 0 && pageIndex < int(pages.size());
        return exists ? pages[size_t(pageIndex)]->gpuTexture.get() : nullptr;
    }

    // Art build: takes a frame that wants a place on a page. It must stay where it is in memory.
    static void AddDobjFrame(DisplayObjFrame& frame);

    // Art build: makes all pages from the frames collected so far.
    static void PackFrames();

    inline static std::vector<std::unique_ptr<TexturePage>> pages;
    inline static std::vector<DisplayObjFrame*> dobjFrames;

    // Art build: the frames that found no place, a line each.
    inline static std::vector<std::string> problems;
};
