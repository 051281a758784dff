// The column of the objects that are placed on the road. Its one plain block only says how far it reaches.
#pragma once
#include "EditorPackage/modes/road/columns/Ed_RoadColumn.h"
#include "level/LevelBase.h"

class Ed_RoadColumnObjectMode : public Ed_RoadColumn {
public:
    Ed_RoadColumnObjectMode(int columnID, uint32_t fill, int width, double alpha);

    void CopyFrom(const Ed_RoadColumn& other) override;
    void ScaleAll(double factor) override;
    void Render(const ShownStretch& shown) const override;

    EdObjList& GetObjects() { return objects; }
    void ClearObjects() { objects.clear(); }

    Point GetScreenPoint(const EdObj& obj, const ShownStretch& shown) const;

protected:
    std::shared_ptr<Ed_RoadColumn> MakeEmpty() const override;

private:
    EdObjList objects;
};
