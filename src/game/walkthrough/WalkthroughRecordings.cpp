/*
 * Keeps a list of recordings, filled from the level file and added to as levels are recorded.
 * Lookup goes by level name and takes the first match; AddRecording uses the same lookup to choose
 * between replacing and appending. The exported text is put together from each recording's own
 * ToXML.
 */
#include "game/walkthrough/WalkthroughRecordings.h"

#include <algorithm>

#include "core/ExternalData.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"

void WalkthroughRecordings::InitOnce() {
    list.clear();
    LoadXML();
}

void WalkthroughRecordings::LoadXML() {
    constexpr size_t fieldsPerSample = 3;
    for (const XmlElement& element : ExternalData::levelsXml.Root().Children("recording")) {
        // The reference holds only until the list grows, so the samples are added before the next
        // element gets its entry.
        WalkthroughRecording& recording =
            list.emplace_back(XmlHelper::GetAttrString(element.Attribute("level")));
        const std::vector<std::string> fields = Utils::Split(element.Attribute("poss").value_or(""));
        // Takes whole samples only: seven fields give two, and the last field is dropped.
        for (size_t i = 0; i + fieldsPerSample <= fields.size(); i += fieldsPerSample)
            recording.Add(TextToInt(fields[i]), TextToInt(fields[i + 1]), TextToInt(fields[i + 2]) == 1);
    }
}

WalkthroughRecording* WalkthroughRecordings::GetByLevelName(std::string_view levelName) {
    const auto found = std::ranges::find(list, levelName, &WalkthroughRecording::levelName);
    return found == list.end() ? nullptr : &*found;
}

void WalkthroughRecordings::AddRecording(WalkthroughRecording recording) {
    // Has to come before the moves below, which may take the contents away.
    recording.ExportXML();
    if (WalkthroughRecording* earlier = GetByLevelName(recording.levelName))
        *earlier = std::move(recording);
    else
        list.push_back(std::move(recording));
}

std::string WalkthroughRecordings::ToXML() {
    std::string text;
    for (const WalkthroughRecording& recording : list) text += recording.ToXML();
    return text;
}

void WalkthroughRecordings::ExportXML() {
    const std::string text = ToXML();
    Utils::print(text);
    ExternalData::OutputString(text);
}
