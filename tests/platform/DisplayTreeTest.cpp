/*
 * Checks how clips and fields are hit, played, edited and painted. The tests of the fixture share
 * one small window: they script the pointer or the keys, run a frame so that the input takes
 * effect, and compare a log of events or the pixels shown. The painting tests need no window; they
 * draw into images, and one compares piecewise repainting with a full drawing. The last test
 * checks which addresses are passed on to the browser.
 */
#include <gtest/gtest.h>

#include "OffscreenWindow.h"
#include "core/Utils.h"
#include "platform/Desktop.h"
#include "platform/PlainFont.h"
#include "platform/ScriptedInput.h"
#include "platform/display/Display.h"
#include "platform/display/DisplayPainter.h"
#include "platform/display/TextField.h"
#include "render/TextPackage/TextStrings.h"
#include "shell/KeyReader.h"

namespace {

using Log = std::vector<std::string>;

// The clip is moved to the corner of the box and the shape starts at the clip's own origin, so
// {10, 10, 40, 20} covers 10 to 50 across and 10 to 30 down in the parent.
ClipPtr AddBox(DisplayClip& parent, const char* name, const Rectangle& box, uint32_t colour = 0xff0000) {
    const ClipPtr clip = parent.AddClip(name, box.x, box.y);
    clip->graphics.Rect(0, 0, box.width, box.height);
    clip->graphics.SetColour(colour);
    clip->graphics.Fill();
    return clip;
}

class DisplayTree : public OffscreenWindow {
protected:
    static void SetUpTestSuite() { Open(200, 128); }
    // The root outlives each test. Boxes left on it would catch the presses of the next one.
    void TearDown() override {
        OffscreenWindow::TearDown();
        root.RemoveChildren();
    }

    // Writes down the clip whose listener is running, not the one that was hit, so the log shows
    // the way an event takes up the tree.
    void Hear(DisplayClip& clip, EventType type, const std::string& what) {
        clip.On(type, [this, what](DisplayEvent& event) { log.push_back(event.currentTarget->name + what); });
    }
    // Empties the log as well, so each comparison sees just what came since the last one.
    Log Heard() { return std::exchange(log, {}); }

    static void Button(double x, double y, bool down) {
        ScriptedInput::MovePointer(x, y);
        ScriptedInput::PointerButton(down);
        Stage::RunFrame();
    }
    static void Click(double x, double y) {
        Button(x, y, true);
        Button(x, y, false);
    }
    // The second key is held around the first, as for a shortcut; all of it falls into one frame.
    static void Tap(int key, int with = 0) {
        if (with) ScriptedInput::Key(with, true);
        ScriptedInput::Key(key, true);
        ScriptedInput::Key(key, false);
        if (with) ScriptedInput::Key(with, false);
        Stage::RunFrame();
    }
    static void Type(const std::string& text) {
        ScriptedInput::Type(text);
        Stage::RunFrame();
    }
    // Drops the alpha, so colours are compared as plain RGB.
    static uint32_t Shown(int x, int y) { return Image(Stage::Picture()).GetPixel(x, y) & 0xffffff; }

    DisplayClip& root = *Display::Root();
    Log log;
};

TEST_F(DisplayTree, APressGoesToTheTopmostClipAndUpUntilItIsStopped) {
    const ClipPtr panel = AddBox(root, "panel", {10, 10, 100, 100});
    const ClipPtr under = AddBox(*panel, "under", {0, 0, 50, 50}),
                  over = AddBox(*panel, "over", {0, 0, 20, 20});
    for (const ClipPtr& clip : {panel, under, over}) Hear(*clip, EventType::MouseDown, "");
    // Stage keeps listeners beyond the test, and this one uses the fixture, so it has to be
    // removed at the end.
    const int listener = Stage::pointerDown.Add([this] { log.push_back("stage"); });

    Click(15, 15);
    // "under" lies at the same place but is a sibling of "over", not a parent, so it hears
    // nothing.
    EXPECT_EQ(Heard(), (Log{"over", "panel", "stage"}));
    Click(150, 15);
    EXPECT_EQ(Heard(), (Log{"stage"}));
    // The press now falls through to "under", which logs it and then stops it before the panel and
    // the stage.
    over->mouseEnabled = false;
    under->On(EventType::MouseDown, [](DisplayEvent& event) { event.StopPropagation(); });
    Click(15, 15);
    EXPECT_EQ(Heard(), (Log{"under"}));
    // With its children closed to the pointer, the panel itself is what gets hit.
    panel->mouseChildren = false;
    Click(15, 15);
    EXPECT_EQ(Heard(), (Log{"panel", "stage"}));
    Stage::pointerDown.Remove(listener);
}

TEST_F(DisplayTree, AReleaseIsForNobodyWhoDidNotGetThePress) {
    const ClipPtr behind = AddBox(root, "behind", {0, 0, 100, 100});
    const ClipPtr box = AddBox(root, "box", {10, 10, 40, 20});
    for (EventType type : {EventType::MouseUp, EventType::Click}) Hear(*behind, type, "");
    const int listener = Stage::pointerUp.Add([this] { log.push_back("stage"); });

    box->On(EventType::MouseDown, [](DisplayEvent& event) { event.StopPropagation(); });
    Click(20, 20);
    // The box keeps the press from the stage, so the stage does not hear the release either.
    EXPECT_EQ(Heard(), Log());
    Button(20, 20, true);
    Button(80, 80, false);
    EXPECT_EQ(Heard(), (Log{"behind"})) << "a drag may end on any clip";
    // Runs although the listener before it stops the event, since stopping only keeps the event
    // from going further up. The release then happens over "behind", which must not take it for
    // its own.
    box->On(EventType::MouseDown, [](DisplayEvent& event) { event.currentTarget->RemoveFromParent(); });
    Click(20, 20);
    EXPECT_EQ(Heard(), Log()) << "the press has closed the box";
    Click(20, 20);
    // "behind" is there twice, once for MouseUp and once for Click.
    EXPECT_EQ(Heard(), (Log{"behind", "behind", "stage"}));
    Stage::pointerUp.Remove(listener);
}

TEST_F(DisplayTree, AClickNeedsPressAndReleaseOnOneClipAndMayDestroyIt) {
    // A weak pointer leaves the tree as the owner, so taking the clip off its parent can destroy
    // it.
    WeakClip button = AddBox(root, "button", {10, 10, 40, 20});
    button.lock()->useHandCursor = true;
    button.lock()->On(EventType::Click, [](DisplayEvent& event) { event.currentTarget->RemoveFromParent(); });
    // Added after the listener that removes the clip. It still has to run and read the name, so
    // the clip must last until the event is over.
    Hear(*button.lock(), EventType::Click, " clicked");
    Hear(*button.lock(), EventType::RollOver, " entered");
    Hear(*button.lock(), EventType::RollOut, " left");

    Button(20, 20, true);
    EXPECT_EQ(Desktop::ShownPointer(), Desktop::Pointer::Hand);
    // Pressed on the button and released beside it, then the other way round: neither is a click,
    // but the pointer enters, leaves and enters again.
    Button(100, 20, false);
    Button(100, 20, true);
    Button(20, 20, false);
    EXPECT_EQ(Heard(), (Log{"button entered", "button left", "button entered"}));
    Click(20, 20);
    EXPECT_EQ(Heard(), (Log{"button clicked"}));
    EXPECT_TRUE(button.expired());
    EXPECT_EQ(Desktop::ShownPointer(), Desktop::Pointer::Arrow);
}

// A point (x, y) of the arm lies at (100 - 2y, 20 + 2x) on the stage. The hand covers 10 to 40 by
// 0 to 5 in the arm, hence 90 to 100 across and 40 to 100 down on the stage.
TEST_F(DisplayTree, ClipsAreMeasuredAndHitWhereTheirParentsPutThem) {
    const ClipPtr arm = root.AddClip("arm", 100, 20);
    arm->rotation = 90;
    arm->scaleX = arm->scaleY = 2;
    const ClipPtr hand = AddBox(*arm, "hand", {10, 0, 30, 5});
    EXPECT_NEAR(arm->Width(), 10, 1e-9);
    EXPECT_NEAR(arm->Height(), 60, 1e-9);
    EXPECT_EQ(root.Child("arm.hand"), hand);
    EXPECT_EQ(Display::ClipAt({95, 70}), hand);
    // The hand would be here if the turn and the scale of its parent were ignored.
    EXPECT_EQ(Display::ClipAt({115, 22}), nullptr);
}

TEST_F(DisplayTree, ATimelinePlaysFromALabelToTheNextStop) {
    const ClipPtr clip = root.AddClip("clip");
    std::vector<int> shown;
    clip->SetFrames(6, [&](DisplayClip&, int frame) { shown.push_back(frame); });
    clip->AddLabel("out", 5);
    clip->AddStop(2);
    Stage::RunFrame();
    clip->GotoAndPlay("out");
    // From 5 the clip goes on to 6, starts again at 1 and halts at 2. The frames left over must
    // not show anything more.
    for (int i = 0; i < 6; ++i) Stage::RunFrame();
    EXPECT_EQ(shown, (std::vector{1, 5, 6, 1, 2}));
}

TEST_F(DisplayTree, AFieldIsEditedAsEverywhere) {
    const FieldPtr field = root.AddField("field", {10, 10, 60, 20}, {&PlainFont()}, "abc");
    field->editable = true;
    Hear(*field, EventType::FocusOut, " left");
    // To the right of the text, which puts the caret behind the "c".
    Click(65, 20);
    Type("dé😀");
    // Takes away the whole emoji, not one of its four bytes. Enter then adds no line.
    Tap(KeyReader::KEY_BACKSPACE);
    Tap(KeyReader::KEY_ENTER);
    EXPECT_EQ(field->GetText(), "abcdé");

    // Selects "dé" backwards and cuts it, which leaves "abc". Pasted at the start it gives "déabc"
    // with the caret behind the "é", so Delete removes the "a".
    Tap(KeyReader::KEY_LEFT, KeyReader::KEY_SHIFT);
    Tap(KeyReader::KEY_LEFT, KeyReader::KEY_SHIFT);
    Tap('X', KeyReader::KEY_CONTROL);
    Tap(KeyReader::KEY_HOME);
    Tap('V', KeyReader::KEY_CONTROL);
    Tap(KeyReader::KEY_DELETE);
    EXPECT_EQ(field->GetText(), "débc");

    // Drags across the whole field, so that the 7 replaces all of the text. The click outside then
    // takes the focus away, and the 8 goes nowhere.
    Button(11, 20, true);
    Button(69, 20, false);
    Type("7");
    Click(150, 100);
    Type("8");
    EXPECT_EQ(field->GetText(), "7");
    EXPECT_EQ(Heard(), (Log{"field left"}));
}

TEST_F(DisplayTree, AFieldWrapsScrollsAndShrinksToOneLine) {
    const FieldPtr field =
        root.AddField("field", {0, 0, 60, 32}, {&PlainFont()}, "one two three\nfour\r\nfive");
    // Both "\n" and "\r\n" count as a single break.
    EXPECT_EQ(field->NumLines(), 3);
    field->wordWrap = true;
    EXPECT_EQ(field->NumLines(), 4);
    field->SetScrollV(99);
    // Goes no further than the third of the four lines, where the last two are in view.
    EXPECT_EQ(field->GetScrollV(), 3);

    field->SetText("one two three\n");
    TextStrings::ReplaceTextFieldText(field);
    EXPECT_EQ(field->NumLines(), 1);
    EXPECT_EQ(field->format.size, 9);
    TextStrings::ReplaceTextFieldText(field, "far too long for any size at all");
    // Shrinking ends at size 7, even for a text that is still too long.
    EXPECT_EQ(field->format.size, 7);

    field->wordWrap = false;
    field->autoSize = TextAlign::Right;
    // The right edge stays at 60 while the field grows to the left beyond its old width.
    EXPECT_DOUBLE_EQ(field->GetBounds().Right(), 60);
    EXPECT_GT(field->Width(), 80);
}

TEST_F(DisplayTree, LiesOverTheGpuPictureAlsoInFramesThatBringNoNewOne) {
    const ClipPtr box = AddBox(root, "box", {10, 10, 20, 20});
    const int listener = Stage::frame.Add([] {
        gpu::StartRender();
        // Fills the upper half of an area of 800 x 512. In the window of 200 x 128 that is
        // everything above 64, so a point at 100 stays black.
        Utils::FillRectangle({0, 0, 800, 256}, 0xff0000ff);
        gpu::EndRender();
    });
    Stage::RunFrame();
    Stage::RunFrame();
    // From here on no frame brings a new GPU picture, so what the box uncovers has to come from
    // the last one.
    Stage::frame.Remove(listener);
    EXPECT_EQ(Shown(15, 15), 0xff0000u);
    EXPECT_EQ(Shown(55, 15), 0x0000ffu);

    box->x = 50;
    box->filter = ClipFilter::Grey;
    Stage::RunFrame();
    EXPECT_EQ(Shown(15, 15), 0x0000ffu);
    EXPECT_EQ(Shown(15, 100), 0x000000u);
    // Pure red turned grey: 0x4f is 79, about 0.31 of 255.
    EXPECT_EQ(Shown(55, 15), 0x4f4f4fu);

    box->RemoveFromParent();
    Stage::RunFrame();
    EXPECT_EQ(Shown(55, 15), 0x0000ffu);
}

TEST_F(DisplayTree, StaysOnTheScreenUntilThereIsAPictureForItsPlace) {
    gpu::StartRender();
    gpu::EndRender();
    Stage::RunFrame();  // a picture of which nothing was kept
    const ClipPtr box = AddBox(root, "box", {10, 10, 20, 20});
    Stage::RunFrame();
    box->RemoveFromParent();
    Stage::RunFrame();
    // The box is gone from the tree but still visible, as there is no picture yet to put in its
    // place.
    EXPECT_EQ(Shown(15, 15), 0xff0000u);
    const int listener = Stage::frame.Add([] {
        gpu::StartRender();
        Utils::FillRectangle({0, 0, 800, 512}, 0xff0000ff);
        gpu::EndRender();
    });
    Stage::RunFrame();
    Stage::frame.Remove(listener);
    EXPECT_EQ(Shown(15, 15), 0x0000ffu);
}

// The painter keeps its picture between updates and returns the area it has drawn anew. That area
// has to be small, and the picture has to equal one drawn from nothing.
TEST(DisplayPainting, DrawsOnlyWhatLooksDifferentAndEndsAsIfItHadDrawnAll) {
    const ClipPtr top = DisplayClip::Make();
    const ClipPtr panel = AddBox(*top, "panel", {5, 5, 150, 90}, 0x204060);
    const ClipPtr box = AddBox(*panel, "box", {10, 10, 30, 20});
    const auto image = std::make_shared<Image>(8, 8, 0xff00ff00);
    top->AddClip("picture", 170, 20)->graphics.DrawImage(image);
    const auto addLine = [&] { return top->AddField("line", {20, 60, 90, 20}, {&PlainFont()}, "FPS: 60"); };
    const FieldPtr line = addLine();
    DisplayPainter painter;
    painter.Update(*top, 200, 128);

    line->RemoveFromParent();
    // A new field that looks just like the removed one in the same place gives nothing to draw.
    addLine();
    EXPECT_EQ(painter.Update(*top, 200, 128), Rectangle());
    box->x += 5;
    // The box covered 15 to 45 across and now covers 20 to 50, at 15 to 35 down. Both places
    // together, with one pixel more on each side, are 14 to 51 by 14 to 36.
    EXPECT_EQ(painter.Update(*top, 200, 128), (Rectangle{14, 14, 37, 22}));

    // Each change is made on top of those before it, so the order matters: hiding the panel comes
    // last because nothing done to it would show afterwards. The change to the image touches no
    // clip and still has to be noticed.
    const std::function<void()> changes[] = {
        [&] { box->rotation = 30; },
        [&] { panel->cacheAsBitmap = true; },
        [&] { panel->x += 3; },
        [&] { box->filter = ClipFilter::Bevel; },
        [&] { image->SetPixel(2, 2, 0xffff0000); },
        [&] { panel->alpha = 0.5; },
        [&] { top->Field("line")->SetText("FPS: 59"); },
        [&] { panel->BringToFront(); },
        [&] { box->scaleX = 0; },
        [&] { panel->visible = false; },
    };
    for (const auto& change : changes) {
        change();
        painter.Update(*top, 200, 128);
        Image whole(200, 128);
        // The comparison picture is drawn without the cache, so a stale or shifted cache would
        // show. The setting is put back for the next round.
        const bool cached = std::exchange(panel->cacheAsBitmap, false);
        Display::Draw(*top, whole);
        panel->cacheAsBitmap = cached;
        EXPECT_TRUE(std::ranges::equal(painter.Picture()->Pixels(), whole.Pixels())) << &change - changes;
    }
}

TEST(DisplayPainting, FillsWithAPictureWhoseOriginIsFarAwayAndGoesOnAfterASliver) {
    const auto stripes = std::make_shared<Image>(2, 1, 0xff00ff00);
    stripes->SetPixel(1, 0, 0xff0000ff);
    // Fills a square with the stripes, then a red one elsewhere. The red one is checked each time,
    // as a difficult fill must not spoil the one after it.
    const auto paint = [&](const Matrix& placing) {
        Canvas canvas;
        canvas.Rect(500, 0, 10, 10);
        canvas.SetImage(stripes, placing, false);
        canvas.Fill();
        canvas.Rect(0, 0, 10, 10);
        canvas.SetColour(0xff0000);
        canvas.Fill();
        Image view(600, 10);
        view.Draw(canvas);
        EXPECT_EQ(view.GetPixel(5, 5), 0xffff0000u) << "what follows the fill";
        return view.GetPixel(502, 5);
    };
    // The middle of pixel 502 falls on (502.5 + 400000) / 4 = 100125.6 in the picture. That column
    // is odd, so the repeated pair of stripes shows its second colour, blue.
    EXPECT_EQ(paint({4, 0, 0, 4, -400000, 0}), 0xff0000ffu);  // the end of a long level, from near
    paint({1, -230, 0, 0.19, 0, 115418});                     // ground that rises almost straight up
    paint({1e-6, 0, 0, 1e-6, 0, 0});
}

TEST(DisplayPainting, FillsWithAPictureThatLeansAndGoesOn) {
    const auto picture = std::make_shared<Image>(512, 64, 0xff00ff00);
    for (double zoom : {0.2, 1.0, 4.0}) {
        for (double slope : {-900.0, -20.0, -4.0, 4.0, 20.0, 900.0}) {
            for (int x = 0; x < 1200; x += 97) {  // on some places alone it goes wrong
                Canvas canvas;
                // The last number cancels the slope at x: the top edge of the picture passes
                // through (x, 250) whatever the slope, so the small square always lies on the
                // picture.
                canvas.SetImage(picture, {zoom, slope * zoom, 0, zoom, 0, 250 - slope * x});
                canvas.Rect(x, 250, 4, 4);
                canvas.Fill();
                canvas.Rect(0, 0, 10, 10);
                canvas.SetColour(0xff0000);
                canvas.Fill();
                Image view(1300, 512);
                view.Draw(canvas);
                const bool isShown = view.GetPixel(x + 2, 252) == 0xff00ff00u;
                // On slopes steeper than 20 the picture itself may be missing, but the red square
                // after it may not.
                ASSERT_TRUE(isShown || std::abs(slope) > 20) << zoom << " " << slope << " " << x;
                ASSERT_EQ(view.GetPixel(5, 5), 0xffff0000u) << zoom << " " << slope << " " << x;
            }
        }
    }
}

TEST(Links, OnlyWebAddressesReachTheBrowser) {
    Log opened;
    Desktop::browser = [&](const std::string& address) { opened.push_back(address); };
    for (const char* address : {"", "file:///etc/passwd", "javascript:x", "http://", "http:///x", "-http://a",
                                "http://a\nb", "http://a/?b=c", "HTTPS://a"})
        Desktop::OpenLink(address);
    // The function refers to the local log, so it must not stay behind after the test.
    Desktop::browser = nullptr;
    // The scheme may be in capitals and needs a host behind it. What passes reaches the browser
    // unchanged.
    EXPECT_EQ(opened, (Log{"http://a/?b=c", "HTTPS://a"}));
}

}  // namespace
