// One picture of a sprite: a rectangle on a texture page and where it lies about the registration point, the
// point at which the sprite is placed, turned, scaled and mirrored.
//
// Draws go to the renderer, between its StartRender and EndRender, with the program and blend mode in force.
// Angles are in radians and turn clockwise. A tint counts only by its multipliers. A frame without a picture
// draws nothing.
#pragma once
#include <array>
#include <cmath>
#include <functional>
#include <limits>
#include <memory>
#include <optional>
#include <string>

#include "core/ColorTransform.h"
#include "core/Matrix.h"
#include "core/Matrix3D.h"
#include "core/Rectangle.h"
#include "render/TexturePackage/baking/FramePicture.h"

class Canvas;
class Image;
struct LibraryClip;
struct PreparingModifier;
class XmlElement;
class gpuTex;

class DisplayObjFrame {
public:
    // From and to a `frame` element of the sprite layout file. The pages must be there before.
    void Load(const XmlElement& element);
    std::string Save() const;

    // Builds the quad from sourceRect and the texture coordinates. Call when either has changed.
    void MakeVertexBuffer();

    void RenderAt(double x, double y);
    void RenderAtXFlip(double x, double y);
    void RenderAtRotScaled(double x, double y, double scale = 1, double angle = 0,
                           const ColorTransform* tint = nullptr);
    void RenderAtRotScaledQuality(double x, double y, double scale = 1, double angle = 0,
                                  const ColorTransform* tint = nullptr);
    void RenderAtRotScaled_Xflip(double x, double y, double scale = 1, double angle = 0,
                                 const ColorTransform* tint = nullptr);

    // Adds the quad to the list that gpu::StartCreateDobjVertexBuffer has begun, placed as RenderAtRotScaled
    // does. A list holds frames of one page.
    void AppendToVertexBufferRotScaled(double x, double y, double scale = 1, double angle = 0,
                                       const ColorTransform* tint = nullptr);
    void AppendToVertexBufferRotScaled_Xflip(double x, double y, double scale = 1, double angle = 0,
                                             const ColorTransform* tint = nullptr);

    // Draws in design units, whatever the scale of the picture on its page.
    void RenderAtMatrix3D(const Matrix3D& matrix, const ColorTransform* tint = nullptr);

    // Lets the caller draw a part of the frame: hands over the matrix with the picture's corner as its
    // origin.
    using PartDrawer = std::function<void(const Matrix3D& matrix, DisplayObjFrame& frame)>;
    void RenderFunctionAtMatrix3D(const Matrix3D& matrix, const PartDrawer& draw);

    // The picture, as large as sourceRect. A frame on a page has one only for developers and in the viewer
    // of walkthroughs, read back from there.
    std::shared_ptr<Image> GetBitmapData();

    // Upright and unsmoothed, into a vector drawing. Nothing without such a picture.
    void RenderAtRotScaled_Graphics(Canvas& canvas, double x, double y, double scale = 1);

    static constexpr double unset = std::numeric_limits<double>::quiet_NaN();

    // For those who draw the picture by themselves: whether there is one, and the left edge of the mirrored
    // one as seen from the registration point.
    bool HasPicture() const;
    double GetXOffsetXF() const { return std::isnan(xoffsetxf) ? xoffset : xoffsetxf; }

    // The top left corner as seen from the registration point, in texels; in xoffsetxf that of the mirrored
    // picture, which not every frame has.
    double xoffset = unset, xoffsetxf = unset, yoffset = unset;
    Rectangle sourceRect{0, 0, 1, 1};                       // on the page, in texels
    double u0 = unset, v0 = unset, u1 = unset, v1 = unset;  // the same as shares of the page

    // Texels for one unit of the drawing, and the scale that brings a sprite to its design size.
    double modifierScale = 1, modifierOneOverScale = 1;

    int gpuTexPageIndex = 0;
    gpuTex* gpuTexture = nullptr;

    std::array<double, 12> vertices{};        // x, y and 1 for each corner
    std::array<double, 20> vertices_extra{};  // u, v and three ones
    static constexpr std::array<unsigned, 6> indices{0, 1, 2, 1, 3, 2};

private:
    void DrawOnCanvas(Canvas& canvas, const Matrix& matrix, const ColorTransform* tint);
    Matrix PlaceFlat(double x, double y, double scale, double angle) const;
    void Draw(const Matrix3D& matrix, const ColorTransform* tint);
    Matrix3D PlaceRotScaled(double x, double y, double scale, double angle) const;
    Matrix3D PlaceRotScaled_Xflip(double x, double y, double scale, double angle) const;

    std::shared_ptr<Image> bitmapData;
    std::shared_ptr<Image> tintedBitmap;  // of the last tinted draw into a canvas
    ColorTransform lastTint;

public:
    // What only the art build uses (baking/DisplayObjFrameClip.cpp).
    //
    // Takes one frame of a drawing, with its picture unless the pages are loaded ready made.
    void CreateFromClip(const LibraryClip& clip, int clipFrame, double clipScale,
                        const PreparingModifier& rule);

    const PreparingModifier* modifier = nullptr;
    std::optional<FramePicture> picture;
    bool assignedToTexturePage = false;
    std::string spriteName;
    int clipFrameIndex = 0;
    Point detail{1, 1};  // across and down; see PreparingModifier

    // sourceRect in the page's real texels, of which a frame with more detail has more.
    Rectangle GetTexelRect() const;
    void MoveToTexel(double x, double y);

private:
    void CreateFromClip_Gpu_TexturePage(const LibraryClip& clip, double clipScale);
    void CreateFromClip_Gpu_LoadedTexturePage(const Rectangle& bounds, double clipScale);
    bool TakeArea(const Rectangle& area, const Rectangle& bounds);
    void SpanWholeTexture();

public:
    // Dormant: nothing in the game calls these.
    //
    // A frame on no page, of a picture whose corner is its registration point.
    void CreateStandalone(std::shared_ptr<Image> bitmap);
    void ReUploadBitmap(std::shared_ptr<Image> bitmap);
    // Lets go of the bitmap, if it holds one.
    void Remove();
    // As cheap as a call can be, to time others against.
    static bool InlineTest() { return true; }

    // Art build: as CreateFromClip, at the caller's scale alone and as a bitmap that the frame holds.
    void CreateFromClip_Bitmap(const LibraryClip& clip, int clipFrame, double clipScale,
                               const PreparingModifier& rule);

    void RenderAtRot(double x, double y, double angle = 0, const ColorTransform* tint = nullptr);
    void RenderAtRot_Xflip(double x, double y, double angle = 0, const ColorTransform* tint = nullptr);
    // Turns and scales about the point that lies at -dx, -dy from the registration point.
    void RenderAtRotScaled_Offset(double x, double y, double dx, double dy, double scale = 1,
                                  double angle = 0, const ColorTransform* tint = nullptr);
    // As RenderAtMatrix3D, in texels of the page.
    void RenderAtMatrix3D_Vector(const Matrix3D& matrix, const ColorTransform* tint = nullptr);

    // Into a bitmap, placed as RenderAtRotScaled does. Nothing without a picture of GetBitmapData.
    void RenderAtRotScaledAdditive(Image& target, double x, double y, double scale = 1, double angle = 0);
    void RenderAtRotScaledLayer(Image& target, double x, double y, double scale = 1, double angle = 0);
    void RenderAtRotScaledOverlay(Image& target, double x, double y, double scale = 1, double angle = 0);
    // Scaled about the point that lies at -px, -py from x, y.
    void RenderAtRotScaledWithOffset(Image& target, double x, double y, double scale = 1, double angle = 0,
                                     const ColorTransform* tint = nullptr, double px = 0, double py = 0);
    // Shows the picture from sx, sy on, in a window of the rectangle's size at x, y.
    void RenderAtRotScaled_SourceRect(Image& target, double x, double y, double scale, double angle,
                                      const ColorTransform* tint, Rectangle window, double sx = 0,
                                      double sy = 0);

    // True when the picture, upright at x, y, has an opaque pixel on an opaque one of the target.
    bool HitTestRotScaled(const Image& target, double x, double y);
};
