// One bike of the side view, as data/Vehicle_Data.xml holds it. Lengths are in pixels from the origin of its
// picture; wheel 0 is the rear one.
#pragma once
#include <string>

class XmlElement;

struct BikeDef {
    // What is missing or no number reads as 0 or empty. The index stays.
    void InitFromXML(const XmlElement& element);
    // Its element of the file, and the empty line behind it.
    std::string ExportXML() const;

    // Takes all but the index: Setup({"bike_0", "Juno", 1, 0, ...}). The second writes such a line.
    void Setup(BikeDef values);
    std::string Export() const;

    bool operator==(const BikeDef&) const = default;

    // In the order of a setup line.
    std::string name, displayName;
    int frameIndex = 0;    // n of the definition "car<n>" and the sprite "car<n>_body"
    int specialStunt = 0;  // the kind that earns extra, and the frame of that sprite
    double inputTorqueAccel = 0, maxInputTorqueVel = 0;  // the lean: its growth in a tick, and its limit
    double accel = 0, maxVel = 0;                        // only the tuning panel shows them
    double maxRotVel = 0;                                // radians a second

    double wheel0_x = 0, wheel0_y = 0;
    int wheel0_index = 0;  // n of "bikeWheel_<n>" and "car<n>_wheel"
    int wheel0_depth = 0;  // 0 behind the body, 1 in front of it
    double wheel0_scale = 0;
    double wheel1_x = 0, wheel1_y = 0;
    int wheel1_index = 0, wheel1_depth = 0;
    double wheel1_scale = 0;
    int frame_depth = 0;

    // The length only shows in the panel. Degrees toward the bike's middle, and hertz.
    double susp0_len = 0, susp0_ang = 0, susp0_freq = 0;
    double susp1_len = 0, susp1_ang = 0, susp1_freq = 0;

    int index = 0;

    // The fields of either wheel under the same names.
    struct Wheel {
        double &x, &y;
        int &index, &depth;
        double& scale;
        double &suspLength, &suspAngle, &suspFrequency;
    };
    Wheel GetWheel(int wheelIndex);

    std::string GetBodySpriteName() const { return "car" + std::to_string(frameIndex) + "_body"; }
    static std::string GetWheelSpriteName(int number) { return "car" + std::to_string(number) + "_wheel"; }
};
