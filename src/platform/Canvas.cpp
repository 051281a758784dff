#include "platform/Canvas.h"

#include <numbers>
#include <utility>

#include "core/Fingerprint.h"
#include "platform/CanvasStep.h"
#include "platform/Image.h"

void Canvas::Add(Step step, std::initializer_list<double> more) {
    steps.push_back(step);
    values.insert(values.end(), more);
    digest.Add(uint64_t(step));
    for (double value : more) digest.Add(value);
}

void Canvas::Clear() {
    steps.clear();
    values.clear();
    images.clear();
    texts.clear();
    digest = {};
}

void Canvas::Append(const Canvas& other) {
    if (other.IsEmpty()) return;
    Save();
    Add(Step::Fresh);
    steps.insert(steps.end(), other.steps.begin(), other.steps.end());
    values.insert(values.end(), other.values.begin(), other.values.end());
    images.insert(images.end(), other.images.begin(), other.images.end());
    texts.insert(texts.end(), other.texts.begin(), other.texts.end());
    digest.Add(other.digest.value);
    Restore();
}

void Canvas::Save() {
    Add(Step::Save);
}
void Canvas::Restore() {
    Add(Step::Restore);
}
void Canvas::Translate(double x, double y) {
    Transform({1, 0, 0, 1, x, y});
}
void Canvas::Scale(double x, double y) {
    Transform({x, 0, 0, y, 0, 0});
}

void Canvas::Rotate(double radians) {
    Matrix turn;
    turn.Rotate(radians);
    Transform(turn);
}

void Canvas::Transform(const Matrix& m) {
    Add(Step::Transform, {m.a, m.b, m.c, m.d, m.tx, m.ty});
}
void Canvas::MoveTo(double x, double y) {
    Add(Step::MoveTo, {x, y});
}
void Canvas::LineTo(double x, double y) {
    Add(Step::LineTo, {x, y});
}

void Canvas::CurveTo(double x1, double y1, double x2, double y2, double x, double y) {
    Add(Step::CurveTo, {x1, y1, x2, y2, x, y});
}

void Canvas::Arc(double x, double y, double radius, double from, double to) {
    Add(Step::Arc, {x, y, radius, from, to});
}

void Canvas::ClosePath() {
    Add(Step::ClosePath);
}

void Canvas::Polygon(std::span<const Point> points) {
    Polyline(points);
    if (!points.empty()) ClosePath();
}

void Canvas::Polyline(std::span<const Point> points) {
    for (size_t i = 0; i < points.size(); ++i)
        Add(i ? Step::LineTo : Step::MoveTo, {points[i].x, points[i].y});
}

void Canvas::Circle(double x, double y, double radius) {
    MoveTo(x + radius, y);
    Arc(x, y, radius, 0, 2 * std::numbers::pi);
    ClosePath();
}

void Canvas::Rect(double x, double y, double width, double height) {
    Polygon(std::initializer_list<Point>{{x, y}, {x + width, y}, {x + width, y + height}, {x, y + height}});
}

void Canvas::SetColour(uint32_t colour, double alpha) {
    Add(Step::Colour, {double(colour), alpha});
}

void Canvas::SetGlow(Point centre, double radius, uint32_t colour, double alpha) {
    Add(Step::Glow, {centre.x, centre.y, radius, double(colour), alpha});
}

void Canvas::SetBlend(Blend blend) {
    Add(Step::Blend, {double(blend)});
}
void Canvas::SetCap(Cap cap) {
    Add(Step::Cap, {double(cap)});
}
void Canvas::Fill() {
    Add(Step::Fill);
}
void Canvas::FillKeep() {
    Add(Step::FillKeep);
}
void Canvas::Stroke(double width) {
    Add(Step::Stroke, {width});
}
void Canvas::StrokeKeep(double width) {
    Add(Step::StrokeKeep, {width});
}
void Canvas::Clip() {
    Add(Step::Clip);
}
void Canvas::PushGroup() {
    Add(Step::PushGroup);
}
void Canvas::PopGroup(double alpha) {
    Add(Step::PopGroup, {alpha});
}

void Canvas::SetImage(std::shared_ptr<const Image> image, const Matrix& m, bool smooth) {
    images.push_back(std::move(image));
    Add(Step::ImageFill, {m.a, m.b, m.c, m.d, m.tx, m.ty, double(smooth)});
}

void Canvas::DrawImage(std::shared_ptr<const Image> image, const Matrix& m, double alpha, bool smooth) {
    if (!image) return;
    images.push_back(std::move(image));
    Add(Step::Image, {m.a, m.b, m.c, m.d, m.tx, m.ty, double(smooth), alpha});
}

void Canvas::Text(const Font& font, std::string_view text, double x, double y, double size) {
    texts.push_back({&font, std::string(text)});
    digest.Add(uint64_t(std::hash<const Font*>()(&font)));
    digest.Add(uint64_t(std::hash<std::string_view>()(text)));
    Add(Step::Text, {x, y, size});
}

Bitmap Canvas::Rasterise(int width, int height, const Matrix& matrix) const {
    Image image(width, height);
    image.Draw(*this, matrix);
    return image.ToBitmap();
}

uint64_t Canvas::Fingerprint() const {
    ::Fingerprint record;
    for (Step step : steps) record.Add(step);
    for (double value : values) record.Add(value);
    for (const auto& image : images)
        for (uint32_t pixel : image ? image->Pixels() : std::span<const uint32_t>()) record.Add(pixel);
    for (const Writing& writing : texts)
        for (char letter : writing.text) record.Add(letter);
    return record.value;
}

uint64_t Canvas::Revision() const {
    Digest all = digest;
    for (const auto& image : images) all.Add(image ? image->Revision() : 0);
    return all.value;
}
