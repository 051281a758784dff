/*
 * Builds the window from two textures. The renderer's picture is drawn into a framebuffer object
 * after DrawIntoPicture; the display tree is painted into main memory by the painter and uploaded
 * here. Compose, at the end of a frame, updates the tree, decides whether the window needs
 * painting at all, copies the picture to it and blends the tree on top. The GL objects are made on
 * first use, so the context must be current at such calls.
 */
#include "platform/display/DisplayLayer.h"

#include <utility>

#include "platform/display/Boxes.h"
#include "platform/display/Display.h"

namespace {

// One triangle that covers the window.
constexpr const char* vertexStage = R"(#version 330 core
out vec2 texel;
void main() {
    vec2 corner = vec2(gl_VertexID == 1 ? 2 : 0, gl_VertexID == 2 ? 2 : 0);
    texel = vec2(corner.x, 1 - corner.y);
    gl_Position = vec4(corner * 2 - 1, 0, 1);
})";
constexpr const char* fragmentStage = R"(#version 330 core
in vec2 texel; uniform sampler2D picture; out vec4 result;
void main() { result = texture(picture, texel); })";

}  // namespace

void DisplayLayer::LoadOnce() {
    if (!std::exchange(isLoaded, true)) gl.Load();
}

void DisplayLayer::DrawIntoPicture(int width, int height) {
    LoadOnce();
    if (width != pictureWidth || height != pictureHeight) MakePicture(width, height);
    // Needed even though MakePicture binds it too, since that runs only when the size differs. The
    // sizes start at 0, so the first real size makes the picture.
    gl.BindFramebuffer(GL_FRAMEBUFFER, framebuffer);
    gl.CountRowsFromTop(true);
}

void DisplayLayer::MakePicture(int width, int height) {
    if (!framebuffer) {
        gl.GenTextures(1, &picture);
        gl.GenFramebuffers(1, &framebuffer);
    }
    gl.BindTexture(GL_TEXTURE_2D, picture);
    // A null pointer reserves storage with undefined contents, hence the clear below. The texture
    // is only attached and blitted here, not sampled, so it needs no filters.
    gl.TexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, width, height, 0, GL_BGRA, GL_UNSIGNED_BYTE, nullptr);
    gl.BindFramebuffer(GL_FRAMEBUFFER, framebuffer);
    gl.FramebufferTexture(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, picture, 0);
    gl.Clear(GL_COLOR_BUFFER_BIT);
    pictureWidth = width;
    pictureHeight = height;
}

bool DisplayLayer::Compose(bool hasPicture, bool isNew, const StageFit& fit, bool windowIsLost) {
    // Must be read before Update, which can create or drop the painter's picture.
    const bool hadTree = painter.Picture(), showedPicture = showsPicture;
    const Rectangle stage = fit.GetBox();
    const Rectangle changed = painter.Update(*Display::Root(), int(stage.width), int(stage.height),
                                             {fit.scale, 0, 0, fit.scale, 0, 0});
    // Without a new picture the last one stays behind the tree, unless the tree has only just
    // appeared; then the background is cleared instead.
    const Image* tree = painter.Picture();
    if (hasPicture)
        showsPicture = true;
    else if (tree && !hadTree)
        showsPicture = false;                  // the renderer has left it behind
    if (!tree && !showsPicture) return false;  // the window waits for the renderer's next picture
    // Update reports a change only once, so giving up here is right only while `changed` is empty.
    // The return above may lose one, as a tree that comes back is reported whole.
    if (!isNew && Boxes::IsEmpty(changed) && showsPicture == showedPicture && !windowIsLost) return false;

    LoadOnce();
    gl.BindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    gl.CountRowsFromTop(false);
    if (showsPicture)
        CopyPicture(fit.width, fit.height);
    else
        gl.Clear(GL_COLOR_BUFFER_BIT);
    if (!tree) return true;
    // GL counts the viewport from the bottom: in a window 600 high, a stage that ends at 520
    // starts at 80. The size is cut to whole numbers just as for Update, so one texel falls on one
    // pixel.
    gl.Viewport(int(stage.x), fit.height - int(stage.Bottom()), int(stage.width), int(stage.height));
    DrawTree(*tree, changed);
    return true;
}

// A driver that paints in software copies rows that keep their order several times as fast as others.
void DisplayLayer::CopyPicture(int width, int height) {
    gl.BindFramebuffer(GL_READ_FRAMEBUFFER, framebuffer);
    // The target runs from `height` down to 0, which puts the picture's row 0 at the window's top
    // edge.
    gl.BlitFramebuffer(0, 0, pictureWidth, pictureHeight, 0, height, width, 0, GL_COLOR_BUFFER_BIT,
                       GL_NEAREST);
}

Bitmap DisplayLayer::ReadWindow(int width, int height) {
    LoadOnce();
    gl.BindFramebuffer(GL_READ_FRAMEBUFFER, 0);
    Bitmap shown(width, height);
    // GL's rows begin at the bottom and the bitmap's at the top: with a height of 3, row 0 is read
    // from row 2.
    for (int y = 0; y < height; ++y)
        gl.ReadPixels(0, height - 1 - y, width, 1, GL_RGBA, GL_UNSIGNED_BYTE, shown.At(0, y));
    for (size_t i = 3; i < shown.pixels.size(); i += 4) shown.pixels[i] = 255;
    return shown;
}

void DisplayLayer::StartTree(const Image& tree) {
    if (!program) {
        program = gl.CreateProgram();
        gl.Link(program, vertexStage, fragmentStage);
        // A core context draws only with a vertex array bound, even if it is empty as here.
        gl.GenVertexArrays(1, &corners);
        gl.GenTextures(1, &treeTexture);
    }
    gl.BindTexture(GL_TEXTURE_2D, treeTexture);
    treeWidth = tree.Width();
    treeHeight = tree.Height();
    gl.TexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, treeWidth, treeHeight, 0, GL_BGRA, GL_UNSIGNED_BYTE, nullptr);
    // The default filter expects mipmaps, and without them the texture would be incomplete.
    gl.TexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
    gl.TexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
}

void DisplayLayer::DrawTree(const Image& tree, const Rectangle& changed) {
    if (tree.Width() != treeWidth || tree.Height() != treeHeight) StartTree(tree);
    gl.BindTexture(GL_TEXTURE_2D, treeTexture);
    // Update has cut `changed` at the picture's edges, so the first pixel lies inside it: row 10
    // of a tree 800 wide starts at pixel 8000.
    if (!Boxes::IsEmpty(changed))  // whole rows, which lie together in memory
        gl.TexSubImage2D(GL_TEXTURE_2D, 0, 0, int(changed.y), treeWidth, int(changed.height), GL_BGRA,
                         GL_UNSIGNED_INT_8_8_8_8_REV, &tree.Pixels()[size_t(changed.y) * size_t(treeWidth)]);
    gl.UseProgram(program);
    gl.BindVertexArray(corners);
    // A sampler left bound to this unit would override the texture's own filters.
    gl.BindSampler(0, 0);
    gl.Enable(GL_BLEND);
    gl.BlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    // The corners come from gl_VertexID alone: (-1, -1), (3, -1) and (-1, 3), a triangle whose
    // visible part is the whole viewport.
    gl.DrawArrays(GL_TRIANGLES, 0, 3);
}
