// The tuning variables and the other data sets.
#include <gtest/gtest.h>

#include <cmath>

#include "LoopbackServer.h"
#include "TemporaryFolder.h"
#include "core/DataFiles.h"
#include "core/DataSaving.h"
#include "core/ExternalData.h"
#include "core/ExternalOffsetData.h"
#include "core/Vars.h"
#include "platform/Files.h"
#include "shell/Game.h"

TEST(Vars, AreReadInEveryWay) {
    DataFiles::Replace("VarsData.xml", R"(<data>
        <variable name="Gravity" type="number" value="0.05"/><variable name="gravity" value="2.9"/>
        <variable name="list" value="1,2,3"/><variable name="bare"/>
        <!-- <variable name="hidden" value="1"/> -->
        <variable name="twice" value="1"/><variable name="twice" value="2"/></data>)");
    bool ready = false;
    Vars::InitOnce([&] { ready = true; });
    EXPECT_TRUE(ready);
    EXPECT_EQ(Vars::GetVarAsNumber("Gravity"), 0.05);
    EXPECT_EQ(Vars::GetVarAsInt("gravity"), 2);
    EXPECT_EQ(Vars::GetVarAsArray("list"), (std::vector<std::string>{"1", "2", "3"}));
    EXPECT_TRUE(std::isnan(Vars::GetVarAsNumber("list")));
    EXPECT_EQ(Vars::GetVarAsArray("bare").size(), 1u);
    EXPECT_EQ(Vars::GetVarAsString("twice"), "2");

    EXPECT_EQ(Vars::GetVar("hidden"), nullptr);
    EXPECT_EQ(Vars::GetVarAsNumber("hidden"), 0);
    EXPECT_EQ(Vars::GetVarAsString("hidden"), "");
}

TEST(Vars, CanBeOverriddenForOneRun) {
    Vars::Override("baseMaxSpeed", "9,9,9,9");
    Vars::InitOnce([] {});
    EXPECT_EQ(Vars::GetVarAsArray("baseMaxSpeed").front(), "9");
}

TEST(Vars, AreReadAgainForDevelopersOnly) {
    int calls = 0;
    Vars::ReloadXML([&] { ++calls; });
    EXPECT_EQ(calls, 0);
    DataFiles::Replace("VarsData.xml", "<data><variable name='gravity' value='1'/></data>");
    Game::load_vars_data = true;
    Vars::InitOnce([&] { ++calls; });
    Game::load_vars_data = false;
    EXPECT_EQ(calls, 1);
    EXPECT_NE(Vars::GetVar("baseMaxSpeed"),
              nullptr);  // the whole file is there, not the one that is built in
}

TEST(ExternalData, KeepsOnlyWhatIsReadAgain) {
    ExternalData::Load([] {});
    EXPECT_TRUE(ExternalData::VehiclesXML.Root());
    ExternalData::RemoveXML();
    ExternalData::RemoveXML();
    EXPECT_FALSE(ExternalData::VehiclesXML.Root());
    EXPECT_FALSE(ExternalData::xml.Root());
    EXPECT_TRUE(ExternalData::levelsXml.Root());
    EXPECT_TRUE(ExternalData::xml_ExportedBitmapsData.Root());
}

TEST(ExternalData, ReadsMarkedPointsInPairs) {
    const auto points = [](const std::string& attributes) {
        return ExternalOffsetData::FromXml(XmlDocument("<item " + attributes + "/>").Root()).offsets;
    };
    EXPECT_EQ(points(""), std::vector<Point>(1));
    EXPECT_EQ(points("markers='1,2,3'"), (std::vector<Point>{{1, 2}}));
    EXPECT_TRUE(points("markers='1'").empty());
}

TEST(DataSaving, AsksBeforeItReplacesWhatOthersHaveWrittenMeanwhile) {
    const TemporaryFolder folder;
    const std::string path = folder / "Levels_Data.xml";
    FileDialog::user = [&](const std::string&) { return path; };
    bool mayReplace = false;
    int questions = 0;
    DataSaving::mayReplace = [&](const std::string& file, const DataSaving::Answer& answer) {
        EXPECT_EQ(file, path);
        ++questions;
        answer(mayReplace);
    };
    const auto save = [&](const std::string& text) {
        auto outcome = FileChoice::Outcome::Failed;
        DataSaving::Save("Levels_Data.xml", text,
                         [&](const FileChoice& choice) { outcome = choice.outcome; });
        EXPECT_TRUE(PassFramesUntil([] { return !FileDialog::IsOpen(); }));
        return outcome;
    };
    DataSaving::NoteUnchanged("Levels_Data.xml", "start");

    for (const char* text : {"one", "two"}) EXPECT_EQ(save(text), FileChoice::Outcome::Done);
    EXPECT_EQ(questions, 0) << "all that was there is its own";
    Files::Write(path, "theirs");
    EXPECT_EQ(save("three"), FileChoice::Outcome::Cancelled);
    EXPECT_EQ(Files::Read(path), "theirs");
    EXPECT_TRUE(DataSaving::IsUnsaved("Levels_Data.xml", "three"));
    mayReplace = true;
    EXPECT_EQ(save("three"), FileChoice::Outcome::Done);
    EXPECT_EQ(Files::Read(path), "three");
    EXPECT_FALSE(DataSaving::IsUnsaved("Levels_Data.xml", "three"));
    EXPECT_EQ(questions, 2);

    Files::Write(folder / "new", "theirs");
    std::filesystem::rename(folder / "new", path);
    EXPECT_EQ(save("four"), FileChoice::Outcome::Done);
    EXPECT_EQ(questions, 3) << "another file has taken its place";
}
