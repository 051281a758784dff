// The triangles that wait for their draw call, and the frame that they belong to. A part of gpu, for the
// renderer's own classes.
#pragma once
#include <cstddef>
#include <cstdint>
#include <vector>

#include "platform/GpuDevice.h"
#include "platform/GpuVertex.h"
#include "render/gpuState.h"

class gpuTriList;

class gpuBatch {
public:
    static constexpr size_t vertexBufferSize = 16384, indexBufferSize = 16384;

    // Makes the buffers on a new context.
    static void CreateRingOfBuffers();
    // Forgets what was selected: all of it for a new context, all but the blend mode for a new frame.
    static void InitState();
    static void ResetState();

    // Opens a frame and ends it. Outside of one nothing is drawn. Finish tells whether one was open.
    static void Start();
    static bool Finish();
    static bool IsFrameOpen();

    // Gets ready for so many vertices and indices with this texture, which are then added to the lists below:
    // draws what is pending if they can't share its draw call. False when they can't be drawn at all.
    static bool TestDumpCurrentList(gpuTex* texture, size_t vertices, size_t indices);

    // Draws what is pending.
    static void DumpCurrentList();

    // Draws a part of a list at once, on top of all that came before.
    static void DrawList(gpuTriList& list, gpuTex* texture, int firstIndex, int triangles,
                         const GpuDevice::Constants& constants);

    // The colour of a corner whose sprite has no tint, and of one whose tint changes nothing.
    static constexpr uint32_t neutralColour = 0x7F7F7F7F, wholeColour = 0x80808080;

    inline static std::vector<GpuVertex> verticesBA;
    inline static std::vector<uint16_t> indicesBA;
    // Room for a draw's vertices is then made at once, and they are stored straight into it.
    inline static bool useFastMem = false;

    // What the last frame took: the whole of it once Finish has returned.
    inline static int drawCalls = 0, drawnTriangles = 0;

    // What was selected for the next triangles; the pending ones may have another state.
    inline static gpuState currentState;

    // While the switch is on: for each frame, the ids of the textures that it has bound.
    inline static bool recordTextureUsage = false;
    inline static std::vector<std::vector<int>> perFrameTextureUsage;
    static void StartRecordTextureUsage();
    static void RecordTextureUsage(const gpuTex* texture);

    // What every draw begins with: the camera, for which the design area fills the picture, with y pointing
    // down; and the colour of the last overlay, which stays for what follows under the same program.
    static GpuDevice::Constants baseConstants;

    // Dormant: nothing in the game calls these.
    //
    // As TestDumpCurrentList, for triangles that take the pending ones' texture, program and blend mode.
    static bool ContinueCurrentList(size_t vertices, size_t indices);

    // 0 for GpuVertex, 1 for GpuDepthVertex; from the next draw on.
    static void SetVertexFormat(int format);
};
