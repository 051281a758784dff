// The player's car of a parking lot, seen from above. At rotation 0 its nose points up.
//
// Impulses push and turn it. Every bump into another object costs health; without any the level is lost.
#pragma once

class GameObj;

// What the car keeps in `kind`. Its steering input is the object's `carWheelPos`, which the HUD reads.
struct ParkingCar {
    enum class Lights { None, Coasting, Braking };

    double carVel = 0;             // the drive: the impulse of each tick along its heading
    double carAcceleratorPos = 0;  // 1 accelerates, -1 brakes and reverses
    double steerImpulse = 0;       // the angular impulse of each tick with a pedal down
    double wheelDir = 0;           // of the drawn front wheels, from -1 to 1
    Lights lightsState = Lights::None;
    int timeSinceLastCollided = 0;  // ticks until a contact can do damage again
    bool hitThisFrame = false;
};

// Wheels, shadow, body, the arrow to the next bay and the lights (ParkingCarDrawing.cpp).
void RenderCar(const GameObj& go, const ParkingCar& car);
