#include "physics/Obj3D.h"

#include "core/Matrix3D.h"
#include "objects/Camera.h"
#include "objects/GameObj.h"
#include "platform/Canvas.h"
#include "shell/Game.h"

namespace {

constexpr double modelScale = 30;

std::vector<Obj3D> objs3d;

Obj3D MakeBox() {
    constexpr int faces[][3] = {{0, 1, 3}, {0, 3, 2}, {0, 2, 6}, {0, 6, 4}, {1, 5, 7}, {1, 7, 3},
                                {5, 4, 6}, {5, 6, 7}, {0, 4, 5}, {0, 5, 1}, {2, 3, 7}, {2, 7, 6}};
    Obj3D box;
    for (double z : {-2, 2})
        for (double y : {-1, 1})
            for (double x : {-1, 1}) box.AddVertex(x, y, z);
    for (const auto& face : faces) box.AddTriangle(face[0], face[1], face[2]);
    return box;
}

Obj3D::Vertex Apply(const Matrix3D& matrix, Obj3D::Vertex v) {
    const Point flat = matrix.Apply(v.x, v.y, v.z);
    return {flat.x, flat.y, matrix.m[2] * v.x + matrix.m[6] * v.y + matrix.m[10] * v.z + matrix.m[14]};
}

}  // namespace

void Obj3D::Init3DObjsOnce() {
    objs3d = {MakeBox()};
}

Obj3D& Obj3D::GetObject3D(int index) {
    return objs3d.at(size_t(index));
}

Canvas& Obj3D::Add3DRenderObj(GameObj& go) {
    return go.kind.Add<Canvas>();
}

void Obj3D::AddVertex(double x, double y, double z) {
    vertices.push_back({x * modelScale, y * modelScale, z * modelScale});
    transformedVertices.push_back({x, y, z});
    screenVertices.push_back({x, y, z});
}

void Obj3D::Transform(const Matrix3D* matrix) {
    for (size_t i = 0; i < vertices.size(); ++i) {
        const Vertex turned = matrix ? Apply(*matrix, vertices[i]) : vertices[i];
        transformedVertices[i] = {turned.x + pos.x, turned.y + pos.y, turned.z + pos.z};
        screenVertices[i] = PerspectiveTransform(transformedVertices[i]);
    }
}

Obj3D::Vertex Obj3D::PerspectiveTransform(Vertex point) {
    Camera& camera = Game::camera;
    camera.PerspectiveTransform(point.x, point.y, point.z);
    return {camera.transformX, camera.transformY, camera.transformZ};
}

void Obj3D::Render(Canvas& canvas) const {
    const auto corner = [this](int index) {
        return Point{screenVertices.at(index).x, screenVertices.at(index).y};
    };
    for (const Obj3D_Triangle& triangle : triangles) {
        const Point corners[] = {corner(triangle.v0), corner(triangle.v1), corner(triangle.v2)};
        canvas.Polygon(corners);
        canvas.SetColour(0xffffff);
        canvas.FillKeep();
        canvas.SetColour(0x000000);
        canvas.Stroke(1);
    }
}
