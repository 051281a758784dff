// What placed objects, lines and joints of a level have in common: an id, their settings, and the ways in
// which a selection of mixed kinds is copied, moved, turned and mirrored.
//
// Levels, selections and undo share entities, so they live in shared pointers. How one looks in the editor
// and where it is hit is the editor's business.
#pragma once
#include <limits>
#include <memory>
#include <optional>
#include <string>

#include "core/Point.h"
#include "level/ObjParameters.h"
#include "level/ParameterOwner.h"

struct PolyMaterial;

class EditableObjectBase : public ParameterOwner {
public:
    static constexpr int HIGHLIGHT_HOVER = 0, HIGHLIGHT_SELECTED = 1;
    static constexpr int numEditorLayers = 8;

    // Fields of the entity as parameters, for the kinds that have such, and the way back.
    virtual std::optional<ObjParameters> GetStandardParameters() const { return std::nullopt; }
    virtual void SetStandardParameter(const ObjParameter&) {}

    void SetSortPosFromGameLayer();
    bool IsSpline() const;
    const PolyMaterial* GetCurrentPolyMaterial() const;  // none for a name that no material has
    int GetCurrentLayer() const;                         // the editor layer, from 0

    // A copy without an id.
    virtual std::shared_ptr<EditableObjectBase> Duplicate() const = 0;

    virtual void MoveBy(double dx, double dy) = 0;
    virtual void RotateBy(double /*cx*/, double /*cy*/, double /*radians*/) {}
    virtual void XFlip(double /*w*/) {}  // every x becomes w - x
    virtual void SelfXFlip() {}          // mirrors the picture where it stands

    // The middle of its own points; (0, 0) for a joint that has none, for which the editor knows better.
    virtual Point GetCentreHandle() const = 0;
    virtual std::string GetEditorHoverName() const = 0;

    std::string prev_id;  // of the thing that this one was copied from
    std::string id;       // by which joints, switches and links refer to it
    ObjParameters objParameters;
    double xoff = 0, yoff = 0;
    std::string switchName;
    std::string classType;     // "obj", "line" or "joint"
    double sort_zpos = unset;  // the depth at which the editor draws it

protected:
    static constexpr double unset = std::numeric_limits<double>::quiet_NaN();

    explicit EditableObjectBase(std::string kind) : classType(std::move(kind)) {}
    EditableObjectBase(const EditableObjectBase&) = default;
    EditableObjectBase& operator=(const EditableObjectBase&) = default;

    // Makes a clone a duplicate, and returns it.
    std::shared_ptr<EditableObjectBase> CopyBaseToDuplicate(std::shared_ptr<EditableObjectBase> clone) const;

    // name=value for each of these parameters, also for those that the entity lacks.
    std::string JoinParameters(const std::vector<std::string>& names) const;

    static Point Turned(Point point, Point centre, double radians);

public:
    // Dormant: nothing in the game calls these.
    //
    // Move the entity until its centre handle has this coordinate.
    void SetX(double x) { MoveBy(x - GetCentreHandle().x, 0); }
    void SetY(double y) { MoveBy(0, y - GetCentreHandle().y); }
};
