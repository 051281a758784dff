// A sprite: the frames of one drawing, or the 256 characters of a bitmap font.
//
// Draws take the frame's number first and then go on as DisplayObjFrame describes. A frame that doesn't exist
// draws nothing and measures 0.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "render/TexturePackage/DisplayObjFrame.h"
#include "render/TexturePackage/LibraryClip.h"

class BitmapFont;

class DisplayObj {
public:
    // From and to an `object` element of the sprite layout.
    void Load(const XmlElement& element);
    std::string Save() const;

    // Art build: takes all frames that the rule wants of a drawing, or cuts a font's characters out of their
    // sheet.
    void CreateBitmapsFromClip(const LibraryClip& clip, const PreparingModifier& rule);
    void CreateBitmapFont(const BitmapFont& font, const PreparingModifier& rule);

    // None when there is no such frame.
    DisplayObjFrame* GetFrame(int frame);
    int GetNumFrames() const { return int(frames.size()); }
    bool DoesFrameExist(int frame) const { return frame >= 0 && frame < GetNumFrames(); }
    int GetRandomFrame() const;

    // The first frame with that label, else 0; the first label of that frame, else an empty one.
    int GetFrameIndexLabel(std::string_view label) const;
    bool DoesFrameIndexLabelExist(std::string_view label) const;
    std::string GetLabelAtThisFrame(int frame) const;

    // In texels of the page.
    int GetWidth(int frame) const;
    int GetHeight(int frame) const;
    double GetXOffset(int frame) const;
    double GetXOffsetXF(int frame) const;  // of the mirrored picture
    double GetYOffset(int frame) const;
    gpuTex* GetTexture(int frame) const;

    void RenderAt(int frame, double x, double y);
    void RenderAtXFlip(int frame, double x, double y);
    void RenderAtRot(int frame, double x, double y, double angle = 0, const ColorTransform* tint = nullptr);
    void RenderAtRot_Xflip(int frame, double x, double y, double angle = 0,
                           const ColorTransform* tint = nullptr);
    void RenderAtRotScaled(int frame, double x, double y, double scale = 1, double angle = 0,
                           const ColorTransform* tint = nullptr);
    void RenderAtRotScaled_Xflip(int frame, double x, double y, double scale = 1, double angle = 0,
                                 const ColorTransform* tint = nullptr);
    void RenderAtRotScaled_Offset(int frame, double x, double y, double dx, double dy, double scale = 1,
                                  double angle = 0, const ColorTransform* tint = nullptr);
    void AppendToVertexBufferRotScaled(int frame, double x, double y, double scale = 1, double angle = 0,
                                       const ColorTransform* tint = nullptr);
    void RenderAtMatrix3D(int frame, const Matrix3D& matrix, const ColorTransform* tint = nullptr);
    void RenderFunctionAtMatrix3D(int frame, const Matrix3D& matrix, const DisplayObjFrame::PartDrawer& draw);

    std::vector<DisplayObjFrame> frames;
    std::vector<DisplayObjLabel> labels;
    std::string name = "null";  // of the drawing; a font has none
    std::string origName;       // under which GraphicObjects finds the sprite
};
