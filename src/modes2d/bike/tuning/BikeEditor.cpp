#include "modes2d/bike/tuning/BikeEditor.h"

#include <algorithm>

#include "UIPackage/clips/ClipButtons.h"
#include "UIPackage/clips/Notices.h"
#include "core/DataSaving.h"
#include "core/ScreenSize.h"
#include "core/Utils.h"
#include "game/EditorSeam.h"
#include "game/GameVars.h"
#include "modes2d/bike/SidePlayer.h"
#include "modes2d/bike/definitions/BikeDefs.h"
#include "platform/Desktop.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/TextField.h"
#include "shell/KeyReader.h"
#include "shell/Main.h"

namespace {

constexpr std::pair<const char*, void (*)()> buttons[] = {
    {"buttonStatDown", BikeEditor::StatDownClicked},
    {"buttonStatUp", BikeEditor::StatUpClicked},
    {"buttonWheel1", BikeEditor::Wheel1Clicked},
    {"buttonWheel2", BikeEditor::Wheel2Clicked},
    {"buttonPrevBike", BikeEditor::PrevBikeClicked},
    {"buttonNextBike", BikeEditor::NextBikeClicked},
    {"buttonPrevFrame", BikeEditor::PrevFrameClicked},
    {"buttonNextFrame", BikeEditor::NextFrameClicked},
    {"buttonPrevChar", BikeEditor::PrevCharClicked},
    {"buttonNextChar", BikeEditor::NextCharClicked},
    {"buttonPrevWheel", BikeEditor::PrevWheelClicked},
    {"buttonNextWheel", BikeEditor::NextWheelClicked},
    {"buttonFrameDepth", BikeEditor::FrameDepthClicked},
    {"buttonWheelDepth", BikeEditor::WheelDepthClicked},
    {"buttonBack", BikeEditor::BackClicked},
};

BikeDef& Bike() {
    return *BikeDefs::GetPlayerBike();
}

CharDef& Rider() {
    return BikeDefs::GetCharByIndex(GameVars::playerCharIndex);
}

void StepAround(int& index, int step, int count) {
    index = Utils::AddIntAndLoop(0, count - 1, index, step);
    BikeEditor::SetPlayerBike();
}

void Show(const std::string& fieldName, const std::string& text) {
    if (const FieldPtr field = BikeEditor::hudClip->Field(fieldName)) field->SetText(text);
}

void Show(const std::string& fieldName, const std::string& caption, double number) {
    Show(fieldName, caption + NumberToText(number));
}

template <class Entry>
std::string Join(std::vector<Entry>& table, std::string (Entry::*write)() const, const char* behindEach) {
    std::string text;
    for (size_t i = 0; i < table.size(); ++i) {
        table[i].index = int(i);
        text += (table[i].*write)() + behindEach;
    }
    return text;
}

}  // namespace

void BikeEditor::Start() {
    if (active || !SidePlayer::Find()) return;
    hudClip = ClipLibrary::Create("BikeEditor_Panel");
    if (!hudClip) return;
    if (EditorSeam::editor) EditorSeam::editor->WatchChanges();
    for (const auto& button : buttons)
        ClipButtons::AddButton(hudClip->Child(button.first), [&button](DisplayEvent&) { button.second(); });
    for (int i = 0; i < CharDef::numSkills; ++i)
        ClipButtons::AddButton(hudClip->Child("buttonStat" + std::to_string(i)),
                               [i](DisplayEvent&) { StatClicked(i); });
    ScreenSize::ScaleClip(*hudClip);
    Main::clip->AddChild(hudClip);
    active = true;
    SetPlayerBike();
}

void BikeEditor::Stop() {
    if (SidePlayer* player = SidePlayer::Find()) player->InitPlayerBikeDef();
    ExportBikeData();
    if (hudClip) std::exchange(hudClip, nullptr)->RemoveFromParent();
    active = false;
    KeyReader::InitOnce();
}

void BikeEditor::SetPlayerBike() {
    if (!hudClip) return;
    for (int i = 0; i < CharDef::numSkills; ++i)
        Show("txt_stat" + std::to_string(i), i == currentStat ? "-->" : "", Rider().skills[size_t(i)]);
    Show("charName", Rider().name);

    BikeDef& bike = Bike();
    const BikeDef::Wheel wheel = bike.GetWheel(wheelIndex);
    Show("bikeName", bike.name);
    Show("wheelName", wheelIndex == 0 ? "LEFT" : "RIGHT");
    Show("suspensionHeightText", "[7,8] LENGTH: ", wheel.suspLength);
    Show("suspensionAngleText", "[4,5] ANGLE: ", wheel.suspAngle);
    Show("suspensionFrequencyText", "[1,2] FREQ: ", wheel.suspFrequency);
    Show("scaleText", "[6,9] SCALE: ", wheel.scale);
    Show("rotText0", "[1,2] tq acc: ", bike.inputTorqueAccel);
    Show("rotText1", "[3,4] tq max: ", bike.maxInputTorqueVel);
    Show("rotText2", "[5,6] rot max: ", bike.maxRotVel);
    Show("rotText3", "[7,8] accel: ", bike.accel);
    Show("rotText4", "[9,0] maxvel: ", bike.maxVel);
}

void BikeEditor::StatClicked(int statIndex) {
    currentStat = statIndex;
    SetPlayerBike();
}

void BikeEditor::ChangeStat(int change) {
    int& skill = Rider().skills.at(size_t(currentStat));
    skill = std::clamp(skill + change, 0, CharDef::bestSkill);
    SetPlayerBike();
}

void BikeEditor::SelectWheel(int index) {
    wheelIndex = index;
    SetPlayerBike();
}

void BikeEditor::StepBike(int step) {
    StepAround(GameVars::playerBikeDefIndex, step, int(BikeDefs::list.size()));
}

void BikeEditor::StepFrame(int step) {
    StepAround(Bike().frameIndex, step, totalFrames);
}

void BikeEditor::StepChar(int step) {
    StepAround(GameVars::playerCharIndex, step, totalChars);
}

void BikeEditor::StepWheel(int step) {
    StepAround(Bike().GetWheel(wheelIndex).index, step, totalWheels);
}

void BikeEditor::FrameDepthClicked() {
    Bike().frame_depth = 1 - Bike().frame_depth;
    SetPlayerBike();
}

void BikeEditor::WheelDepthClicked() {
    int& depth = Bike().GetWheel(wheelIndex).depth;
    depth = 1 - depth;
    SetPlayerBike();
}

std::string BikeEditor::ExportBikeDataXML() {
    return "<data>\n" + Join(BikeDefs::list, &BikeDef::ExportXML, "") + "</data>\n";
}

void BikeEditor::SaveBikeDataXML() {
    DataSaving::Save("Vehicle_Data.xml", ExportBikeDataXML(), Notices::ShowFailure);
}

void BikeEditor::ExportBikeData() {
    Desktop::SetClipboard(Join(BikeDefs::charList, &CharDef::Export, "\n") +
                          Join(BikeDefs::list, &BikeDef::Export, "\n"));
}
