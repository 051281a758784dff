#include "EditorPackage/shell/EditorSaving.h"

#include "EditorPackage/shell/LevelWriter.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "EditorPackage/widgets/EdModalDialog.h"
#include "UIPackage/UIX.h"
#include "core/DataFiles.h"
#include "core/ExternalData.h"
#include "core/rules/DataRules.h"
#include "level/Levels.h"
#include "objects/PhysObjs.h"
#include "platform/dialogs/FileDialog.h"

namespace {

void CommitModes() {
    for (EditMode_Base* mode : PhysEditor::GetModes()) mode->BeforeExport();
}

void ReportFailure(const FileChoice& choice) {
    if (choice.outcome == FileChoice::Outcome::Failed) EdConsole::AddError("Could not write " + choice.path);
}

void AddNewLevel_Result(const EdModalDialogResult& result) {
    if (!result.yes) return;
    PhysEditor::UndoTakeSnapshot();
    Levels::AddEmptyLevel();
    PhysEditor::GoToLevel(int(Levels::list.size()) - 1);
}

}  // namespace

void EditorSaving::DoSave() {
    if (!PhysEditor::currentModeObject->SaveXML()) SaveLevels();
}

void EditorSaving::SaveLevels() {
    PhysEditor::ClearEditorMode();
    CommitModes();
    SaveFile(ExternalData::levelsSaveName, LevelWriter::GetAllLevelsAsXml());
}

void EditorSaving::SaveTemplates() {
    PhysEditor::ClearEditorMode();
    SaveFile(ExternalData::templatesSaveName, LevelWriter::GetAllTemplatesAsXml());
}

void EditorSaving::SaveObjectDefinitions() {
    SaveFile("Objects_Data.xml", PhysObjs::objectDefs.ToXML());
}

void EditorSaving::SaveLayout() {
    for (const DataFault& fault : DataRules::FindMissing("UIXLayout.xml", XmlDocument(UIX::ToXML())))
        EdConsole::AddError("The game won't start: " + fault.what);
    UIX::SaveXML(ReportFailure);
}

void EditorSaving::SaveFile(std::string_view dataSetName, std::string text) {
    FileDialog::Save(DataFiles::GetPath(dataSetName), std::move(text), ReportFailure);
}

std::string EditorSaving::ExportLevelAsXml() {
    CommitModes();
    return LevelWriter::ExportLevelAsXmlInner(PhysEditor::currentLevel);
}

void EditorSaving::ExportAllLevelsAsXml() {
    CommitModes();
    std::string text;
    for (int i = 0; i < int(Levels::list.size()); ++i) text += LevelWriter::ExportLevelAsXmlInner(i) + "\n\n";
    ExternalData::OutputString(text);
}

void EditorSaving::AddNewLevel() {
    EdModalDialog::Start("Add new level (at end)?", "", AddNewLevel_Result);
}
