// The editor, and the files that it saves. A file's name may begin with ~/ for the run's own folder.
#include "EditorPackage/shell/EditorSaving.h"
#include "EditorPackage/shell/PhysEditor.h"
#include "EditorPackage/widgets/EdConsole.h"
#include "core/DataFiles.h"
#include "core/Numbers.h"
#include "core/Utils.h"
#include "level/Levels.h"
#include "platform/Files.h"
#include "programs/pilot/Script.h"
#include "programs/pilot/Session.h"

namespace {

const struct WithEditor {
    WithEditor() { PhysEditor::Install(); }
} withEditor;

void NeedEditor() {
    if (!PhysEditor::IsOpen()) Fail("the editor isn't open");
}

void Mode(const Words& words) {
    NeedEditor();
    PhysEditor::SetEditMode(WholeNumber(words[1]));
}

// Counted from 1, as `race` does.
void EditLevel(const Words& words) {
    NeedEditor();
    const int index = WholeNumber(words[1]) - 1;
    if (!Levels::GetLevel(index)) Fail("there is no level " + words[1]);
    PhysEditor::GoToLevel(index);
}

// Every data set that the editor can write, under its own name into the run's folder.
void SaveSets(const Words&) {
    NeedEditor();
    const std::pair<std::string, void (*)()> sets[] = {
        {"Levels_Data.xml", EditorSaving::SaveLevels},
        {"Templates_Data.xml", EditorSaving::SaveTemplates},
        {"Objects_Data.xml", EditorSaving::SaveObjectDefinitions},
        {"UIXLayout.xml", EditorSaving::SaveLayout}};
    for (const auto& [name, save] : sets) {
        RunCommand({"answer", "~/" + name});
        save();
        Session::PassFrame();
    }
}

std::string ReadFile(const std::string& name) {
    const auto text = Files::Read(Session::GetPath(name));
    if (!text) Fail("can't read " + name);
    return *text;
}

// expect-same FILE OTHER [OLD NEW], where the other is a file or the name of a data set. With two more words,
// its first OLD counts as NEW.
void ExpectSame(const Words& words) {
    const bool isFile = words[2].find('/') != std::string::npos;
    std::string other = isFile ? ReadFile(words[2]) : std::string(DataFiles::GetText(words[2]));
    if (words.size() > 3) {
        const size_t at = other.find(words[3]);
        if (at == std::string::npos) Fail(words[2] + " doesn't hold " + words[3]);
        other.replace(at, words[3].size(), JoinWords(words, 4));
    }
    const auto found = Utils::Split(ReadFile(words[1]), '\n'), wanted = Utils::Split(other, '\n');
    const auto difference = std::ranges::mismatch(found, wanted).in1;
    if (found != wanted)
        Fail(words[1] + " differs from " + words[2] + " in line " +
             std::to_string(difference - found.begin() + 1));
}

// expect-in FILE COUNT TEXT
void ExpectIn(const Words& words) {
    const std::string text = ReadFile(words[1]), wanted = JoinWords(words, 3);
    int count = 0;
    for (size_t at = text.find(wanted); at != std::string::npos; at = text.find(wanted, at + 1)) ++count;
    if (count != WholeNumber(words[2])) Fail(words[1] + " holds it " + std::to_string(count) + " times");
}

std::string LastConsoleLine() {
    const std::vector<std::string> lines = Utils::Split(EdConsole::fullText, '\n');
    return lines.size() < 2 ? "" : lines[lines.size() - 2];
}

const Commands editorCommands{
    {"mode", {1, 1, When::Running, Mode}},
    {"edit-level", {1, 1, When::Running, EditLevel}},
    {"expect-same", {2, 4, When::Running, ExpectSame}},
    {"save-sets", {0, 0, When::Running, SaveSets}},
    {"expect-in", {3, anyNumber, When::Running, ExpectIn}},
};

const Readings editorReadings{
    {"editmode", [] { return PhysEditor::IsOpen() ? NumberToText(PhysEditor::editMode) : "none"; }},
    {"editor.x", [] { return NumberToText(PhysEditor::scrollX); }},
    {"editor.y", [] { return NumberToText(PhysEditor::scrollY); }},
    {"editor.zoom", [] { return NumberToText(PhysEditor::zoom); }},
    {"console", LastConsoleLine},
    {"unsaved", EditorSaving::DescribeUnsaved},
};

}  // namespace
