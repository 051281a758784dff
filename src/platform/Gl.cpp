/*
 * Fetches the OpenGL functions from the current context and builds two helpers on them. Load has
 * to come first, since the pointers start as null.
 */
#include "platform/Gl.h"

#include <SDL.h>

#include <stdexcept>

void Gl::Load() {
// For each entry of GL_CALLS this fetches one function and checks it: X(Clear, CLEAR) asks for
// "glClear".
#define X(name, type)                                                              \
    name = reinterpret_cast<PFNGL##type##PROC>(SDL_GL_GetProcAddress("gl" #name)); \
    if (!name) throw std::runtime_error("The graphics driver has no gl" #name ".");
    GL_CALLS(X)
#undef X
    GetGraphicsResetStatus =
        reinterpret_cast<PFNGLGETGRAPHICSRESETSTATUSPROC>(SDL_GL_GetProcAddress("glGetGraphicsResetStatus"));
    ReleaseShaderCompiler =
        reinterpret_cast<PFNGLRELEASESHADERCOMPILERPROC>(SDL_GL_GetProcAddress("glReleaseShaderCompiler"));
    if (SDL_GL_ExtensionSupported("GL_ARB_clip_control"))  // some drivers name what they lack
        ClipControl = reinterpret_cast<PFNGLCLIPCONTROLPROC>(SDL_GL_GetProcAddress("glClipControl"));
}

void Gl::CountRowsFromTop(bool fromTop) const {
    // The second value keeps the usual depth range of -1 to 1, so only the order of rows changes.
    if (ClipControl) ClipControl(fromTop ? GL_UPPER_LEFT : GL_LOWER_LEFT, GL_NEGATIVE_ONE_TO_ONE);
}

void Gl::Link(GLuint program, const char* vertexStage, const char* fragmentStage) const {
    const auto add = [&](GLenum kind, const char* source) {
        const GLuint stage = CreateShader(kind);
        ShaderSource(stage, 1, &source, nullptr);
        CompileShader(stage);
        AttachShader(program, stage);
        return stage;
    };
    const GLuint stages[] = {add(GL_VERTEX_SHADER, vertexStage), add(GL_FRAGMENT_SHADER, fragmentStage)};
    // A stage that didn't compile makes linking fail too, so the program's link status tells of
    // both.
    LinkProgram(program);
    for (const GLuint stage : stages) {  // they are larger than the program, which does without them
        // Detached first, because a deleted shader lives on while it is attached.
        DetachShader(program, stage);
        DeleteShader(stage);
    }
}
