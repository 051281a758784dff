// A sprite: the frames of one drawing, or the 256 characters of a bitmap font.
//
// Draws take the frame's number first and then go on as DisplayObjFrame describes. A frame that doesn't exist
// draws nothing and measures 0.
#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "render/TexturePackage/DisplayObjFrame.h"
#include "render/TexturePackage/LibraryClip.h"

class BitmapFont;

class DisplayObj {
public:
    // Called before each frame of a drawing is taken.
    using FrameCallback = std::function<void(const LibraryClip& clip, int frame)>;

    DisplayObj() = default;
    // The sprite of a drawing. The rule must outlive it.
    DisplayObj(const LibraryClip& clip, double scale, const PreparingModifier& rule,
               const FrameCallback& callback = {}, std::string instanceName = "");

    // From and to an `object` element of the sprite layout.
    void Load(const XmlElement& element);
    std::string Save() const;

    // Art build: takes all frames that the rule wants of a drawing, or cuts a font's characters out of their
    // sheet, and hands them to the texture pages.
    void CreateBitmapsFromClip(const LibraryClip& clip, const PreparingModifier& rule,
                               const FrameCallback& callback = {}, double scale = 1);
    void CreateBitmapFont(const BitmapFont& font, const PreparingModifier& rule);
    // A frame without a picture for each of the drawing's.
    void CreateBitmapsFromClip_Dummy(const LibraryClip& clip, const PreparingModifier& rule,
                                     const FrameCallback& callback = {});

    // None when there is no such frame.
    DisplayObjFrame* GetFrame(int frame);
    int GetNumFrames() const { return int(frames.size()); }
    bool DoesFrameExist(int frame) const { return frame >= 0 && frame < GetNumFrames(); }
    int GetRandomFrame() const;

    // The first frame with that label, else 0.
    int GetFrameIndexLabel(std::string_view label) const;
    bool DoesFrameIndexLabelExist(std::string_view label) const;

    // In texels of the page.
    int GetWidth(int frame) const;
    int GetHeight(int frame) const;
    gpuTex* GetTexture(int frame) const;
    std::shared_ptr<Image> GetBitmapData(int frame);

    void RenderAt(int frame, double x, double y);
    void RenderAtRotScaled(int frame, double x, double y, double scale = 1, double angle = 0,
                           const ColorTransform* tint = nullptr);
    void RenderAtMatrix3D(int frame, const Matrix3D& matrix, const ColorTransform* tint = nullptr);
    void RenderFunctionAtMatrix3D(int frame, const Matrix3D& matrix, const DisplayObjFrame::PartDrawer& draw);
    void RenderAtRotScaledQuality(int frame, double x, double y, double scale = 1, double angle = 0,
                                  const ColorTransform* tint = nullptr);
    void RenderAtRotScaled_Graphics(int frame, Canvas& canvas, double x, double y, double scale = 1);

    std::vector<DisplayObjFrame> frames;
    std::vector<DisplayObjLabel> labels;
    std::string name = "null";  // of the drawing; a font has none
    std::string origName;       // under which GraphicObjects finds the sprite

    // Only in the art build, and the drawing only until the sprite is prepared.
    std::optional<LibraryClip> origClip;
    const PreparingModifier* modifier = nullptr;

    // Dormant: nothing in the game calls these.
    //
    // As CreateBitmapsFromClip_Dummy, and the frames get their offsets.
    void CreateBlankBitmapsFromClip(const LibraryClip& clip, const FrameCallback& callback = {});
    // Rasterises one frame again, at scale 1, while the sprite has its drawing.
    void CreateSingleBitmapdataFrame(int index, const FrameCallback& callback = {});
    // Lets go of all bitmaps and of the drawing.
    void DisposeOf();

    int GetMaxFrames() const { return GetNumFrames(); }

    // A current frame, for whoever wants to keep one here; it is held among those that exist.
    void SetFrame(int frame);
    int currentFrame = 0;

    // The first label of that frame, else an empty one.
    std::string GetLabelAtThisFrame(int frame) const;

    // In texels of the page.
    double GetXOffset(int frame) const;
    double GetXOffsetXF(int frame) const;  // of the mirrored picture
    double GetYOffset(int frame) const;
    Rectangle GetSourceRect(int frame) const;

    void RenderAtXFlip(int frame, double x, double y);
    void RenderAtRot(int frame, double x, double y, double angle = 0, const ColorTransform* tint = nullptr);
    void RenderAtRot_Xflip(int frame, double x, double y, double angle = 0,
                           const ColorTransform* tint = nullptr);
    void RenderAtRotScaled_Xflip(int frame, double x, double y, double scale = 1, double angle = 0,
                                 const ColorTransform* tint = nullptr);
    void RenderAtRotScaled_Offset(int frame, double x, double y, double dx, double dy, double scale = 1,
                                  double angle = 0, const ColorTransform* tint = nullptr);
    void AppendToVertexBufferRotScaled(int frame, double x, double y, double scale = 1, double angle = 0,
                                       const ColorTransform* tint = nullptr);
    void RenderAtMatrix3D_Vector(int frame, const Matrix3D& matrix, const ColorTransform* tint = nullptr);

    void RenderAtRotScaledAdditive(int frame, Image& target, double x, double y, double scale = 1,
                                   double angle = 0);
    void RenderAtRotScaledLayer(int frame, Image& target, double x, double y, double scale = 1,
                                double angle = 0);
    void RenderAtRotScaledOverlay(int frame, Image& target, double x, double y, double scale = 1,
                                  double angle = 0);
    void RenderAtRotScaledWithOffset(int frame, Image& target, double x, double y, double scale = 1,
                                     double angle = 0, const ColorTransform* tint = nullptr, double px = 0,
                                     double py = 0);
    bool HitTestRotScaled(int frame, const Image& target, double x, double y);

    // Draws the drawing itself, its origin at x, y, while the sprite has it.
    void RenderAtRotScaled_Vector(int frame, Image& target, double x, double y, double scale = 1,
                                  double angle = 0, const ColorTransform* tint = nullptr,
                                  bool mirror = false) const;
};
