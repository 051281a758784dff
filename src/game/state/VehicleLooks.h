// How vehicles look: their paints, which picture shows them from which side, and the points that are marked
// on their pictures. A part of GameVars.
#pragma once
#include <array>
#include <string_view>
#include <vector>

#include "core/ExternalOffsetData.h"
#include "core/Point.h"

class VehicleLooks {
public:
    // The paints, from the road data: red, green and blue from 0 to 255. Only the first is unlocked at first.
    static void InitColors() { LoadColorsFromXML(); }
    static int GetNumColors() { return int(cols.size()); }
    static const std::array<int, 3>& GetColorRGBArrayByIndex(int index) { return cols.at(size_t(index)); }
    static void UnlockColorByIndex(int index) { colLocks.at(size_t(index)) = false; }
    static int GetNumPickupsRequiredForColorUnlock() { return numPickupsForColorUnlock; }

    // The marked points of all exported bitmaps of that clip and frame.
    static void InitExternalObjects();
    static std::vector<Point> GetExternalOffsetsByName(std::string_view clipName, int frame);

    inline static std::vector<std::array<int, 3>> cols;
    inline static std::vector<bool> colLocks;
    inline static int numColorsUnlocked = 1, numColorPickups = 0;  // saved
    static constexpr int numPickupsForColorUnlock = 10, totalColors = 9;

    inline static std::vector<ExternalOffsetData> externalOffsetData;

    // By the step of the view, the middle entry straight from behind: which picture, and whether it is
    // mirrored. Bikes have a group of nine leans for each view; traffic has one frame.
    static constexpr std::array angleframes{7, 6, 5, 4, 3, 2, 1, 0, 1, 2, 3, 4, 5, 6, 7};
    static constexpr std::array anglexflips{0, 0, 0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 1, 1};
    static constexpr std::array camoffsetMidFrames{19, 28, 37, 46, 55, 64, 73, 82};  // upright, of each group
    static constexpr std::array caskell_ai_angleframes{8, 7, 6, 5, 4, 3, 2, 1, 0, 1, 2, 3, 4, 5, 6, 7, 8};
    static constexpr std::array caskell_ai_anglexflips{0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 1, 1, 1};

protected:
    static void InitCaskellOnce();  // no paint is earned yet

private:
    static void LoadColorsFromXML();

public:
    // Dormant: nothing in the game calls these.
    static int GetNumColorsUnlocked();
    static bool GetColorLockByIndex(int index) { return colLocks.at(size_t(index)); }
    inline static int numLevelColorPickups = 0;  // that the player took on the road; they give nothing
};
