/*
 * Hands out the samples of one recording in turn and writes them as a line of XML. StartPlayback
 * sets the position that GetNextPoint moves on and HasFinished checks.
 */
#include "game/walkthrough/WalkthroughRecording.h"

#include <algorithm>

#include "core/ExternalData.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"

WalkthroughRecordingPoint WalkthroughRecording::GetNextPoint() {
    if (list.empty()) return {};
    // The position keeps counting while the index stays at the last sample: three samples are read
    // as 0, 1, 2, 2.
    return list[std::min(playbackPos++, list.size() - 1)];
}

std::string WalkthroughRecording::ToXML() const {
    std::string poss;
    for (const WalkthroughRecordingPoint& point : list) {
        if (!poss.empty()) poss += ',';
        // The time is not written, since Add numbers the samples again on loading.
        poss += std::to_string(point.x) + ',' + std::to_string(point.y) + (point.mouseButton ? ",1" : ",0");
    }
    return "<recording" + XmlHelper::Attr("level", levelName) + XmlHelper::Attr("poss", poss) + " />\n";
}

void WalkthroughRecording::ExportXML() const {
    const std::string text = ToXML();
    Utils::print(text);
    ExternalData::OutputString(text);
}
