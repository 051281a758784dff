// The data check must find what somebody breaks, and say where.
#include <gtest/gtest.h>

#include <algorithm>
#include <cstdlib>
#include <filesystem>

#include "TemporaryFolder.h"
#include "platform/Files.h"

// Each case spoils one spot of the copied data, runs check_data and looks for a complaint at that
// very line. The file is then put back, so that a case never sees the fault of another.
TEST(DataCheck, NamesFileLineAndValue) {
    struct Case {
        const char *file, *text, *broken, *complaint;
        // False for what is only a warning: check_data must still print the complaint, but end
        // with 0.
        bool stopsTheBuild = true;
    };
    const TemporaryFolder folder;
    const std::string programs = Files::ProgramFolder(), output = folder / "output";
    const auto check = [&] {
        // The shell empties the output file before each run, so it holds the complaints of the
        // last run only. The folder is given for both arguments, which is why Ride.cpp can be
        // written beside the data further down.
        const std::string command =
            programs + "check_data " + folder.path + " " + folder.path + " 2> " + output;
        return std::system(command.c_str());
    };
    std::filesystem::copy(programs + "../data/", folder.path);
    // Unspoiled data has to pass first, or a complaint below could have another cause than the
    // case.
    EXPECT_EQ(check(), 0);
    EXPECT_EQ(Files::Read(output), "") << "what is shipped deserves no warning either";

    // A complaint without its closing quote belongs to a case that changes only the beginning of a
    // name; what follows is whatever the data holds there.
    for (const Case& c :
         {Case{"VarsData.xml", "name=\"gravity\"", "name=\"gravitty\"", "no tuning variable \"gravitty\""},
          {"VarsData.xml", "name=\"windforce\"", "name=\"gravity\"", "\"gravity\" stands here a second time"},
          {"VarsData.xml", "value=\"1000\"", "value=\"1o00\"", "\"1o00\" is no number"},
          {"Road_Data.xml", "clip=\"objects_grassland\"", "clip=\"objects_gras\"",
           "no drawing \"objects_gras\""},
          {"Road_Data.xml", "<billboard ", "<billboard gobysfx=\"sfx_whosh\" ", "no sound \"sfx_whosh\""},
          {"Road_Data.xml", "\"AiCarTraffic\"", "\"AiCarTrafic\"", "no driver \"AiCarTrafic\""},
          {"Road_Data.xml", "<car type=\"", "<car type=\"old_", "no vehicle \"old_"},
          {"UIXLayout.xml", "component=\"Component_Text\"", "component=\"Component_Txt\"",
           "no component \"Component_Txt\""},
          {"PolyMaterials_Data.xml", "material=\"floor\"", "material=\"flor\"", "no material \"flor\""},
          {"Achievements_Data.xml", "stat=1st Places", "stat=First Places", "no statistic \"First Places\""},
          {"Objects_Data.xml", "\"InitRoadObject_", "\"InitRoadObjekt_",
           "no init function \"InitRoadObjekt_"},
          {"Levels_Data.xml", "btype=\"edge\"", "btype=\"egde\"", "no kind of block \"egde\""},
          {"Levels_Data.xml", "surface_type=", "surface_type=lava_", "no surface_type \"lava_"},
          {"Levels_Data.xml", "bend_curve=", "bend_curv=", "bend_curve is missing"},
          {"Levels_Data.xml", "level_time_1=", "level_time_1=-", "level_time_1 must be above 0", false},
          {"Levels_Data.xml", "splineheight_data=0+", "splineheight_data=", "at least 4 points of 3 numbers"},
          {"Levels_Data.xml", "btype=\"surface\" id=\"0\" z=\"0\"", "btype=\"surface\" id=\"0\" z=\"5\"",
           "surface must go on at 0", false},
          {"Levels_Data.xml", "type=\"obj_checkpoint_end\"", "type=\"obj_checkpoint_ent\"",
           "no object \"obj_checkpoint_ent\"", false}}) {
        const std::string path = folder / c.file, whole = Files::Read(path).value_or("");
        const size_t at = whole.find(c.text);
        // Fails when the data no longer contains the text. Going on would make replace throw, as
        // npos lies behind the end.
        ASSERT_NE(at, std::string::npos) << c.text;
        Files::Write(path, std::string(whole).replace(at, std::string(c.text).size(), c.broken));
        EXPECT_EQ(check() != 0, c.stopsTheBuild) << c.broken;
        const auto line = 1 + std::count(whole.begin(), whole.begin() + std::ptrdiff_t(at), '\n');
        const std::string complaints = Files::Read(output).value_or("");
        const size_t place = complaints.find(path + ":" + std::to_string(line) + ": ");
        ASSERT_NE(place, std::string::npos) << complaints;
        // Both searches start at the place, so the complaint must stand before the end of that
        // same line. One that isn't found gives npos, the largest value, and fails.
        EXPECT_LT(complaints.find(c.complaint, place), complaints.find('\n', place)) << complaints;
        Files::Write(path, whole);
    }

    Files::Write(folder / "Ride.cpp",
                 "int a;\nint b = Vars::GetVarAsInt(\"nitro_uze\");\nAudio::OneShot(\"sfx_klick\");\n"
                 "GraphicObjects::GetDisplayObjByName(\"explotion\");\n");
    EXPECT_NE(check(), 0);
    for (const char* complaint : {"Ride.cpp:2: error: VarsData.xml has no tuning variable \"nitro_uze\"",
                                  "Ride.cpp:3: error: there is no sound \"sfx_klick\"",
                                  "Ride.cpp:4: error: there is no sprite \"explotion\""})
        EXPECT_NE(Files::Read(output)->find(complaint), std::string::npos) << complaint;
}
