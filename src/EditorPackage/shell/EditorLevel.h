// The level that is being edited: its entities, how they are found by id and by place, and how they leave it.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "level/Level.h"

using EntityPtr = std::shared_ptr<EditableObjectBase>;
using EntityList = std::vector<EntityPtr>;
using EdObjPtr = std::shared_ptr<EdObj>;
using EdLinePtr = std::shared_ptr<EdLine>;
using EdJointPtr = std::shared_ptr<EdJoint>;

class EditorLevel {
public:
    // There always is one while the editor is open.
    static Level* GetCurrentLevel();
    static EdObjList& GetCurrentLevelInstances() { return GetCurrentLevel()->instances; }
    static EdLineList& GetCurrentLevelLines() { return GetCurrentLevel()->lines; }
    static EdJointList& GetCurrentLevelJoints() { return GetCurrentLevel()->joints; }

    // Joints, then lines, then objects. Lookups take the first in this order, or give none.
    static EntityList GetAllObjectsList();
    static EdObjPtr GetInstanceById(std::string_view id);
    static EntityPtr GetAnyObjectById(std::string_view id);
    static EntityPtr GetAnyObjectByPreviousId(std::string_view id);
    static void ClearAllPreviousIDs();

    static std::string CreateNewUniqueID() { return GetCurrentLevel()->CreateNewUniqueID(); }
    // The entity's id; one without gets a new one first.
    static std::string GetOrCreateUniqueID(EditableObjectBase& entity);

    // What lies at wx, wy of the world, which is sx, sy of the view: a joint, else an object, else a line.
    static EntityPtr HitTestAnyObject(double wx, double wy, double sx, double sy);
    static EntityPtr HitTestAnyObjectNoJoints(double wx, double wy, double sx, double sy);
    static EdJointPtr HitTestJoint(double wx, double wy);
    static EdJointPtr GetJointAtPosition(int wx, int wy);
    static EdLinePtr HitTestLineArea(double wx, double wy);  // also selects it in the Lines mode
    // The object in front of those that have paint on this pixel and whose layer is neither locked nor
    // hidden.
    static EdObjPtr HitTestPhysObjGraphics(double sx, double sy, bool physicsOnly = false);

    // What lies in a rectangle of the world.
    static EntityList DragBoxAnyObject(const Rectangle& r);

    // Sets hoverLineIndex and hoverPointIndex to the first point of a line that is near this place, or to -1.
    static void Lines_GetCurrentPointUnderCursor(double x, double y);

    // Takes out of a level or a template whatever the test picks, and with it the joints that link it. False
    // when nothing was picked.
    using EntityTest = std::function<bool(const EditableObjectBase&)>;
    static bool Remove(LevelBase& group, const EntityTest& isPicked);

    // The same for one thing of this level. Nothing happens for what isn't in it.
    static void DeleteObject(const EditableObjectBase* entity);
    static void DeleteLine(const EdLine* line) { DeleteObject(line); }
    static void DeleteJoint(const EdJoint* joint) { DeleteObject(joint); }
    static void RemoveFromLevelInstances(const EdObj* obj) { DeleteObject(obj); }
    static void RemoveAllInstances();
    static void RemoveAllLines();
    static void RemoveAllJoints() { GetCurrentLevelJoints().clear(); }
    static void RemoveEverything();

    // However far a drag has led a thing, it ends where the world does. Call once a tick.
    static void KeepInWorld();

    // The anchors of distance joints follow what they hold.
    static void UpdateJoints_ObjectMoved(const std::string& id, double dx, double dy);

    inline static int currentLevel = 0;  // in Levels::list
    inline static int hoverLineIndex = -1, hoverPointIndex = -1;

    // Dormant: nothing in the game calls these.
    static void SetCurrentLevelInstances(EdObjList list) { GetCurrentLevelInstances() = std::move(list); }
    static std::string GetOrCreateUniqueLineID(EdLine& line) { return GetOrCreateUniqueID(line); }
    static std::string GetOrCreateUniqueObjectID(EdObj& obj) { return GetOrCreateUniqueID(obj); }
    static EdObjList ObjectsHitTestRectangle(const Rectangle& r);
    static void RemoveByTypeNameFromLevelInstances(const std::string& name);
    static void UpdateJoints_ObjectDeleted(const std::string& id);
};
