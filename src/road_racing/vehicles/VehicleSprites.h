// The pictures of a vehicle, one on top of the other: its shadow, what has its own colours, what takes the
// paint, and the wheel. A vehicle's set-up chooses a set of layers, a paint, and how it is drawn.
#pragma once

class GameObj;
class RoadRender;
struct RoadDrawSegNew;

// The sets of layers.
void SetupPlayerCarFrames_SportBike(GameObj& vehicle);
void SetupCarFrames_SportBike(GameObj& vehicle);  // a rival
void SetupAICarFrames(GameObj& vehicle);          // traffic, by its type

// With one of GameVars::cols.
void Paint(GameObj& vehicle, int colorIndex);

// These choose the frame that is seen, just before it is drawn (VehicleViews.cpp).
void BikePlayer_PreRenderCallback(GameObj& vehicle);  // by its lean
void Bike_PreRenderCallback(GameObj& vehicle);        // by the bend, and by where the camera is
void AIRacer_PreRenderCallback(GameObj& vehicle);     // a car, by where the camera is

// Draws the layers. The first adds the player's wheel and sparks, or a rival's place, and notes where on the
// screen the vehicle is.
void RenderRoadPlayer(GameObj& vehicle, const RoadDrawSegNew& record, RoadRender& renderer);
void RenderRoadPlayer_Traffic(GameObj& vehicle, const RoadDrawSegNew& record, RoadRender& renderer);

// Fills a new vehicle's slots with one of each.
void DrawAs(GameObj& vehicle, void (*render)(GameObj&, const RoadDrawSegNew&, RoadRender&),
            void (*chooseFrame)(GameObj&));

// Dormant: nothing in the game calls these.

// Other sets of layers.
void SetupCarFrames(GameObj& vehicle);               // a ghost
void SetupAICarFrames_NoSpecular(GameObj& vehicle);  // a plain bike without a shadow

// Other ways to choose the frame.
void Player_PreRenderCallback(GameObj& vehicle);  // by its lean, for pictures of one side only
void Car_PreRenderCallback(GameObj& vehicle);     // by where the camera is: ten for each kind of car

// An unpainted bike that stays where it is put, and touches nobody.
void InitGhostPlayer(GameObj& ghost);
