// The texture pages of the whole game. A page's place in the list is the number by which frames, textures and
// the sprite layout know it.
#pragma once
#include <map>
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "render/TexturePackage/TexturePage.h"

struct PreparingObject;

class TexturePages {
public:
    static void InitOnce();

    // Makes all pages: takes up those that are built into the game or, without Config::loadTextureFiles,
    // packs the frames collected so far, and with Config::saveTextureFiles writes the result out.
    static void Create();

    // Reads the sprite layout, which needs the pages.
    static void LoadGraphicObjectsForPreparing();

    // None when there is no such page.
    static gpuTex* GetTexture(int pageIndex) {
        const bool exists = pageIndex >= 0 && pageIndex < int(pages.size());
        return exists ? pages[size_t(pageIndex)]->gpuTexture.get() : nullptr;
    }

    // Brings these pages to the GPU now, and takes all others off it until they are drawn with again. Some of
    // them cover much of the pictures: see gpuTex::SetCoversMuch.
    static void KeepOnly(const std::set<const gpuTex*>& wanted, const std::set<const gpuTex*>& coverMuch);

    // For a change of screens: the last one's backgrounds take much memory where they are unpacked.
    static void DropUnpacked();

    inline static std::vector<std::unique_ptr<TexturePage>> pages;

    // From here on only the art build (baking/TexturePagesPacking.cpp).
    //
    // Takes a frame that wants a place on a page. It must stay where it is in memory.
    static void AddDobjFrame(DisplayObjFrame& frame);
    inline static std::vector<DisplayObjFrame*> dobjFrames;

    // Below 0 when the first frame is the larger by that measure, above 0 when the second is.
    static int SortArea(const DisplayObjFrame& a, const DisplayObjFrame& b);
    static int SortWidth(const DisplayObjFrame& a, const DisplayObjFrame& b);
    static int SortHeight(const DisplayObjFrame& a, const DisplayObjFrame& b);

    // Where it all is written, and the texts that go into the game with it, by their file names.
    inline static std::string bakedFolder = "bakedtextures";
    inline static std::map<std::string, std::string> furtherFiles;

    // The frames that found no place and the files that can't be written, a line each; and how many pages had
    // to be written anew.
    inline static std::vector<std::string> problems;
    inline static int changedPages = 0;

private:
    static void PackFrames();
    static void Save();

public:
    // Dormant: nothing in the game calls these.
    //
    // Gives one frame of an entry's sprite a page of its own.
    static void CreateSeparate(const PreparingObject& entry, int frameIndex);
};
