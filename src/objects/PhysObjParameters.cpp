// The fields of a definition as the parameters that the editor's library shows.
#include "core/Numbers.h"
#include "objects/PhysObj.h"
#include "objects/PointText.h"

namespace {

// Points into the definition itself, so SetFromObjParameters changes the real shape through it.
// Null when there is no body or the first body has no shape.
PhysObj_Shape* GetFirstShape(PhysObj& definition) {
    if (definition.bodies.empty() || definition.bodies[0].shapes.empty()) return nullptr;
    return &definition.bodies[0].shapes[0];
}

}  // namespace

// A new definition has just these parameters. SetFromObjParameters reads more than these, so
// SetObjParameters has to run before it.
PhysObj::PhysObj() {
    for (const char* parameter :
         {"po_name", "po_libclass", "po_hasphysics", "po_staticobj", "po_initfunction"})
        objParameters.Add(parameter);
}

void PhysObj::SetObjParameters() {
    // The parameters are a copy of the fields and don't follow them: after FromXml, or any other
    // change to a field, they are out of date until this runs again.
    objParameters.ClearAll();
    objParameters.Add("po_name", name);
    objParameters.Add("po_libclass", libraryClass);
    objParameters.AddBool("po_hasphysics", hasPhysics);
    objParameters.AddBool("po_staticobj", staticGameObj);
    objParameters.Add("po_initfunction", initFunctionName);
    objParameters.Add("po_initfunctionparams", initFunctionParameters);
    objParameters.AddBool("po_snaptofloor", snapToFloor);
    objParameters.AddBool("po_takesurfaceang", takeSurfaceAngle);

    const PhysObj_Shape* first = GetFirstShape(*this);
    // Without a shape, a default one supplies the values, so the three parameters below exist in
    // any case. What is entered in them is then lost, as SetFromObjParameters finds no shape to
    // write to.
    const PhysObj_Shape shape = first ? *first : PhysObj_Shape{};
    objParameters.Add("po_material", shape.materialName);
    objParameters.Add("po_col", FilterToText(shape.collisionCategory, shape.collisionMask));
    objParameters.Add("po_sensor", FilterToText(shape.sensorCategory, shape.sensorMask));

    if (graphics.empty()) return;
    objParameters.Add("po_graphic", graphics[0].graphicName);
    // Counts from 1 as the data files do: frame 4 is shown as "5", and SetFromObjParameters takes
    // the 1 off again.
    objParameters.Add("po_graphicframe", NumberToText(graphics[0].frame + 1.0));
}

void PhysObj::SetFromObjParameters() {
    name = objParameters.GetValueString("po_name");
    libraryClass = objParameters.GetValueString("po_libclass");
    initFunctionName = objParameters.GetValueString("po_initfunction");
    initFunctionParameters = objParameters.GetValueString("po_initfunctionparams");
    hasPhysics = objParameters.GetValueBoolean("po_hasphysics");
    staticGameObj = objParameters.GetValueBoolean("po_staticobj");
    snapToFloor = objParameters.GetValueBoolean("po_snaptofloor");
    takeSurfaceAngle = objParameters.GetValueBoolean("po_takesurfaceang");

    // Reaches the first shape of the first body alone; further shapes and bodies keep their
    // material and filters.
    if (PhysObj_Shape* shape = GetFirstShape(*this)) {
        shape->materialName = objParameters.GetValueString("po_material");
        ReadFilter(objParameters.GetValueString("po_col"), shape->collisionCategory, shape->collisionMask);
        ReadFilter(objParameters.GetValueString("po_sensor"), shape->sensorCategory, shape->sensorMask);
    }
    // SetObjParameters adds the two picture parameters only when there is a graphic, so they are
    // read under the same condition.
    if (graphics.empty()) return;
    graphics[0].graphicName = objParameters.GetValueString("po_graphic");
    graphics[0].frame = ToInt(objParameters.GetValueInt("po_graphicframe") - 1.0);
}
