#include "physics/SurfaceParameters.h"

void SurfaceParameter::SetLandParams(double force, int softest, int hardest) {
    landForce = force;
    landAmtOfParticles0 = softest;
    landAmtOfParticles1 = hardest;
}

void SurfaceParameters::InitOnce() {
    constexpr int numberedSurfaces = 8;
    constexpr double mass = 1, frequency = 0.01;
    dict.clear();
    for (int i = 1; i <= numberedSurfaces; ++i) {
        const std::string number = std::to_string(i);
        AddSurface("poly_surface_" + number, "fx_surface_" + number, mass, frequency);
        AddSurface("poly_collide_" + number, "fx_surface_" + number, mass, frequency);
    }
    dict.at("poly_surface_1").SetSkidParams(1);
    AddSurface("poly_surface_9", "fx_surface_8", mass, frequency);
    AddSurface("poly_collide_mud", "fx_surface_mud", mass, frequency);
    AddSurface("poly_collide_ice", "fx_surface_ice", mass, frequency);
}

SurfaceParameter& SurfaceParameters::AddSurface(const std::string& polyTypeName,
                                                const std::string& particleName, double particleMass,
                                                double particleFrequency) {
    return dict[polyTypeName] = {polyTypeName, particleName, particleMass, particleFrequency};
}

const SurfaceParameter* SurfaceParameters::GetByPolyTypeName(std::string_view polyTypeName) {
    const auto found = dict.find(polyTypeName);
    return found == dict.end() ? nullptr : &found->second;
}
