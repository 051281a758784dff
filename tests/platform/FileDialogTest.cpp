#include <gtest/gtest.h>

#include <filesystem>

#include "LoopbackServer.h"
#include "TemporaryFolder.h"
#include "platform/Files.h"
#include "platform/dialogs/FileDialog.h"

namespace {

using Outcome = FileChoice::Outcome;

class FileDialogs : public testing::Test {
protected:
    // A script stands in for the desktop's dialog.
    void LetTheDialog(const std::string& commands) {
        FileDialog::program = folder / "dialog";
        Files::Write(FileDialog::program, "#!/bin/sh\n" + commands + "\n");
        std::filesystem::permissions(FileDialog::program, std::filesystem::perms::owner_all);
    }
    FileDialog::Callback Keep() {
        return [this](const FileChoice& given) { choices.push_back(given); };
    }
    static void Wait() {
        EXPECT_TRUE(PassFramesUntil([] { return !FileDialog::IsOpen(); }));
    }

    TemporaryFolder folder;
    std::vector<FileChoice> choices;
};

TEST_F(FileDialogs, SaveWhereTheUserSaysAndNoShellReadsTheName) {
    LetTheDialog(R"(for last; do :; done; printf '%s\n' "${last#--filename=}")");
    const std::string path = folder / "a b; $(touch x).xml";
    FileDialog::Save(path, "levels", Keep());
    FileDialog::Save(folder / "second", "more", Keep());
    Wait();
    EXPECT_EQ(Files::Read(path), "levels");
    ASSERT_EQ(choices.size(), 2u);
    EXPECT_EQ(choices[0].outcome, Outcome::Cancelled);
    EXPECT_EQ(choices[1].outcome, Outcome::Done);
}

TEST_F(FileDialogs, TellWhatBecameOfIt) {
    Files::Write(folder / "song", "notes");
    const std::pair<std::string, Outcome> cases[] = {{"exit 1", Outcome::Cancelled},
                                                     {"echo", Outcome::Failed},
                                                     {"echo " + folder.path, Outcome::Failed},
                                                     {"echo " + folder / "song", Outcome::Done}};
    for (const auto& [commands, outcome] : cases) {
        LetTheDialog(commands);
        FileDialog::Open("*", Keep());
        Wait();
        EXPECT_EQ(choices.back().outcome, outcome) << commands;
    }
    EXPECT_EQ(choices.back().bytes, "notes");

    for (const char* place : {"song/below", "mistyped/song"}) {
        LetTheDialog("echo " + folder / place);
        FileDialog::Save("x", "text", Keep());
        Wait();
        EXPECT_EQ(choices.back().outcome, Outcome::Failed) << place;
    }
    EXPECT_FALSE(std::filesystem::exists(folder / "mistyped"));
}

}  // namespace
