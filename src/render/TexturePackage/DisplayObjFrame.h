// One picture of a sprite: a rectangle on a texture page and where it lies about the registration point, the
// point at which the sprite is placed, turned, scaled and mirrored.
//
// Draws go to the renderer, between its StartRender and EndRender, with the program and blend mode in force.
// Angles are in radians and turn clockwise. A tint counts only by its multipliers. A frame without a picture
// draws nothing.
#pragma once
#include <array>
#include <functional>
#include <limits>
#include <optional>
#include <string>

#include "core/Matrix3D.h"
#include "core/Rectangle.h"
#include "render/TexturePackage/baking/FramePicture.h"

struct ColorTransform;
struct LibraryClip;
struct PreparingModifier;
class XmlElement;
class gpuTex;

class DisplayObjFrame {
public:
    // From and to a `frame` element of the sprite layout file. The pages must be there before.
    void Load(const XmlElement& element);
    std::string Save() const;

    // Takes one frame of a drawing; only the art build does.
    void CreateFromClip(const LibraryClip& clip, int clipFrame, double clipScale,
                        const PreparingModifier& rule);

    // Builds the quad from sourceRect and the texture coordinates. Call when either has changed.
    void MakeVertexBuffer();

    void RenderAt(double x, double y);
    void RenderAtXFlip(double x, double y);
    void RenderAtRot(double x, double y, double angle = 0, const ColorTransform* tint = nullptr);
    void RenderAtRot_Xflip(double x, double y, double angle = 0, const ColorTransform* tint = nullptr);
    void RenderAtRotScaled(double x, double y, double scale = 1, double angle = 0,
                           const ColorTransform* tint = nullptr);
    void RenderAtRotScaled_Xflip(double x, double y, double scale = 1, double angle = 0,
                                 const ColorTransform* tint = nullptr);
    // Turns and scales about the point that lies at -dx, -dy from the registration point.
    void RenderAtRotScaled_Offset(double x, double y, double dx, double dy, double scale = 1,
                                  double angle = 0, const ColorTransform* tint = nullptr);

    // Adds the quad to the list that gpu::StartCreateDobjVertexBuffer has begun, placed as RenderAtRotScaled
    // does. A list holds frames of one page.
    void AppendToVertexBufferRotScaled(double x, double y, double scale = 1, double angle = 0,
                                       const ColorTransform* tint = nullptr);

    // Draws in design units, whatever the scale of the picture on its page.
    void RenderAtMatrix3D(const Matrix3D& matrix, const ColorTransform* tint = nullptr);

    // Lets the caller draw a part of the frame: hands over the matrix with the picture's corner as its
    // origin.
    using PartDrawer = std::function<void(const Matrix3D& matrix, DisplayObjFrame& frame)>;
    void RenderFunctionAtMatrix3D(const Matrix3D& matrix, const PartDrawer& draw);

    static constexpr double unset = std::numeric_limits<double>::quiet_NaN();

    // The top left corner as seen from the registration point, in texels; xoffsetxf is the left edge of the
    // mirrored picture, for those who draw it by themselves.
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

    // Only in the art build.
    const PreparingModifier* modifier = nullptr;
    std::optional<FramePicture> bitmapData;
    bool assignedToTexturePage = false;
    std::string spriteName;
    int clipFrameIndex = 0;
    int detail = 1;  // see PreparingModifier

    // sourceRect in the page's real texels, of which a frame with more detail has more.
    Rectangle GetTexelRect() const;
    void SetTexelRect(const Rectangle& texels);

private:
    bool HasPicture() const;
    void Draw(const Matrix3D& matrix, const ColorTransform* tint);
    Matrix3D PlaceRotScaled(double x, double y, double scale, double angle) const;
};
