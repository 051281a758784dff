// How a line or polygon looks in the editor: its material's editor type chooses the style.
#pragma once
#include <cstdint>
#include <memory>

class EdLine;
class Image;
struct PolyMaterial;

class EdLineView {
public:
    static void RenderInner(const EdLine& line);  // nothing on a hidden layer
    static void RenderHighlighted(const EdLine& line, int kind);

    // A square around one point. Nothing for a point that isn't there, or in a rectangle.
    static void RenderHighlightSelectedPoint(const EdLine& line, int index, uint32_t colour, int halfSize);

    // The picture that fills a material, if it has one, and the size of its pixels in the world.
    struct Fill {
        std::shared_ptr<const Image> image;
        double pixelSize = 1;
    };
    static Fill GetFill(const PolyMaterial& material);
};
