// A placed object: one instance of an object definition, somewhere in a level or on its road.
#pragma once
#include <memory>
#include <string>

#include "level/EditableObjectBase.h"
#include "level/Stance.h"

class PhysObj;
struct RoadObj;

class EdObj : public EditableObjectBase, public Stance {
public:
    EdObj() : EditableObjectBase("obj") { rot = unset; }

    // None when the library has no definition of that name.
    const PhysObj* GetDefinition() const;

    // The values of its definition's instance parameters, as the level file holds them.
    std::string GetParameterListForExport() const;

    // A copy with the same id.
    std::shared_ptr<EdObj> Clone() const;
    std::shared_ptr<EditableObjectBase> Duplicate() const override { return CopyBaseToDuplicate(Clone()); }

    // Turn, scale and mirror as "obj_rot", "obj_scale" and "obj_xflip".
    std::optional<ObjParameters> GetStandardParameters() const override;
    void SetStandardParameter(const ObjParameter& parameter) override { parameter.SetOriginalValue(*this); }
    Field GetField(std::string_view field) override;

    void MoveBy(double dx, double dy) override;
    void RotateBy(double cx, double cy, double radians) override;
    void XFlip(double w) override;
    void SelfXFlip() override { isXFlipped = !isXFlipped; }
    Point GetCentreHandle() const override { return {x, y}; }
    std::string GetEditorHoverName() const override { return "OBJ: " + typeName; }

    std::string instanceName;
    std::string typeName;  // the object definition

    // On a road x runs from -1000 at the left edge to 1000 at the right one, z along it in segments.
    double x = 0, y = 0, z = 0;

    std::shared_ptr<RoadObj> roadObj;  // its picture in the road editor, once it has been drawn there
    double sortZ = unset;              // nobody asks for it: the editor sorts by sort_zpos
    int columnID = 0;                  // the road editor's column
};
