/*
 * Writes one line per frame, with name, fingerprint and bounds, and reads the lines of one clip
 * back in the same field order.
 */
#include "art/tools/Measuring.h"

#include <fstream>
#include <limits>

#include "core/Parallel.h"
#include "platform/Canvas.h"

bool Measuring::Write(std::span<const Clip> clips, const std::string& path) {
    std::ofstream file(path);
    // Enough digits for a double to read back exactly as it was.
    file.precision(std::numeric_limits<double>::max_digits10);
    for (const Clip& clip : clips) {
        // Sized beforehand, so that parallel frames each fill their own slot and the lines still
        // come out in frame order.
        std::vector<FrameMeasure> measures(clip.frames);
        ForEachInParallel(clip.frames, [&](int frame) {
            Canvas drawing;
            clip.draw(drawing, frame);
            measures[frame] = {drawing.Fingerprint(), drawing.Bounds()};
        });
        for (const auto& [fingerprint, box] : measures)
            file << clip.name << ' ' << fingerprint << ' ' << box.x << ' ' << box.y << ' ' << box.width << ' '
                 << box.height << '\n';
    }
    // Closing flushes what is left, so a late write error still counts in the result.
    file.close();
    return bool(file);
}

std::vector<FrameMeasure> Measuring::Read(const std::string& path, std::string_view clipName) {
    std::ifstream file(path);
    std::vector<FrameMeasure> measures;
    std::string name;
    FrameMeasure measure;
    Rectangle& box = measure.bounds;
    while (file >> name >> measure.fingerprint >> box.x >> box.y >> box.width >> box.height)
        if (name == clipName) measures.push_back(measure);
    return measures;
}
