// The awards, ten to a page, or the counts of what the player has done.
#pragma once
#include <vector>

#include "UIPackage/UIScreenInstance.h"

struct ColorTransform;
struct Matrix3D;

class UI_Achievements : public UIScreenInstance {
public:
    void InitScreen() override;

private:
    enum class Mode { Stats, Awards };

    void AddRows();
    void TurnPage(int step);
    void RenderBG(UIX_Instance& node, const Matrix3D& matrix, const ColorTransform& tint);
    void FillRows();

    Mode mode = Mode::Awards;
    int currentPage = 0;
    std::vector<UIX_Instance*> achInstances;  // all parts of all rows
};
