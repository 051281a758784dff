// Shows a drawing without the game: every frame of a clip, or some of them, side by side.
//   preview CLIP OUT.png [SCALE [FIRST LAST [BACKGROUND]]]     frames count from 0, the background is RRGGBB
//   preview                                                    lists the clips
#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>

#include "art/Library.h"
#include "platform/Canvas.h"

namespace {

// Wide sheets are hard to look at: as many columns as make the sheet about as wide as high.
int Columns(int count, double width, double height) {
    return std::clamp(int(std::ceil(std::sqrt(count * height / width * 1.5))), 1, count);
}

}  // namespace

int main(int argc, char** argv) {
    if (argc < 3) {
        for (const Clip& clip : Library::AllClips())
            std::printf("%.*s %d\n", int(clip.name.size()), clip.name.data(), clip.frames);
        return 0;
    }
    const Clip* clip = Library::FindClip(argv[1]);
    if (!clip) return std::fprintf(stderr, "no drawing is called %s\n", argv[1]), 1;
    const double scale = argc > 3 ? std::atof(argv[3]) : 1;
    const int first = argc > 5 ? std::atoi(argv[4]) : 0,
              last = argc > 5 ? std::atoi(argv[5]) : clip->frames - 1;
    const auto background = uint32_t(argc > 6 ? std::strtoul(argv[6], nullptr, 16) : 0x8d86a0);

    std::vector<Canvas> frames(size_t(last - first + 1));
    double left = 0, top = 0, right = 1, bottom = 1;
    for (int i = first; i <= last; ++i) {
        Canvas& frame = frames[size_t(i - first)];
        clip->draw(frame, i);
        const Rectangle box = frame.Bounds();
        left = std::min(left, box.x), top = std::min(top, box.y);
        right = std::max(right, box.Right()), bottom = std::max(bottom, box.Bottom());
        std::printf("frame %d: x %.1f to %.1f, y %.1f to %.1f\n", i, box.x, box.Right(), box.y, box.Bottom());
    }
    const double width = right - left + 8, height = bottom - top + 8;
    const int columns = Columns(int(frames.size()), width, height);
    const int rows = (int(frames.size()) + columns - 1) / columns;
    Bitmap sheet(int(width * scale * columns), int(height * scale * rows));
    for (size_t i = 0; i < sheet.pixels.size(); i += 4) {
        for (int c = 0; c < 3; ++c) sheet.pixels[i + size_t(c)] = uint8_t(background >> (16 - 8 * c) & 255);
        sheet.pixels[i + 3] = 255;
    }
    for (size_t i = 0; i < frames.size(); ++i) {
        const Bitmap picture =
            frames[i].Rasterise(int(width * scale), int(height * scale),
                                {scale, 0, 0, scale, (4 - left) * scale, (4 - top) * scale});
        const int x0 = int(i) % columns * picture.width, y0 = int(i) / columns * picture.height;
        for (int y = 0; y < picture.height && y0 + y < sheet.height; ++y)
            for (int x = 0; x < picture.width && x0 + x < sheet.width; ++x)
                for (int c = 0; c < 3; ++c) {
                    const uint8_t* from = picture.At(x, y);
                    uint8_t& to = sheet.At(x0 + x, y0 + y)[c];
                    to = uint8_t((from[c] * from[3] + to * (255 - from[3])) / 255);
                }
    }
    return sheet.SavePng(argv[2]) ? 0 : 1;
}
