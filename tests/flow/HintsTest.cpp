// Hints come one after another, once each.
#include <gtest/gtest.h>

#include "game/progression/HintPopups.h"
#include "platform/display/TextField.h"
#include "shell/Main.h"

namespace {

// Empty while no pop-up is on screen.
std::string GetShownText() {
    // The lookup gives a null pointer when there is no such field, so the pointer is tested before
    // the text is read.
    const FieldPtr text = Main::clip->Field("HintPopup.inner.hint_text");
    return text ? text->GetText() : "";
}

void Update(int times) {
    for (int i = 0; i < times; ++i) HintPopups::UpdateDisplayQueue();
}

void Queue(int hints) {
    for (int i = 0; i < hints; ++i) HintPopups::ShowNext();
}

}  // namespace

TEST(Hints, StayForFiveSecondsEach) {
    // One hint takes 312 updates: 300 on frame 1, eleven while it leaves with its text still
    // there, and one that empties the text. The update after that shows the second hint.
    HintPopups::InitOnce();
    Queue(2);
    Update(300);
    EXPECT_TRUE(GetShownText().starts_with("Achieve a certain place"));
    const ClipPtr popup = Main::clip->Child("HintPopup");
    EXPECT_EQ(popup->CurrentFrame(), 1);
    Update(1);
    EXPECT_GT(popup->CurrentFrame(), 1) << "it leaves";
    Update(10);
    EXPECT_NE(GetShownText(), "");
    Update(1);
    EXPECT_EQ(GetShownText(), "");
    Update(1);
    EXPECT_TRUE(GetShownText().starts_with("Collect NITRO"));

    HintPopups::ExitForLevel();
    EXPECT_EQ(GetShownText(), "");
    Update(300);  // the entry runs out without its pop-up
    HintPopups::InitForLevel();
    EXPECT_FALSE(HintPopups::UpdateDisplayQueue());
}

TEST(Hints, AllFourteenFitTheirPopUp) {
    HintPopups::InitOnce();
    Queue(15);
    int shown = 0;
    // The call in the condition is the first of a hint's 312 updates and the 311 below complete
    // them, so each turn meets a new pop-up. The fifteenth request adds no hint.
    for (; HintPopups::UpdateDisplayQueue(); ++shown) {
        EXPECT_EQ(Main::clip->Field("HintPopup.inner.hint_text")->MaxScrollV(), 1) << GetShownText();
        Update(311);
    }
    EXPECT_EQ(shown, 14);
}

TEST(Hints, TheButtonEndsThemUntilTheProgressIsWiped) {
    HintPopups::InitOnce();
    Queue(3);
    Update(1);
    const ClipPtr button = Main::clip->Child("HintPopup.inner.buttonNoMore");
    DisplayEvent press{.type = EventType::MouseDown, .target = button.get()};
    button->Send(press);
    Queue(1);
    // Three hints left to run their full time would need 936 updates. After the press, 39 have to
    // be enough.
    Update(3 * 13);
    EXPECT_FALSE(HintPopups::IsDisplayQueueActive());

    // The record is taken while the hints are switched off, so loading it after the reset must
    // switch them off again.
    const HintPopups::SharedObject kept = HintPopups::ToSharedObject();
    HintPopups::ResetEverything();
    Queue(1);
    Update(1);
    EXPECT_TRUE(GetShownText().starts_with("Achieve a certain place"));
    HintPopups::FromSharedObject(kept);
    EXPECT_FALSE(HintPopups::active);
}
