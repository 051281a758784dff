// The controls of one set of parameters, in a column that stands on the bottom edge. What is too much for
// one, as the parameters of a mixed selection can be, stands in several smaller ones.
#pragma once
#include <functional>
#include <memory>
#include <span>
#include <vector>

#include "platform/display/DisplayClip.h"

class EditParam_EditItem_Base;
class ObjParameters;

class EditParam_ListBox {
public:
    // Escape in one of its fields asks the function to close it.
    EditParam_ListBox(DisplayClip& parent, std::function<void()> closed_function);
    EditParam_ListBox(const EditParam_ListBox&) = delete;
    ~EditParam_ListBox() { clip->RemoveFromParent(); }

    void SetPos(double x, double y);
    void SetParameters(const std::shared_ptr<ObjParameters>& parameters);

private:
    using Item = std::shared_ptr<EditParam_EditItem_Base>;

    bool Arrange(double scale);  // false when they don't all fit
    void StackColumn(std::span<const Item> column, double x) const;

    const ClipPtr clip;
    std::vector<Item> items;
};
