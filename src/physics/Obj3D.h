// A small mesh of triangles, seen through the camera's perspective and drawn white with black edges. The game
// makes one and shows none.
#pragma once
#include <cstdint>
#include <vector>

#include "core/Point.h"

class Canvas;
class GameObj;
struct Matrix3D;

struct Obj3D_Triangle {
    int v0, v1, v2;
    uint32_t col = 0;
};

class Obj3D {
public:
    struct Vertex {
        double x = 0, y = 0, z = 0;
    };

    // The game's meshes, which all their users share. The first is a box for trying things out.
    static void Init3DObjsOnce();
    // Gives an object a canvas of its own, among its `kind` states, on which to draw a mesh.
    static Canvas& Add3DRenderObj(GameObj& go);

    // One unit of the model is 30 of the screen.
    void AddVertex(double x, double y, double z);
    void AddTriangle(int v0, int v1, int v2, uint32_t col = 0) { triangles.push_back({v0, v1, v2, col}); }

    std::vector<Vertex> vertices, transformedVertices, screenVertices;
    std::vector<Obj3D_Triangle> triangles;

    // Dormant: nothing in the game calls these.
    static Obj3D& GetObject3D(int index);

    void AddUV(double u, double v) { uvs.push_back({u, v}); }
    void SetColor(uint32_t newColor) { color = newColor; }
    void SetPos(double x, double y, double z) { pos = {x, y, z}; }
    void SetRot(double x, double y, double z) { rot = {x, y, z}; }

    // Takes the vertices through the matrix, if there is one, to `pos` and from there onto the screen.
    void Transform(const Matrix3D* matrix = nullptr);
    // The z of the result is the distance from the camera.
    static Vertex PerspectiveTransform(Vertex point);

    void Render(Canvas& canvas) const;

    Vertex pos, rot;
    uint32_t color = 0xffffff;
    std::vector<Point> uvs;
};
