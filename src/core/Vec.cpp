#include "core/Vec.h"

#include <numbers>

#include "core/Utils.h"

Point Vec::GetUnitTangent() const {
    const double angle = rot + std::numbers::pi / 2;
    return {std::cos(angle), std::sin(angle)};
}

double Vec::dotRot(double angle) const {
    return Utils::DotProductAng(rot, angle);
}

void Vec::AddRot(double angle) {
    rot += angle;
    NormalizeRot();
}

void Vec::NormalizeRot() {
    rot = Utils::NormalizeRot(rot);
}

bool Vec::NearRot(double target, double tolerance) const {
    double difference = rot - target;
    if (difference > std::numbers::pi) difference -= 2 * std::numbers::pi;
    if (difference < -std::numbers::pi) difference += 2 * std::numbers::pi;
    return std::abs(difference) <= tolerance;
}

bool Vec::RotateToRequiredRot(double step, double x0, double y0, double x1, double y1) {
    const double target = std::atan2(y1 - y0, x1 - x0);
    if (NearRot(target, step)) {
        rot = target;
        return true;
    }
    AddRot(std::sin(rot - target) < 0 ? step : -step);
    return false;
}
