// Shows a drawing without the game: every frame of a clip, or some of them, side by side.
//   preview CLIP OUT.png [SCALE [FIRST LAST [BACKGROUND]]]     frames count from 0, the background is RRGGBB
//   preview                                                    lists the clips
// With --2d in front, the side-view game's version of a clip that both games have is shown.
// Clips that the game lays on each other are joined by a plus, each with its tint if it has one:
//   preview shadow+player_base+player_body:ff3b2f OUT.png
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

struct Layer {
    const Clip* clip;
    uint32_t tint;
};

std::string_view FirstName(std::string_view names) {
    return names.substr(0, names.find_first_of("+:"));
}

// Empty when a name is unknown.
std::vector<Layer> FindLayers(std::string_view names) {
    std::vector<Layer> layers;
    for (size_t start = 0; start <= names.size();) {
        const size_t end = std::min(names.find('+', start), names.size());
        const std::string name(names.substr(start, end - start));
        const size_t colon = name.find(':');
        const Clip* clip = Library::FindClip(std::string_view(name).substr(0, colon));
        if (!clip)
            return std::fprintf(stderr, "no drawing is called %s\n", name.c_str()), std::vector<Layer>();
        const unsigned long tint =
            colon < name.size() ? std::strtoul(&name[colon + 1], nullptr, 16) : 0xffffff;
        layers.push_back({clip, uint32_t(tint)});
        start = end + 1;
    }
    return layers;
}

// Lays a picture on the sheet, its colours multiplied by the tint.
void Lay(Bitmap& sheet, const Bitmap& picture, int left, int top, uint32_t tint) {
    for (int y = 0; y < picture.height && top + y < sheet.height; ++y)
        for (int x = 0; x < picture.width && left + x < sheet.width; ++x)
            for (int c = 0; c < 3; ++c) {
                const uint8_t* from = picture.At(x, y);
                const int colour = from[c] * int(tint >> (16 - 8 * c) & 255) / 255;
                uint8_t& to = sheet.At(left + x, top + y)[c];
                to = uint8_t((colour * from[3] + to * (255 - from[3])) / 255);
            }
}

}  // namespace

int main(int argc, char** argv) {
    const bool sideView = argc > 1 && std::string_view(argv[1]) == "--2d";
    if (sideView) {
        --argc;
        ++argv;
    }
    if (sideView || argc < 3 || !Library::FindClip(FirstName(argv[1]))) Library::UseSideView();
    if (argc < 3) {
        for (const Clip& clip : Library::AllClips())
            std::printf("%.*s %d\n", int(clip.name.size()), clip.name.data(), clip.frames);
        return 0;
    }
    const std::vector<Layer> layers = FindLayers(argv[1]);
    if (layers.empty()) return 1;
    const double scale = argc > 3 ? std::atof(argv[3]) : 1;
    const int first = argc > 5 ? std::atoi(argv[4]) : 0,
              last = argc > 5 ? std::atoi(argv[5]) : layers[0].clip->frames - 1;
    const auto background = uint32_t(argc > 6 ? std::strtoul(argv[6], nullptr, 16) : 0x8d86a0);

    const int count = last - first + 1;
    std::vector<Canvas> frames;  // all layers of the first frame, then of the next
    double left = 0, top = 0, right = 1, bottom = 1;
    for (int i = first; i <= last; ++i) {
        for (const Layer& layer : layers) {
            Canvas& frame = frames.emplace_back();
            layer.clip->draw(frame, i);
            const Rectangle box = frame.Bounds();
            left = std::min(left, box.x), top = std::min(top, box.y);
            right = std::max(right, box.Right()), bottom = std::max(bottom, box.Bottom());
            std::printf("frame %d: x %.1f to %.1f, y %.1f to %.1f\n", i, box.x, box.Right(), box.y,
                        box.Bottom());
        }
    }
    const double width = right - left + 8, height = bottom - top + 8;
    const int columns = Columns(count, width, height);
    const int rows = (count + columns - 1) / columns;
    Bitmap sheet(int(width * scale * columns), int(height * scale * rows));
    for (size_t i = 0; i < sheet.pixels.size(); i += 4) {
        for (int c = 0; c < 3; ++c) sheet.pixels[i + size_t(c)] = uint8_t(background >> (16 - 8 * c) & 255);
        sheet.pixels[i + 3] = 255;
    }
    for (size_t i = 0; i < frames.size(); ++i) {
        const Bitmap picture =
            frames[i].Rasterise(int(width * scale), int(height * scale),
                                {scale, 0, 0, scale, (4 - left) * scale, (4 - top) * scale});
        const int place = int(i / layers.size());
        Lay(sheet, picture, place % columns * picture.width, place / columns * picture.height,
            layers[i % layers.size()].tint);
    }
    return sheet.SavePng(argv[2]) ? 0 : 1;
}
