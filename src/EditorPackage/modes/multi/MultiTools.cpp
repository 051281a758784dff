// The menus of the mode for several things, and what they and the keys do to the selection.
#include <numbers>

#include "EditorPackage/modes/DefinitionSteps.h"
#include "EditorPackage/modes/multi/EditMode_Multi.h"
#include "EditorPackage/shell/GameLayerDefaults.h"
#include "EditorPackage/shell/HeldKeys.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/view/EntityPlaces.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "core/Utils.h"
#include "objects/PhysObjs.h"

namespace {

struct Move {
    EntityPtr entity;
    Point by;
};

// Objects take the ends of their distance joints along, but not those of a joint that moves itself.
void MoveTogether(const std::vector<Move>& moves) {
    // Pairs each selected joint with a copy that has moved by its own way only. The copies are
    // made before anything moves.
    std::vector<std::pair<EdJoint*, EdJoint>> movedJoints;
    for (const Move& move : moves) {
        auto* joint = dynamic_cast<EdJoint*>(move.entity.get());
        if (joint) movedJoints.emplace_back(joint, *joint).second.MoveBy(move.by.x, move.by.y);
    }
    for (const Move& move : moves) EdEntity::MoveBy(*move.entity, move.by.x, move.by.y);
    // Overwrites what the objects did to these joints. If an object and its joint both move by 10,
    // the joint's end would otherwise go 10 with the object and 10 by itself, 20 in all.
    for (const auto& [joint, moved] : movedJoints) *joint = moved;
}

// A joint without anchors goes where what it links goes.
bool CanBeMoved(const EditableObjectBase& entity) {
    // Anything that isn't a joint can be moved.
    const auto* joint = dynamic_cast<const EdJoint*>(&entity);
    return !joint || joint->HasAnchors();
}

std::vector<std::shared_ptr<PhysObj>> GetDefinitionsOfClass(const std::string& libraryClass) {
    // A copy of the list, so that the erasing below leaves the shared one whole; the definitions
    // themselves are shared.
    std::vector<std::shared_ptr<PhysObj>> definitions = PhysObjs::objectDefs.list;
    std::erase_if(definitions, [&](const auto& each) { return each->libraryClass != libraryClass; });
    return definitions;
}

}  // namespace

void EditMode_Multi::AddMenus() {
    // The number is that of the things which must be selected.
    const auto add = [this](ButtonMenu& menu, const char* label, size_t least, std::function<void()> action) {
        // Counts the selection each time the test is run, so a button follows the selection
        // without the menus being built again.
        const MenuTest hasEnough = EnabledWhile([this, least] { return selectedObjects.size() >= least; });
        menu.AddButton(label, std::move(action), hasEnough);
    };
    // Opens the group of menus that ExitMode takes away with RemoveAdded.
    PhysEditor::menuBar->StartAdd();

    ButtonMenu& position = PhysEditor::menuBar->AddMenu("POSITION");
    add(position, "X-Flip", 1, [this] { XFlipSelected(); });
    add(position, "Rotate 90 cw", 1, [this] { Rotate90(); });

    ButtonMenu& align = PhysEditor::menuBar->AddMenu("ALIGN");
    // The pointer to member picks the coordinate, so one LineUp serves both axes and leaves the
    // other coordinate alone.
    add(align, "Align X", 2, [this] { LineUp(&Point::x, false); });
    add(align, "Space X from 2", 2, [this] { LineUp(&Point::x, true); });
    add(align, "Align Y", 2, [this] { LineUp(&Point::y, false); });
    add(align, "Space Y from 2", 2, [this] { LineUp(&Point::y, true); });

    ButtonMenu& tools = PhysEditor::menuBar->AddMenu("TOOLS");
    add(tools, "Variable Sequence", 2, [this] { StartVariableSequence(); });
    add(tools, "RandomScale", 1, [this] { StartRandomScale(); });
    add(tools, "Select All with libclass", 1, [this] { SelectAllWithSameLibClass(); });
    add(tools, "Randomise using libclass", 1, [this] { RandomiseSelectedObjectsUsingLibClass(); });
    add(tools, "Centre On Selection", 1, [this] { CentreOnObjectCurrentObject(); });
}

// Gives all the same way, through MoveTogether so that joints don't move twice. It takes no
// snapshot itself; StepMoveSelected does so first.
void EditMode_Multi::MoveSelected(double dx, double dy) {
    std::vector<Move> moves;
    for (const EntityPtr& entity : selectedObjects) moves.push_back({entity, {dx, dy}});
    MoveTogether(moves);
}

void EditMode_Multi::StepMoveSelected(double dx, double dy) {
    if (selectedObjects.empty()) return;
    PhysEditor::UndoTakeSnapshot();
    // The arguments give only the direction: (-1, 0) moves 1 to the left, or 10 with Ctrl.
    const double step = HeldKeys::Control() ? 10 : 1;
    MoveSelected(dx * step, dy * step);
}

void EditMode_Multi::XFlipSelected() {
    if (selectedObjects.empty()) return;
    PhysEditor::UndoTakeSnapshot();
    for (const EntityPtr& entity : selectedObjects) entity->SelfXFlip();
    SetSelectedParameters();
}

void EditMode_Multi::Rotate90() {
    PhysEditor::UndoTakeSnapshot();
    for (const EntityPtr& entity : selectedObjects) {
        // Each turns about its own place, so the group keeps its layout. An entity without a place
        // turns about the origin.
        const Point centre = EntityPlaces::Get(*entity).value_or(Point{});
        entity->RotateBy(centre.x, centre.y, std::numbers::pi / 2);
        EdConsole::AddText(entity->GetEditorHoverName() + " rotated 90 degrees");
    }
    SetSelectedParameters();
}

void EditMode_Multi::LineUp(Axis axis, bool spaced) {
    EntityList entities = selectedObjects;
    // A joint without anchors can't be put anywhere by itself, and getPlace reads the place
    // without a test, so whatever stays in the list must have one.
    std::erase_if(entities, [](const EntityPtr& entity) { return !CanBeMoved(*entity); });
    // Counted again, since the menu's test of two included the joints just dropped.
    if (entities.size() < 2) return;

    const auto getPlace = [axis](const EntityPtr& entity) { return *EntityPlaces::Get(*entity).*axis; };
    const double first = getPlace(entities[0]);
    const double step = spaced ? getPlace(entities[1]) - first : 0;
    std::vector<Move> moves;
    for (const EntityPtr& entity : entities) {
        // moves.size() is the index of the current entity, as its own move is added only
        // afterwards. For x at 10, 40 and 100, spacing has a step of 30 and sends the third to 70,
        // a way of -30; aligning has a step of 0 and sends all to 10.
        Point by;
        by.*axis = first + double(moves.size()) * step - getPlace(entity);
        moves.push_back({entity, by});
    }
    // Only once there is something to move, so a call that gave up above leaves no undo step. All
    // places were read before the first move, so none is measured from one already shifted.
    PhysEditor::UndoTakeSnapshot();
    MoveTogether(moves);
}

void EditMode_Multi::CentreOnObjectCurrentObject() {
    // Works for exactly one entity. With several selected, or if the view can't be centred on it,
    // nothing is reported.
    if (selectedObjects.size() != 1 || !ModeTools::CentreViewOn(*selectedObjects[0])) return;
    EdConsole::AddText("Centred on " + selectedObjects[0]->GetEditorHoverName());
}

void EditMode_Multi::RandomiseSelectedObjectsUsingLibClass() {
    if (!selectedObjects.empty()) PhysEditor::UndoTakeSnapshot();
    // Each object draws from the definitions of its own class, and may draw the one it has. Its
    // entry in steps is made on first use and then kept, so a further J goes on from the earlier
    // change. Objects without a definition stay as they are.
    for (const EdObjPtr& obj : GetSelectedEdObjs())
        if (const PhysObj* definition = obj->GetDefinition())
            steps[obj].GoTo(*Utils::RandElement(GetDefinitionsOfClass(definition->libraryClass)),
                            obj->typeName, obj->objParameters);
    SetSelectedParameters();
    EdConsole::AddText("Randomised selected objects using lib classes");
}

void EditMode_Multi::SetDefaultGameLayers() {
    if (!selectedObjects.empty()) PhysEditor::UndoTakeSnapshot();
    GameLayerDefaults::SetDefaultGameLayers(selectedObjects);
    // The layers are among the parameters that the panel may show, so it is read again after the
    // change.
    SetSelectedParameters();
    EdConsole::AddText("Default game layers set on this level");
}

void EditMode_Multi::SetAllLevelsAllObjectsDefaultGameLayers() {
    GameLayerDefaults::SetAllLevelsAllObjectsDefaultGameLayers();
    // Empties the panel too, which would otherwise still show values from before the change.
    ClearSelected();
}

void EditMode_Multi::DeleteSelectedObjects() {
    if (!selectedObjects.empty()) PhysEditor::UndoTakeSnapshot();
    // The selection still shares the entities, so the pointers stay good throughout the loop.
    // Those in copiedObjects live on as well and can be pasted after they are deleted.
    for (const EntityPtr& entity : selectedObjects) PhysEditor::DeleteObject(entity.get());
    EdConsole::AddText(std::to_string(selectedObjects.size()) + " objects deleted");
    LineSelection::ClearLineSelection();
    // Last, because the text above still needs the count.
    ForgetEntities();
}

void EditMode_Multi::ClearLevel() {
    PhysEditor::UndoTakeSnapshot();
    PhysEditor::RemoveEverything();
    // The selection and the hovered entity would otherwise refer to things no longer in the level.
    // copiedObjects isn't touched, so a paste into the emptied level still works.
    ForgetEntities();
    EdConsole::AddText("Level cleared");
}
