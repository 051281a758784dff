// The functions of OpenGL 3.3 that the game calls, fetched at run time: the program links against no driver.
#pragma once
#include <GL/glcorearb.h>

// Each function's name, and the same in capitals as its type spells it.
#define GL_CALLS(X)                                       \
    X(ActiveTexture, ACTIVETEXTURE)                       \
    X(AttachShader, ATTACHSHADER)                         \
    X(BindAttribLocation, BINDATTRIBLOCATION)             \
    X(BindBuffer, BINDBUFFER)                             \
    X(BindBufferBase, BINDBUFFERBASE)                     \
    X(BindFramebuffer, BINDFRAMEBUFFER)                   \
    X(BindSampler, BINDSAMPLER)                           \
    X(BindTexture, BINDTEXTURE)                           \
    X(BindVertexArray, BINDVERTEXARRAY)                   \
    X(BlendFunc, BLENDFUNC)                               \
    X(BlitFramebuffer, BLITFRAMEBUFFER)                   \
    X(BufferData, BUFFERDATA)                             \
    X(BufferSubData, BUFFERSUBDATA)                       \
    X(Clear, CLEAR)                                       \
    X(ClearColor, CLEARCOLOR)                             \
    X(CompileShader, COMPILESHADER)                       \
    X(CompressedTexImage2D, COMPRESSEDTEXIMAGE2D)         \
    X(CreateProgram, CREATEPROGRAM)                       \
    X(CreateShader, CREATESHADER)                         \
    X(DeleteBuffers, DELETEBUFFERS)                       \
    X(DeleteFramebuffers, DELETEFRAMEBUFFERS)             \
    X(DeleteShader, DELETESHADER)                         \
    X(DeleteTextures, DELETETEXTURES)                     \
    X(DeleteVertexArrays, DELETEVERTEXARRAYS)             \
    X(DetachShader, DETACHSHADER)                         \
    X(Disable, DISABLE)                                   \
    X(DisableVertexAttribArray, DISABLEVERTEXATTRIBARRAY) \
    X(DrawArrays, DRAWARRAYS)                             \
    X(DrawElements, DRAWELEMENTS)                         \
    X(Enable, ENABLE)                                     \
    X(EnableVertexAttribArray, ENABLEVERTEXATTRIBARRAY)   \
    X(FramebufferTexture, FRAMEBUFFERTEXTURE)             \
    X(GenBuffers, GENBUFFERS)                             \
    X(GenFramebuffers, GENFRAMEBUFFERS)                   \
    X(GenSamplers, GENSAMPLERS)                           \
    X(GenTextures, GENTEXTURES)                           \
    X(GenVertexArrays, GENVERTEXARRAYS)                   \
    X(GetError, GETERROR)                                 \
    X(GetProgramInfoLog, GETPROGRAMINFOLOG)               \
    X(GetProgramiv, GETPROGRAMIV)                         \
    X(GetString, GETSTRING)                               \
    X(GetUniformBlockIndex, GETUNIFORMBLOCKINDEX)         \
    X(GetUniformLocation, GETUNIFORMLOCATION)             \
    X(LinkProgram, LINKPROGRAM)                           \
    X(ReadPixels, READPIXELS)                             \
    X(SamplerParameteri, SAMPLERPARAMETERI)               \
    X(Scissor, SCISSOR)                                   \
    X(ShaderSource, SHADERSOURCE)                         \
    X(TexImage2D, TEXIMAGE2D)                             \
    X(TexParameteri, TEXPARAMETERI)                       \
    X(TexSubImage2D, TEXSUBIMAGE2D)                       \
    X(Uniform1i, UNIFORM1I)                               \
    X(Uniform4fv, UNIFORM4FV)                             \
    X(UniformBlockBinding, UNIFORMBLOCKBINDING)           \
    X(UseProgram, USEPROGRAM)                             \
    X(VertexAttribPointer, VERTEXATTRIBPOINTER)           \
    X(Viewport, VIEWPORT)

struct Gl {
#define X(name, type) PFNGL##type##PROC name = nullptr;
    GL_CALLS(X)
#undef X
    // Not every driver has these.
    PFNGLGETGRAPHICSRESETSTATUSPROC GetGraphicsResetStatus = nullptr;
    PFNGLRELEASESHADERCOMPILERPROC ReleaseShaderCompiler = nullptr;
    PFNGLCLIPCONTROLPROC ClipControl = nullptr;

    // From the context that is current. Throws when it lacks one.
    void Load();

    // Which row of a picture the GPU takes for the first while it draws: its uppermost, as all textures have
    // it, or its lowest, as windows have it. Without ClipControl the vertex stage has to see to it.
    void CountRowsFromTop(bool fromTop) const;

    // Compiles both stages and makes the program of them.
    void Link(GLuint program, const char* vertexStage, const char* fragmentStage) const;
};
