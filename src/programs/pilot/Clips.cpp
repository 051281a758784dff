#include "programs/pilot/Clips.h"

#include "core/Numbers.h"
#include "core/ScreenSize.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/Display.h"
#include "platform/display/TextField.h"
#include "programs/pilot/Script.h"

namespace {

// The hindmost first.
std::vector<ClipPtr> AllClips(const ClipPtr& top = Display::Root()) {
    std::vector<ClipPtr> clips{top};
    for (const ClipPtr& child : top->Children())
        for (const ClipPtr& clip : AllClips(child)) clips.push_back(clip);
    return clips;
}

bool IsSeen(const DisplayClip& clip) {
    return clip.visible && (!clip.Parent() || IsSeen(*clip.Parent()));
}

std::string PathOf(const DisplayClip& clip) {
    return (clip.Parent() ? PathOf(*clip.Parent()) : "") + "." + clip.name;
}

ClipPtr FindClip(const std::string& name) {
    ClipPtr found;
    for (const ClipPtr& clip : AllClips())
        if (PathOf(*clip).ends_with("." + name) && (!found || IsSeen(*clip) || !IsSeen(*found))) found = clip;
    return found;
}

// Such as clip.inputText.text. A clip that isn't there isn't visible.
std::optional<std::string> ReadClip(const std::string& name) {
    constexpr std::string_view start = "clip.";
    const size_t dot = name.rfind('.');
    if (!name.starts_with(start) || dot < start.size()) return std::nullopt;
    const ClipPtr clip = FindClip(name.substr(start.size(), dot - start.size()));
    const std::string field = name.substr(dot + 1);
    if (field == "visible") return clip && IsSeen(*clip) ? "true" : "false";
    if (!clip) return std::nullopt;
    if (field == "frame") return NumberToText(clip->CurrentFrame());
    if (field == "x") return NumberToText(clip->x);
    if (field == "y") return NumberToText(clip->y);
    if (const auto text = std::dynamic_pointer_cast<TextField>(clip); text && field == "text")
        return text->GetText();
    return std::nullopt;
}

// clip NAME X Y [FRAME] puts a clip of the library into the design area, to look at it.
void ShowClip(const Words& words) {
    const ClipPtr clip = Display::Root()->AddChild(ClipLibrary::Create(words[1]));
    if (!clip) Fail("there is no clip " + words[1]);
    clip->x = Number(words[2]) * ScreenSize::fullScreenScale;
    clip->y = Number(words[3]) * ScreenSize::fullScreenScale;
    ScreenSize::ScaleClip(*clip);
    if (words.size() > 4) clip->GotoAndStop(WholeNumber(words[4]));
}

const Commands commands{{"clip", {3, 4, When::Running, ShowClip}}};
const ReadingFamilies families{{"clip.PATH.FIELD", ReadClip}};

}  // namespace

std::optional<Point> PlaceOfClip(const std::string& name) {
    const ClipPtr clip = FindClip(name);
    if (!clip || !IsSeen(*clip)) return std::nullopt;
    const Rectangle box = clip->GetBounds(clip->GetStageMatrix());
    return Point{box.x + box.width / 2, box.y + box.height / 2};
}

std::vector<ShownText> TextsOfClips() {
    std::vector<ShownText> texts;
    for (const ClipPtr& clip : AllClips())
        if (const auto field = std::dynamic_pointer_cast<TextField>(clip); field && IsSeen(*field))
            texts.push_back({field->LocalToGlobal({}), field->GetText()});
    return texts;
}
