#include "platform/display/DisplayLayer.h"

#include <tuple>
#include <utility>

#include "platform/display/Boxes.h"
#include "platform/display/Display.h"

namespace {

// One triangle that covers the window. From its fourth corner on it is for pictures whose rows go upward.
constexpr const char* vertexStage = R"(#version 330 core
out vec2 texel;
void main() {
    vec2 corner = vec2(gl_VertexID % 3 == 1 ? 2 : 0, gl_VertexID % 3 == 2 ? 2 : 0);
    texel = gl_VertexID < 3 ? vec2(corner.x, 1 - corner.y) : corner;
    gl_Position = vec4(corner * 2 - 1, 0, 1);
})";
constexpr const char* fragmentStage = R"(#version 330 core
in vec2 texel; uniform sampler2D picture; out vec4 result;
void main() { result = texture(picture, texel); })";
constexpr int rowsDownward = 0, rowsUpward = 3;

// The renderer counts on what it has set.
class KeptState {
public:
    explicit KeptState(const Gl& functions) : gl(functions) {
        gl.GetIntegerv(GL_VIEWPORT, viewport);
        for (auto [name, value] : {std::pair{GL_CURRENT_PROGRAM, &program},
                                   {GL_VERTEX_ARRAY_BINDING, &mesh},
                                   {GL_TEXTURE_BINDING_2D, &texture},
                                   {GL_SAMPLER_BINDING, &sampler},
                                   {GL_BLEND, &blending},
                                   {GL_BLEND_SRC_RGB, &source},
                                   {GL_BLEND_DST_RGB, &destination}})
            gl.GetIntegerv(GLenum(name), value);
    }
    ~KeptState() {
        gl.Viewport(viewport[0], viewport[1], viewport[2], viewport[3]);
        gl.UseProgram(program);
        gl.BindVertexArray(mesh);
        gl.BindTexture(GL_TEXTURE_2D, texture);
        gl.BindSampler(0, sampler);
        gl.BlendFunc(source, destination);
        (blending ? gl.Enable : gl.Disable)(GL_BLEND);
    }

private:
    const Gl& gl;
    GLint viewport[4] = {}, program = 0, mesh = 0, texture = 0, sampler = 0;
    GLint blending = 0, source = 0, destination = 0;
};

}  // namespace

void DisplayLayer::Start(const StageFit& fit) {
    if (!program) {
        program = gl.CreateProgram();
        gl.Link(program, vertexStage, fragmentStage);
        gl.GenVertexArrays(1, &corners);
        gl.GenTextures(1, &treeTexture);
        gl.GenTextures(1, &backdrop);
    }
    const Rectangle stage = fit.GetBox(), window{0, 0, double(fit.width), double(fit.height)};
    for (const auto& [texture, format, box] :
         {std::tuple{treeTexture, GL_RGBA8, stage}, {backdrop, GL_RGB8, window}}) {
        gl.BindTexture(GL_TEXTURE_2D, texture);
        gl.TexImage2D(GL_TEXTURE_2D, 0, format, int(box.width), int(box.height), 0, GL_BGRA, GL_UNSIGNED_BYTE,
                      nullptr);
        gl.TexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
        gl.TexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
    }
    textureWidth = fit.width;
    textureHeight = fit.height;
    hasBackdrop = false;
}

// Whole rows, which lie together in memory.
void DisplayLayer::Upload(const Image& picture, const Rectangle& changed) {
    if (Boxes::IsEmpty(changed)) return;
    const int top = int(changed.y);
    gl.TexSubImage2D(GL_TEXTURE_2D, 0, 0, top, picture.Width(), int(changed.height), GL_BGRA,
                     GL_UNSIGNED_INT_8_8_8_8_REV, &picture.Pixels()[size_t(top) * picture.Width()]);
}

void DisplayLayer::DrawBackdrop() {
    if (!hasBackdrop) return gl.Clear(GL_COLOR_BUFFER_BIT);
    gl.Disable(GL_BLEND);
    gl.DrawArrays(GL_TRIANGLES, rowsUpward, 3);
}

bool DisplayLayer::Compose(bool hasGpuPicture, const StageFit& fit, bool windowIsEmpty) {
    const int width = fit.width, height = fit.height;
    const Rectangle stage = fit.GetBox();
    const Rectangle changed = painter.Update(*Display::Root(), int(stage.width), int(stage.height),
                                             {fit.scale, 0, 0, fit.scale, 0, 0});
    const Image* picture = painter.Picture();
    if (hasGpuPicture && !picture) hasBackdrop = false;
    const bool showsNothing = !picture && !hasBackdrop;  // the window waits for the GPU's next picture
    const bool isNew = !showsNothing && (!Boxes::IsEmpty(changed) || windowIsEmpty);
    if (hasGpuPicture ? !picture : !isNew) return hasGpuPicture;

    if (!program) gl.Load();
    const KeptState kept(gl);
    if (width != textureWidth || height != textureHeight) Start(fit);
    gl.Viewport(0, 0, width, height);
    gl.UseProgram(program);
    gl.BindVertexArray(corners);
    gl.BindSampler(0, 0);

    gl.BindTexture(GL_TEXTURE_2D, backdrop);
    if (hasGpuPicture)
        gl.CopyTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, 0, 0, width, height);
    else
        DrawBackdrop();
    hasBackdrop = hasBackdrop || hasGpuPicture;
    if (!picture) return true;

    gl.Viewport(int(stage.x), height - int(stage.Bottom()), int(stage.width), int(stage.height));
    gl.BindTexture(GL_TEXTURE_2D, treeTexture);
    Upload(*picture, changed);
    gl.Enable(GL_BLEND);
    gl.BlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    gl.DrawArrays(GL_TRIANGLES, rowsDownward, 3);
    return true;
}
