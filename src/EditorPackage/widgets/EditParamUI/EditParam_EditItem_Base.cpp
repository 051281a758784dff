/*
 * Ties one control to one parameter in a shared set. Create copies the parameter, builds the clip
 * and lets the kind wire it in Setup; after that, edits arrive at SetValue, which checks the text,
 * limits it, writes it to the set and reports it through EditParams. The last accepted text is
 * kept in the item, to restore the field after a refusal. Listeners hold the item weakly, as the
 * panel can go while they still exist.
 */
#include "EditorPackage/widgets/EditParamUI/EditParam_EditItem_Base.h"

#include "EditorPackage/shell/EditorHud.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "EditorPackage/widgets/EditParamUI/EditParams.h"
#include "core/ObjectParameters.h"
#include "core/rules/DataRules.h"
#include "objects/InitFunctions.h"
#include "platform/display/Display.h"
#include "shell/KeyReader.h"

namespace {

// Parameter text can't hold its own separators. What mirrors a field, as all of a definition's do, is saved
// in an attribute of its own.
bool CanBeSaved(const ObjParameter& parameter, const std::string& text) {
    return !parameter.origVariableName.empty() || parameter.temporary || parameter.name.starts_with("po_") ||
           text.find_first_of(",=") == std::string::npos;
}

// Only these two parameters name functions; all others pass.
bool IsUnknownFunction(const std::string& parameter, const std::string& text) {
    return (parameter == "joint_initfunction" && !JointInitFunctions::Find(text)) ||
           (parameter == "po_initfunction" && !InitFunctions::Find(text));
}

// Why the parameter can't have this text, or the next build would stop at it. Empty when all is well.
std::string FindFault(const ObjParameter& parameter, const std::string& text) {
    if (!CanBeSaved(parameter, text)) return parameter.name + " can't hold a comma or an equals sign";
    if (!text.empty() && IsUnknownFunction(parameter.name, text)) return text + " does nothing in the game";
    return DataRules::FindFault(parameter.name, text);
}

}  // namespace

// Runs after construction because Setup is virtual and its listeners need weak_from_this, which is
// empty until a shared_ptr owns the item. A parameter without a value is shown as empty text.
void EditParam_EditItem_Base::Create(std::shared_ptr<ObjParameters> set, size_t index, const ClipPtr& panel) {
    parameters = std::move(set);
    parent_index = index;
    op = parameters->list[index];
    value = op.value.value_or("");
    parent = panel;

    clip = Widgets::Create(art, op.name);
    clip->name = op.name;
    if (op.multipleValues) clip->filter = ClipFilter::Grey;
    inputText = clip->Field("inputText");
    if (inputText) inputText->SetText(value);
    Setup();
    PostSetup();
}

void EditParam_EditItem_Base::PostSetup() {
    parent->AddChild(clip);
    if (const ClipPtr highlight = clip->Child("highlight")) highlight->visible = false;
}

void EditParam_EditItem_Base::SetPos(double x, double y) {
    clip->x = x;
    clip->y = y;
}

// Dereferences without a check, so it is only for kinds reached through a definition. The text
// control also serves parameters that have none.
const ObjParam& EditParam_EditItem_Base::GetDefinition() const {
    return *ObjectParameters::GetObjectParamByName(op.name);
}

void EditParam_EditItem_Base::SetValue(const std::string& text) {
    std::vector<ObjParameter>& list = parameters->list;
    // Index and name must both still match, or the edit would land in another parameter.
    if (parent_index >= list.size() || list[parent_index].name != op.name) return;  // the owner has a new set
    ObjParameter& parameter = list[parent_index];
    // Leaving a mixed value as it stands must not spread it over the whole selection.
    if (parameter.multipleValues && text == value) return;  // the dashes are no value
    if (const std::string fault = FindFault(parameter, text); !fault.empty()) {
        EdConsole::AddError(fault);
        if (inputText) inputText->SetText(value);
        return;
    }
    value = DataRules::LimitSetting(op.name, text);
    // Must come before the write, so that the snapshot holds the old value. The stored value is
    // optional: going from none to empty text counts as a change. An unchanged value is still
    // reported below, but without a snapshot.
    if (parameter.value != value) EditParams::BeforeChange();
    parameter.value = value;
    if (inputText && value != text) inputText->SetText(value);
    parameter.multipleValues = false;
    // Last, because the callback may close the panel.
    EditParams::DoChangedCallback(parameter);
}

// Goes through the virtual CopyValueToParameter, so a kind that overrides it also sees values that
// were picked rather than typed.
void EditParam_EditItem_Base::ShowAndCopy(const std::string& text) {
    inputText->SetText(text);
    CopyValueToParameter();
}

// Any key but Enter marks the user as typing. Enter runs the action and then gives up the focus,
// but only if the field still has it, since the action may have moved it. Losing the focus ends
// the typing in any case; left may be empty.
void EditParam_EditItem_Base::AddEditing(const FieldPtr& field, Action entered, Action left) {
    field->editable = true;
    Listen(*field, EventType::KeyDown, [entered](DisplayEvent& event) {
        EditorHud::isEntering = event.keyCode != KeyReader::KEY_ENTER;
        if (EditorHud::isEntering) return;
        entered();
        if (Display::GetFocus().get() == event.currentTarget) Display::SetFocus(nullptr);
    });
    Listen(*field, EventType::FocusOut, [left](DisplayEvent&) {
        EditorHud::isEntering = false;
        if (left) left();
    });
}

// A strong pointer here would let the clip's listener keep the item, which itself holds the clip,
// so neither would ever go. The lock keeps the item through the action, even if that closes the
// panel.
Widgets::Action EditParam_EditItem_Base::WhileAlive(Action action) {
    return [item = weak_from_this(), action = std::move(action)] {
        if (const auto alive = item.lock()) action();
    };
}

void EditParam_EditItem_Base::Listen(DisplayClip& target, EventType type,
                                     std::function<void(DisplayEvent&)> listener) {
    target.On(type, [item = weak_from_this(), listener = std::move(listener)](DisplayEvent& event) {
        if (const auto alive = item.lock()) listener(event);
    });
}
