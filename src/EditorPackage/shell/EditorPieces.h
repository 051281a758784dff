// The definitions that are picked for placing, and the guides by which a piece snaps to the corners of
// others.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "core/Point.h"

class EdObj;
class PhysObj;

// A horizontal (type 0) or vertical stretch in the world.
struct PhysEd_GuideLine {
    PhysEd_GuideLine(double from, double to, double at, int guideType, bool isLevel);

    double x0, x1, y0, y1;
    int type;
    bool level;  // it runs through the very point that it was found for
};

class EditorPieces {
public:
    struct Piece {
        const PhysObj* GetDefinition() const;  // none when the library has no such place

        int id = 0;  // the definition's place in the library
        double rot = 0, xoff = 0, yoff = 0, origx = 0, origy = 0, scale = 1;
        std::string initParams;
    };

    static void ClearCurrentPieces() { currentPieceList.clear(); }
    static void AddCurrentPiece(int id, double rot, double xoff, double yoff, double origx = 0,
                                double origy = 0, const std::string& initParams = "");

    // Fills guideLines: through each corner of other objects' shapes that is within the range of a corner of
    // this object and nearly in line with it. Without an object the place stands for its corners.
    static void Editor_GetNearbyGuidelines(const EdObj* obj, double x, double y, double range = 50);

    // Where the nearest guides of both kinds cross. None unless one piece is picked and both are there.
    static std::optional<Point> SnapToObjects(double x, double y);

    inline static std::vector<Piece> currentPieceList;
    inline static std::vector<PhysEd_GuideLine> guideLines;
};
