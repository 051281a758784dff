// The control of one parameter in the panel. The parameter's registered type chooses its kind; each file of
// kinds ends with their rows.
#pragma once
#include <memory>
#include <string>

#include "EditorPackage/widgets/Widgets.h"
#include "core/NameTable.h"
#include "level/ObjParameters.h"

struct ObjParam;

class EditParam_EditItem_Base : public std::enable_shared_from_this<EditParam_EditItem_Base> {
public:
    virtual ~EditParam_EditItem_Base() = default;

    // Makes the control of the set's parameter at this place, and adds it to the panel.
    void Create(std::shared_ptr<ObjParameters> set, size_t index, const ClipPtr& panel);

    // In the panel.
    void SetPos(double x, double y);
    void MovePos(double dx, double dy) { SetPos(clip->x + dx, clip->y + dy); }

    ClipPtr clip;

protected:
    using Action = Widgets::Action;

    explicit EditParam_EditItem_Base(const char* artName) : art(artName) {}

    // Fills and wires the clip, which shows the parameter's name already, and its value in "inputText".
    virtual void Setup() = 0;

    const std::string& GetValue() const { return value; }
    const ObjParam& GetDefinition() const;  // for the kinds that only a definition can choose
    const ObjParameter& GetParameter() const { return op; }

    // Writes the parameter and reports it. The panel may be gone afterwards.
    void SetValue(const std::string& text);
    virtual void CopyValueToParameter() { SetValue(inputText->GetText()); }
    // Both of them.
    void ShowAndCopy(const std::string& text);

    // Lets the user type into a field. The editor's keys rest meanwhile.
    void AddEditing(const FieldPtr& field, Action entered, Action left);

    // For listeners: the action runs only while the item is there, and keeps it there until it is done.
    Action WhileAlive(Action action);
    void Listen(DisplayClip& target, EventType type, std::function<void(DisplayEvent&)> listener);

    ClipPtr parent;      // the panel
    FieldPtr inputText;  // none in some kinds

private:
    void PostSetup();

    const char* art;
    std::shared_ptr<ObjParameters> parameters;
    size_t parent_index = 0;
    ObjParameter op;  // as it was when the panel opened
    std::string value;

public:
    // Dormant: nothing in the game calls these.
    virtual bool ValidateParameter() const { return true; }  // no kind refuses a value here
};

using EditItemKinds = NameTable<std::shared_ptr<EditParam_EditItem_Base> (*)()>;

template <class Kind>
std::shared_ptr<EditParam_EditItem_Base> MakeEditItem() {
    return std::make_shared<Kind>();
}
