#include "platform/Gl.h"

#include <SDL.h>

#include <stdexcept>

void Gl::Load() {
#define X(name, type)                                                              \
    name = reinterpret_cast<PFNGL##type##PROC>(SDL_GL_GetProcAddress("gl" #name)); \
    if (!name) throw std::runtime_error("The graphics driver has no gl" #name ".");
    GL_CALLS(X)
#undef X
    GetGraphicsResetStatus =
        reinterpret_cast<PFNGLGETGRAPHICSRESETSTATUSPROC>(SDL_GL_GetProcAddress("glGetGraphicsResetStatus"));
    ReleaseShaderCompiler =
        reinterpret_cast<PFNGLRELEASESHADERCOMPILERPROC>(SDL_GL_GetProcAddress("glReleaseShaderCompiler"));
}

void Gl::AddStage(GLuint program, GLenum kind, const char* source) const {
    const GLuint stage = CreateShader(kind);
    ShaderSource(stage, 1, &source, nullptr);
    CompileShader(stage);
    AttachShader(program, stage);
    DeleteShader(stage);  // it lives as long as the program
}
