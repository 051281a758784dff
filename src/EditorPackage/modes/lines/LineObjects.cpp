// The two tools that make something else of a line: a row of objects, and a definition's collision outline.
#include <algorithm>

#include "EditorPackage/modes/EditMode_PickForLink.h"
#include "EditorPackage/modes/PointList.h"
#include "EditorPackage/modes/lines/EditMode_Lines.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "EditorPackage/widgets/EdModalDialog.h"
#include "core/ExternalData.h"
#include "core/Numbers.h"
#include "core/ObjectParameters.h"
#include "core/PointMath.h"
#include "core/Utils.h"
#include "level/Levels.h"
#include "level/PolyMaterials.h"
#include "objects/PhysObjs.h"
#include "physics/Outline.h"
#include "platform/Desktop.h"

namespace {

constexpr double lookAhead = 0.001;    // of a line's length
constexpr double mostObjects = 10000;  // a slip in the spacing must not use up the memory

// In degrees, at the share t of its length. At the very end there is nothing ahead to look at.
double GetDirection(EdLine& line, double t) {
    // Keeps both samples on the line: at t = 1 they are taken at 0.999 and 1.
    const double from = std::min(t, 1 - lookAhead);
    // With two points the direction is the same everywhere, so nothing needs to be sampled.
    const Point way = line.GetNumPoints() == 2
                          ? line.GetPoint(1) - line.GetPoint(0)
                          : line.GetInterpolatedPoint_SegmentRatio(from + lookAhead, false) -
                                line.GetInterpolatedPoint_SegmentRatio(from, false);
    return Utils::RadToDeg(std::atan2(way.y, way.x));
}

// None when the numbers give no row, or when there is no such object.
EdObjList MakeRow(EdLine& line, const EdModalDialogResult& entered) {
    // The results come in the order of the dialog's fields: object, spacing, rotation offset.
    const std::string& typeName = entered.resultString0;
    const PhysObj* definition = PhysObjs::objectDefs.FindByName(typeName);
    if (!definition) {
        EdConsole::AddRefusal("There is no object \"" + typeName + "\"");
        return {};
    }
    const double spacing = entered.resultNumber1, rotationOffset = entered.resultNumber2;
    const double length = line.CalculateLength();
    // This check can't be left to the comparisons below: each of them is false for a NaN, which
    // would then pass.
    if (!std::isfinite(spacing) || !std::isfinite(rotationOffset)) return {};
    // Spacing must be above 0 before it divides the length, and the limit holds before the first
    // object is made.
    if (spacing <= 0 || length <= 0 || length / spacing >= mostObjects) return {};

    EdObjList row;
    // Both ends count. A line of length 100 with a spacing of 25 gets objects at the shares 0,
    // 0.25, 0.5, 0.75 and 1, five in all.
    for (int i = 0; i <= ToInt(length / spacing); ++i) {
        const double t = i * spacing / length;
        const Point place = line.GetInterpolatedPoint_SegmentRatio(t, false);
        const EdObjPtr obj =
            row.emplace_back(Levels::CreateLevelObjInstanceAt(typeName, place.x, place.y, 0, 1));
        obj->TurnTo(GetDirection(line, t) + rotationOffset);
        obj->objParameters = ModeTools::GetNewParameters(*definition);
    }
    return row;
}

// Changes only the first shape of the first body, and the caller must make sure that there is a
// body. Without a shape it does nothing, not even report it.
void AddCollision(PhysObj& definition, const Outline::Points& outline) {
    std::vector<PhysObj_Shape>& shapes = definition.bodies[0].shapes;
    if (shapes.empty()) return;
    if (shapes[0].type != PhysObj_Shape::Type_Poly)
        return EdConsole::AddRefusal(definition.name + " keeps its collision, which is no polygon");
    if (!Outline::CanBeSolid(outline))
        return EdConsole::AddRefusal("The line encloses nothing, or crosses itself");
    // Taken after the refusals, so that a refused outline leaves no step of undo. It is the
    // library's snapshot because a definition changes, not the level.
    PhysEditor::UndoTakeSnapshotOfLibrary();
    shapes[0].poly_points = outline;
    EdConsole::AddText("Added collision to " + definition.name);
}

// By a joint or by a parameter.
bool IsNamed(const std::string& id) {
    // Without this, a line with no id would count as named by each link that is left empty.
    if (id.empty()) return false;
    const auto names = [&](const ObjParameter& parameter) {
        return parameter.value == id && ObjectParameters::IsLink(parameter.name);
    };
    return std::ranges::any_of(EditorLevel::GetAllObjectsList(), [&](const EntityPtr& entity) {
        const auto* joint = dynamic_cast<const EdJoint*>(entity.get());
        return (joint && (joint->obj0Name == id || joint->obj1Name == id)) ||
               std::ranges::any_of(entity->objParameters.list, names);
    });
}

// It is there for more than to draw a row along.
bool IsPartOfPlay(const EdLine& line) {
    // A line may have no material; then only its id can make it part of play.
    const PolyMaterial* material = line.GetCurrentPolyMaterial();
    return IsNamed(line.id) || (material && material->HasBody());
}

}  // namespace

void EditMode_Lines::ButtonClicked_GenAlongLine() {
    // Closes the step of an earlier row, so that this one can be undone by itself.
    rowStep.End();
    EdModalDialog::StartAdjuster(
        "Generate Along Line",
        {{{"Object", genAlongLine_ObjectName},
          {"Spacing", NumberToText(genAlongLine_Spacing)},
          {"Rotation Offset", NumberToText(genAlongLine_RotationOffset)}}},
        [this](const EdModalDialogResult& result) { ButtonClicked_GenAlongLine_Result(result); });
}

// The dialog calls this for each preview and for the final answer. Every call first removes the
// row of the last preview and then builds a new one from the line, so previews never add up.
void EditMode_Lines::ButtonClicked_GenAlongLine_Result(const EdModalDialogResult& result) {
    // The exchange empties the list as well, so no later call tries to remove the same objects
    // again.
    for (const EdObjPtr& obj : std::exchange(previewedObjects, {}))
        PhysEditor::RemoveFromLevelInstances(obj.get());
    const EdLinePtr line = GetSelectedLine();
    const bool isWanted = line && (result.yes || result.preview);
    const EdObjList row = isWanted ? MakeRow(*line, result) : EdObjList();
    if (row.empty()) {
        // A final answer without a row, whether declined or refused, takes back what the previews
        // have changed. A preview without a row only leaves the level without one.
        if (!result.preview && rowStep.HasChanged()) PhysEditor::DoUndo();
        return;
    }
    // Remembered only once a row has come of them, so the dialog next opens with entries that
    // worked.
    genAlongLine_ObjectName = result.resultString0;
    genAlongLine_Spacing = result.resultNumber1;
    genAlongLine_RotationOffset = result.resultNumber2;

    // Must come before the row is inserted. Previews and the final row share this step, so a
    // single undo removes them.
    rowStep.BeforeChange();
    EdObjList& objects = GetCurrentLevelInstances();
    objects.insert(objects.end(), row.begin(), row.end());
    if (result.preview)
        previewedObjects = row;
    else if (!IsPartOfPlay(*line))
        Lines_DeleteSelectedLine();
    else
        EdModalDialog::Start("Remove the line, too?", "", [this](const EdModalDialogResult& answer) {
            if (answer.yes) Lines_DeleteSelectedLine();  // in the same step of undo as the row
        });
}

void EditMode_Lines::Lines_PickPieceForObjCol() {
    PhysEditor::editModeObj_PickPieceForLink->Pick("Pick Object For ObjCol",
                                                   PickObjectForObjColReturnFunction);
}

void EditMode_Lines::PickObjectForObjColReturnFunction(const EdObjPtr& obj) {
    if (obj) CreateObjLineCollision(*obj);
}

// The object's turn, scale and mirroring don't count.
void EditMode_Lines::CreateObjLineCollision(const EdObj& obj) {
    const EdLinePtr line = GetSelectedLine();
    if (!line) return;
    // A copy, since the line itself stays where it is.
    EdLine::Points outline = line->points;
    // Makes the points relative to the object's origin: with the object at (100, 50), the point
    // (110, 45) becomes (10, -5).
    for (Point& point : outline) point = point - Point{obj.x, obj.y};

    PhysObj* definition = PhysObjs::objectDefs.FindByName(obj.typeName);
    // The text below is written out and put on the clipboard even when there is no definition or
    // it refuses the outline.
    if (definition && !definition->bodies.empty()) AddCollision(*definition, outline);
    const std::string text = "vertices=\"" + PointList::GetVertexPairs(outline) + "\"";
    ExternalData::OutputString(text);
    Desktop::SetClipboard(text);
}
