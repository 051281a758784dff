/*
 * Writes the editor's data sets to their files and keeps track of which have changed. WatchChanges
 * notes each set's text at the start and hooks into saving and closing; from then on
 * DescribeUnsaved writes the sets anew and has DataSaving compare them. TellOfSave reports how a
 * save ended, and MayClose asks before unsaved work is lost. Modes may hold edits of their own, so
 * CommitModes runs before the texts are compared or the levels are written.
 */
#include "EditorPackage/shell/EditorSaving.h"

#include <filesystem>
#include <memory>
#include <utility>

#include "EditorPackage/shell/LevelWriter.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "EditorPackage/widgets/EdModalDialog.h"
#include "UIPackage/UIX.h"
#include "core/DataFiles.h"
#include "core/DataSaving.h"
#include "core/ExternalData.h"
#include "core/rules/DataRules.h"
#include "level/Levels.h"
#include "modes2d/bike/tuning/BikeEditor.h"
#include "objects/PhysObjs.h"
#include "platform/Files.h"
#include "platform/Stage.h"
#include "platform/display/Display.h"

namespace {

// The file name is the key under which DataSaving knows the set, contents is how messages call it,
// and write makes its whole text.
struct EditedSet {
    const char* file;
    const char* contents;
    std::string (*write)();
};

constexpr const char* definitionsFile = "Objects_Data.xml";

// The start state, the check for unsaved work and the names in messages all go through this table,
// so a set that isn't listed here is not missed on closing.
constexpr EditedSet editedSets[] = {
    {ExternalData::levelsSaveName, "the levels", LevelWriter::GetAllLevelsAsXml},
    {ExternalData::templatesSaveName, "the templates", LevelWriter::GetAllTemplatesAsXml},
    {definitionsFile, "the definitions", [] { return PhysObjs::objectDefs.ToXML(); }},
    {"UIXLayout.xml", "the pages", UIX::ToXML},
    {"Vehicle_Data.xml", "the bikes", BikeEditor::ExportBikeDataXML},
};

void CommitModes() {
    for (EditMode_Base* mode : PhysEditor::GetModes()) mode->BeforeExport();
}

std::string GetContents(std::string_view file) {
    const auto set = std::ranges::find(editedSets, file, &EditedSet::file);
    // A file outside the table is called by its own name.
    return set == std::end(editedSets) ? std::string(file) : set->contents;
}

std::string GetOwnPlace(std::string_view file) {
    return std::filesystem::path(DataFiles::GetPath(file)).lexically_normal();
}

std::string ExplainFailure(const std::string& path) {
    if (path.empty()) return "Without a name nothing is written";
    return "Could not write " + path + (Files::HasFolder(path) ? "" : ": there is no such folder");
}

void TellOfSave(std::string_view file, const FileChoice& choice) {
    const std::string contents = GetContents(file);
    // The failed and cancelled outcomes return early, so the news below is only for a file that
    // was written.
    if (choice.outcome == FileChoice::Outcome::Failed)
        return EdConsole::AddError(ExplainFailure(choice.path));
    if (choice.outcome == FileChoice::Outcome::Cancelled) return EdConsole::AddNews("Not saved: " + contents);

    std::string news = "Saved " + contents + " in " + choice.path;
    // With an error code the comparison doesn't throw: if the editor's own file can't be found it
    // gives false, and the hint is added.
    if (std::error_code unknown; !std::filesystem::equivalent(choice.path, GetOwnPlace(file), unknown))
        news += ", but the editor will start with " + GetOwnPlace(file);
    if (const std::string unsaved = EditorSaving::DescribeUnsaved(); !unsaved.empty())
        news += "; still unsaved: " + unsaved;
    EdConsole::AddNews(news);
}

void AskToReplace(const std::string& path, const DataSaving::Answer& answer) {
    // The answer is copied into the callback because the dialog outlasts this call; a no is passed
    // on as well.
    EdModalDialog::Start(std::filesystem::path(path).filename().string() +
                             " was changed outside of the editor. Replace it all the same?",
                         "", [answer](const EdModalDialogResult& result) { answer(result.yes); });
}

// A double click, or a key that is held, asks to close again and again: the question counts as read when it
// has stood for a while since the last time.
void AwaitReading(const std::shared_ptr<bool>& wasRead) {
    constexpr double readingMs = 1500;
    static int requests = 0;
    *wasRead = false;
    // Only the latest request counts: with requests at 0 and 1000 ms, the timer at 1500 finds a
    // newer number and does nothing, and the one at 2500 marks the question as read. The weak
    // pointer keeps a timer from holding on to a question that is gone.
    Stage::CallLater(readingMs, [question = std::weak_ptr(wasRead), request = ++requests] {
        if (const auto stillOpen = question.lock(); stillOpen && request == requests) *stillOpen = true;
    });
}

// The second time the user means it, once the question was read.
bool MayClose() {
    static std::weak_ptr<bool> question;  // lives as long as its box
    // The question is still open: one that was read lets the editor close, while an unread one
    // starts its wait again and refuses.
    if (const auto wasRead = question.lock()) {
        if (!*wasRead) AwaitReading(wasRead);
        return *wasRead;
    }
    EdModalDialog::Cancel();
    // Remembered before the focus is dropped, so that a no can put the user back into the same
    // field.
    const FieldPtr typedIn = Display::GetFocus();
    Display::SetFocus(nullptr);  // takes over what is being typed
    const std::string unsaved = EditorSaving::DescribeUnsaved();
    if (unsaved.empty()) return true;
    const auto wasRead = std::make_shared<bool>();
    question = wasRead;
    AwaitReading(wasRead);
    EdModalDialog::Start("Unsaved: " + unsaved + ". Close all the same?", "",
                         [wasRead, typedIn](const EdModalDialogResult& result) {
                             result.yes ? Stage::Quit() : Display::SetFocus(typedIn);
                         });
    return false;
}

void AddNewLevel_Result(const EdModalDialogResult& result) {
    if (!result.yes) return;
    // The snapshot has to come before the level is added, or undo would have no state without it.
    PhysEditor::UndoTakeSnapshot();
    Levels::AddEmptyLevel();
    // The new level is the last: added to five levels, it has index 5.
    PhysEditor::GoToLevel(int(Levels::list.size()) - 1);
}

}  // namespace

void EditorSaving::DoSave() {
    // When the mode's SaveXML gives false, the levels are saved instead.
    if (!PhysEditor::currentModeObject->SaveXML()) SaveLevels();
}

void EditorSaving::SaveLevels() {
    PhysEditor::ClearEditorMode();
    CommitModes();
    DataSaving::Save(ExternalData::levelsSaveName, LevelWriter::GetAllLevelsAsXml());
}

void EditorSaving::SaveTemplates() {
    PhysEditor::ClearEditorMode();
    DataSaving::Save(ExternalData::templatesSaveName, LevelWriter::GetAllTemplatesAsXml());
}

void EditorSaving::SaveObjectDefinitions() {
    DataSaving::Save(definitionsFile, PhysObjs::objectDefs.ToXML());
}

void EditorSaving::SaveLayout() {
    // Missing entries are only reported; the layout is saved all the same.
    for (const DataFault& fault : DataRules::FindMissing("UIXLayout.xml", XmlDocument(UIX::ToXML())))
        EdConsole::AddError("The game won't start: " + fault.what);
    UIX::SaveXML();
}

void EditorSaving::WatchChanges() {
    // The hook that is set at the end also marks that this has run. A second run would take edited
    // data for unchanged and report each save twice.
    if (Stage::mayClose) return;
    // A page that is shown sorts its nodes, which is no change.
    for (const auto& page : UIX::pageDefs) UIX_Instance::SortByZ(page->instances);
    for (const EditedSet& set : editedSets) DataSaving::NoteUnchanged(set.file, set.write());
    DataSaving::mayReplace = AskToReplace;
    DataSaving::ended.Add(TellOfSave);
    Stage::mayClose = MayClose;
}

std::string EditorSaving::DescribeUnsaved() {
    CommitModes();
    std::vector<std::string> names;
    for (const EditedSet& set : editedSets)
        if (DataSaving::IsUnsaved(set.file, set.write())) names.emplace_back(set.contents);
    std::string text;
    // Joins the names as a sentence would: two give "the levels and the pages", three give "the
    // levels, the pages and the bikes", and none leaves the text empty, which callers take as
    // nothing unsaved.
    for (size_t i = 0; i < names.size(); ++i)
        text += (i == 0 ? "" : i + 1 == names.size() ? " and " : ", ") + names[i];
    return text;
}

std::string EditorSaving::ExportLevelAsXml() {
    CommitModes();
    return LevelWriter::ExportLevelAsXmlInner(PhysEditor::currentLevel);
}

void EditorSaving::ExportAllLevelsAsXml() {
    // Once is enough for all levels, as nothing is edited while the loop runs.
    CommitModes();
    std::string text;
    for (int i = 0; i < int(Levels::list.size()); ++i) text += LevelWriter::ExportLevelAsXmlInner(i) + "\n\n";
    ExternalData::OutputString(text);
}

void EditorSaving::AddNewLevel() {
    EdModalDialog::Start("Add new level (at end)?", "", AddNewLevel_Result);
}
