// What a fluid does to a shape that lies in it.
#pragma once
#include "platform/physics/RigidBody.h"

// For one step: lifts the swimmer by the weight of the fluid that its shape displaces, and drags it toward
// the fluid's own velocity. Nothing happens when the pool's shape is no fluid.
void Immerse(RigidBody& swimmer, size_t swimmerShape, const RigidBody& pool, size_t poolShape, Point gravity,
             double seconds);
