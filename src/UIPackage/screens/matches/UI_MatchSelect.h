// The matches on a strip that is dragged or paged sideways, each a box with four levels.
#pragma once
#include <vector>

#include "UIPackage/UIScreenInstance.h"

class UI_MatchSelect : public UIScreenInstance {
public:
    void InitScreen() override;

private:
    void AddMatches();
    void AddArrow(std::string_view element, std::string_view name, double push);
    void AddLevel(int box, int slot);
    void AddDpadLinks();

    void MoveStrip(double x);
    void DragCB(double change);
    void DpadHoverCB(int box);

    std::vector<UIX_Instance*> boxes;
};
