// Hands the meetings of bodies to the objects that own them.
//
// When two bodies begin to meet, each object's onHitFunction gets the other object; in every further step its
// onHitPersistFunction does. They run once for each pair of shapes that meet, with the object's `hit` fields
// set, and with its position still that of before the step.
#pragma once

struct InteractionCallback;

class PhysicsContacts {
public:
    static void BeginCollide(const InteractionCallback& callback);
    static void OngoingCollide(const InteractionCallback& callback);
    static void BeginSensor(const InteractionCallback& callback);
    static void OngoingSensor(const InteractionCallback& callback);
};
