// The weather along the road: rain, snow, wind, spray, dirt, and the darkness of tunnels. It builds up while
// the player is in one of the road's weather zones and dies away behind it.
//
// A race only follows which zone the player is in. Weather is seen once somebody calls Update in every tick
// and RenderOverlay in every picture.
#pragma once
#include <array>
#include <string>
#include <vector>

struct Road_InfoZone_Weather;

// A streak of rain on the screen.
struct WeatherRainPiece {
    int x0 = 0, y0 = 0, x1 = 0, y1 = 0;
    int timer = 0;
    bool active = false;
};

// The weather of one zone.
class WeatherObj {
public:
    explicit WeatherObj(const Road_InfoZone_Weather& zone);

    void InitForLevel();  // calm again

    std::string type;
    double strength;  // the level that it builds up to
    double z0, z1;    // both included
    bool inZone = false;
    double level = 0;
    std::array<WeatherRainPiece, 100> rainPieces;

private:
    void InitOverlay();

    double levelUpVel = 0.01, levelDownVel = 0.01;
    int splashGenMin = 1, splashGenMax = 5;       // ticks between two bursts, at level 1 and at level 0
    int splashGenMinZ = 10, splashGenMaxZ = 200;  // how far ahead of the camera they come
    int timer = 0, overlayTimer = 0;
    size_t nextRainPiece = 0;

public:
    // Dormant: nothing in the game calls these.
    void Update();         // its level, and what falls or flies on the road
    void UpdateOverlay();  // new streaks of rain, ...
    void AgeOverlay();     // ... and the end of old ones
    void RenderOverlay() const;

private:
    int GetTicksBetweenBursts() const;
    void Spawn() const;
};

class Weather {
public:
    // Finds the zones of the road just built.
    static void InitForLevel();

    // Sets `active`, `type` and `toLevel` by the zone at the player's z.
    static void LookUpZone(double z);

    inline static bool active = false;  // the player is in a zone
    inline static std::string type = "none";
    inline static double toLevel = 0, level = 0;
    inline static std::vector<WeatherObj> objList;

    // Dormant: nothing in the game calls these.
    static void Update();
    static void RenderOverlay();  // over the picture of the road
    static double GetRainLevel() { return active ? level : 0; }

private:
    static void UpdateOverlay(bool isSheltered);
};
