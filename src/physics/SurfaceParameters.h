// What wheels throw up from each kind of ground, by the name of the line's material.
#pragma once
#include <map>
#include <string>
#include <string_view>

struct SurfaceParameter {
    void SetSkidParams(double chance = 0.5) { skidFrequency = chance; }

    std::string polyTypeName;
    std::string particleName;  // the sprite
    double particleMass = 1;
    double particleFrequency = 0;                           // the chance of a particle in a tick of driving
    double skidFrequency = 0.5;                             // and of braking
    int landAmtOfParticles0 = 5, landAmtOfParticles1 = 10;  // at the softest landing and at the hardest

    // Dormant: nothing in the game calls these.
    void SetLandParams(double force = 1, int softest = 5, int hardest = 10);
    double landForce = 1;
};

class SurfaceParameters {
public:
    static void InitOnce();

    // Takes the place of an earlier one of that name.
    static SurfaceParameter& AddSurface(const std::string& polyTypeName, const std::string& particleName,
                                        double particleMass, double particleFrequency);

    // None for ground that throws nothing up.
    static const SurfaceParameter* GetByPolyTypeName(std::string_view polyTypeName);

private:
    inline static std::map<std::string, SurfaceParameter, std::less<>> dict;
};
