// What the pointer did in one level, tick by tick.
#pragma once
#include <string>
#include <utility>
#include <vector>

struct WalkthroughRecordingPoint {
    WalkthroughRecordingPoint Clone() const { return *this; }
    bool operator==(const WalkthroughRecordingPoint&) const = default;

    int x = 0, y = 0;  // in the design area, so that it plays in a window of any size
    bool mouseButton = false;
    int time = 0;  // its index in the recording
};

class WalkthroughRecording {
public:
    explicit WalkthroughRecording(std::string name) : levelName(std::move(name)) {}

    void Add(int x, int y, bool button) { list.push_back({x, y, button, time++}); }

    void StartPlayback() { playbackPos = 0; }
    // True when at most the last sample is left.
    bool HasFinished() const { return playbackPos + 1 >= list.size(); }
    // Past the end the last one, again and again.
    WalkthroughRecordingPoint GetNextPoint();

    // Its line of the level file. The second also prints it and hands it to ExternalData::OutputString.
    std::string ToXML() const;
    void ExportXML() const;

    std::string levelName;
    std::vector<WalkthroughRecordingPoint> list;

private:
    int time = 0;  // of the next sample
    size_t playbackPos = 0;
};
