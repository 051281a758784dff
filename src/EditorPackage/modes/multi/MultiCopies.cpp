// Paste, duplicate and templates. Copies get new ids; links within a group lead to the copies, links out of
// it stay as they are.
#include <algorithm>

#include "EditorPackage/modes/multi/EditMode_Multi.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/view/EntityPlaces.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "core/ObjectParameters.h"
#include "core/PointMath.h"
#include "core/Utils.h"
#include "level/Levels.h"

namespace {

constexpr Point duplicateOffset{32, 32};

// Files the entity under the list for its real type. The group shares the entity and doesn't copy
// it, so callers that want a separate one duplicate it first.
void Append(LevelBase& group, const EntityPtr& entity) {
    if (const auto obj = std::dynamic_pointer_cast<EdObj>(entity)) group.instances.push_back(obj);
    if (const auto line = std::dynamic_pointer_cast<EdLine>(entity)) group.lines.push_back(line);
    if (const auto joint = std::dynamic_pointer_cast<EdJoint>(entity)) group.joints.push_back(joint);
}

// Objects come first, then lines, then joints, whatever order they were selected in.
EntityList GetMembers(const LevelBase& group) {
    EntityList members(group.instances.begin(), group.instances.end());
    members.insert(members.end(), group.lines.begin(), group.lines.end());
    members.insert(members.end(), group.joints.begin(), group.joints.end());
    return members;
}

// Matches a link's value against the prev_id of the copies. If the source "a" was copied as "b", a
// link to "a" becomes a link to "b"; a link that no copy answers to is left alone, and so is an
// empty one.
void RedirectLinks(ObjParameters& parameters, const EntityList& copies) {
    for (ObjParameter& parameter : parameters.list) {
        if (!ObjectParameters::IsLink(parameter.name) || parameter.value.value_or("").empty()) continue;
        const auto copy = std::ranges::find(copies, *parameter.value, &EditableObjectBase::prev_id);
        if (copy != copies.end()) parameter.value = (*copy)->id;
    }
}

LayoutTemplate MakeGroup(const EntityList& members) {
    LayoutTemplate group;
    for (const EntityPtr& member : members) Append(group, member);
    return group;
}

// By which a group is taken hold of: where the first of its members stands that stands anywhere. They may be
// in no level any more.
Point GetAnchor(const EntityList& members) {
    // The members are handed over as a group of their own, so that a place that depends on another
    // member can be found without the level.
    const LayoutTemplate group = MakeGroup(members);
    for (const EntityPtr& member : members)
        if (const auto place = EntityPlaces::Get(*member, group)) return *place;
    // Nothing has a place, so the group is taken hold of at the origin.
    return {};
}

// The mean of the places, leaving out members that have none: (0, 0), (30, 0) and (60, 90) give
// (30, 30). If none has a place, the sum is returned undivided, which avoids 0 / 0.
Point GetMiddle(const EntityList& members) {
    Point sum;
    double count = 0;
    for (const EntityPtr& member : members) {
        const std::optional<Point> place = EntityPlaces::Get(*member);
        if (!place) continue;
        sum = sum + *place;
        ++count;
    }
    return count > 0 ? sum / count : sum;
}

// Puts a copy of each into the level, and returns them.
EntityList Reproduce(const EntityList& sources, Point offset) {
    PhysEditor::ClearAllPreviousIDs();
    EntityList copies;
    for (const EntityPtr& source : sources) {
        const EntityPtr copy = copies.emplace_back(source->Duplicate());
        // Remembers whose copy this is, for RedirectLinks, before the copy gets an id of its own.
        copy->prev_id = source->id;
        copy->id = PhysEditor::CreateNewUniqueID();
        copy->MoveBy(offset.x, offset.y);
        Append(*PhysEditor::GetCurrentLevel(), copy);
    }
    // A second pass, because a link may lead to a member that comes later in the list; all copies
    // need their new ids first.
    for (const EntityPtr& copy : copies) {
        RedirectLinks(copy->objParameters, copies);
        EdEntity::UpdateLinkages(*copy);
    }
    // The prev_ids serve only this one run, so none is left over for the next.
    PhysEditor::ClearAllPreviousIDs();
    return copies;
}

std::string CreateTemplateID() {
    std::string id;
    // Draws again until no template has the id.
    do id = "id+" + std::to_string(Utils::RandBetweenInt(10000, 99999));
    while (std::ranges::find(Levels::templates, id, &LayoutTemplate::id) != Levels::templates.end());
    return id;
}

void SayCopied(const EntityList& entities) {
    EdConsole::AddText("copied " + std::to_string(entities.size()) + " objects");
}

}  // namespace

void EditMode_Multi::CopySelection() {
    // Copies the list of pointers, so a later change of selection doesn't alter what will be
    // pasted.
    copiedObjects = selectedObjects;
    SayCopied(copiedObjects);
}

void EditMode_Multi::PasteSelection() {
    if (copiedObjects.empty()) return;
    PhysEditor::UndoTakeSnapshot();
    SayCopied(copiedObjects);
    // One offset for all keeps their spacing: with the anchor at (100, 50) and the mouse at (160,
    // 80), each copy moves by (60, 30).
    Reproduce(copiedObjects, GetPlaceOnGrid() - GetAnchor(copiedObjects));
    ClearSelected();
}

void EditMode_Multi::DuplicateSelectedObjects() {
    if (!selectedObjects.empty()) PhysEditor::UndoTakeSnapshot();
    // The copies become the selection, so a second D puts its copies another 32 along from the
    // first ones.
    Select(Reproduce(selectedObjects, duplicateOffset));
    EdConsole::AddText(std::to_string(selectedObjects.size()) + " Objects duplicated");
}

void EditMode_Multi::MakeTemplateFromSelection() {
    if (selectedObjects.empty()) return;
    PhysEditor::UndoTakeSnapshot();
    const Point centre = GetMiddle(selectedObjects);
    const auto layout = std::make_shared<LayoutTemplate>();
    layout->id = CreateTemplateID();
    for (const EntityPtr& member : selectedObjects) {
        const EntityPtr copy = member->Duplicate();
        copy->id = member->id;  // so that the links among them still hold
        // Stored about the origin, so that AddTemplate has only to add the middle of the view.
        copy->MoveBy(-centre.x, -centre.y);
        Append(*layout, copy);
    }
    Levels::templates.push_back(layout);
    EdConsole::AddText("added template " + layout->id + " objs: " + std::to_string(selectedObjects.size()));
}

void EditMode_Multi::AddTemplate(const LayoutTemplate& layout) {
    PhysEditor::UndoTakeSnapshot();
    // Reproduce duplicates the members, so the template itself is unchanged and can be placed
    // again.
    Select(Reproduce(GetMembers(layout), PhysEditor::GetMiddle()));
}
