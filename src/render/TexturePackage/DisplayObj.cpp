/*
 * Keeps a sprite's frames, reads and writes them as XML, and answers questions about them by
 * number or label. The getters for a frame's size, offsets and picture ask DoesFrameExist before
 * they index the list, so a wrong number yields 0, null or an empty result. Labels are not part of
 * the XML: Save leaves them out and Load clears them.
 */
#include "render/TexturePackage/DisplayObj.h"

#include <algorithm>

#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"

void DisplayObj::Load(const XmlElement& element) {
    name = XmlHelper::GetAttrString(element.Attribute("name"));
    origName = XmlHelper::GetAttrString(element.Attribute("origName"));
    currentFrame = 0;
    modifier = nullptr;
    origClip.reset();
    labels.clear();
    frames.clear();
    for (const XmlElement& frame : element.Children("frame")) frames.emplace_back().Load(frame);
}

std::string DisplayObj::Save() const {
    std::string text = "<object " + XmlHelper::Attr("flags", 0) + XmlHelper::Attr("name", name) +
                       XmlHelper::Attr("origName", origName) + ">\n";
    for (const DisplayObjFrame& frame : frames) text += frame.Save();
    return text + "</object>\n";
}

DisplayObjFrame* DisplayObj::GetFrame(int frame) {
    // The pointer leads into the frames vector, so it is good only until that is refilled or
    // grows, as in Load.
    return DoesFrameExist(frame) ? &frames[size_t(frame)] : nullptr;
}

int DisplayObj::GetRandomFrame() const {
    // A sprite without frames also answers 0, so the result may be a frame that doesn't exist.
    return frames.size() < 2 ? 0 : Utils::RandBetweenInt(0, GetNumFrames() - 1);
}

void DisplayObj::SetFrame(int frame) {
    // The order matters for a sprite without frames: min gives -1 and max then lifts it to 0. With
    // three frames, 7 becomes 2 and -4 becomes 0.
    currentFrame = std::max(std::min(frame, GetNumFrames() - 1), 0);
}

int DisplayObj::GetFrameIndexLabel(std::string_view label) const {
    // A label on the first frame gives 0 as well; DoesFrameIndexLabelExist tells that from a
    // missing one.
    const auto found = std::ranges::find(labels, label, &DisplayObjLabel::labelName);
    return found == labels.end() ? 0 : found->frameIndex;
}

bool DisplayObj::DoesFrameIndexLabelExist(std::string_view label) const {
    return std::ranges::find(labels, label, &DisplayObjLabel::labelName) != labels.end();
}

std::string DisplayObj::GetLabelAtThisFrame(int frame) const {
    const auto found = std::ranges::find(labels, frame, &DisplayObjLabel::frameIndex);
    return found == labels.end() ? "" : found->labelName;
}

int DisplayObj::GetWidth(int frame) const {
    // The fraction is cut off, not rounded: 31.9 texels count as 31.
    return DoesFrameExist(frame) ? int(frames[size_t(frame)].sourceRect.width) : 0;
}

int DisplayObj::GetHeight(int frame) const {
    return DoesFrameExist(frame) ? int(frames[size_t(frame)].sourceRect.height) : 0;
}

double DisplayObj::GetXOffset(int frame) const {
    return DoesFrameExist(frame) ? frames[size_t(frame)].xoffset : 0;
}

double DisplayObj::GetXOffsetXF(int frame) const {
    return DoesFrameExist(frame) ? frames[size_t(frame)].GetXOffsetXF() : 0;
}

double DisplayObj::GetYOffset(int frame) const {
    return DoesFrameExist(frame) ? frames[size_t(frame)].yoffset : 0;
}

gpuTex* DisplayObj::GetTexture(int frame) const {
    return DoesFrameExist(frame) ? frames[size_t(frame)].gpuTexture : nullptr;
}

Rectangle DisplayObj::GetSourceRect(int frame) const {
    return DoesFrameExist(frame) ? frames[frame].sourceRect : Rectangle();
}

std::shared_ptr<Image> DisplayObj::GetBitmapData(int frame) {
    return DoesFrameExist(frame) ? frames[frame].GetBitmapData() : nullptr;
}

void DisplayObj::DisposeOf() {
    // The frames themselves stay in the list, so their number doesn't change.
    for (DisplayObjFrame& frame : frames) frame.Remove();
    origClip.reset();
}
