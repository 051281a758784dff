// Shows a stage as a rider would see it, without the game: backdrop, road, roadside and the bike, in the
// sizes and with the pixels that the game has. Run it from the project's root.
//   postcard STAGE OUT.png [HEADING [BEND [SEED]]]     stages count from 0, the heading is in degrees
#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <fstream>
#include <iterator>
#include <map>
#include <numbers>

#include "art/Library.h"
#include "art/places/Dice.h"
#include "platform/Canvas.h"
#include "platform/Xml.h"

namespace {

constexpr int width = 800, height = 512, ahead = 480;
// The lens divided by a distance gives pixels per world unit: about 5.5 at a distance of 100.
constexpr double lens = 554.26, step = 20, halfRoad = 100, cameraBack = 100, cameraUp = 38;
constexpr double unit = 0.08;  // world units of a drawing's unit at scale 1

// Indexed by stage, and the start of the group names in the road data, so the order must be that
// of the stage table.
constexpr const char* places[12] = {"meadow", "canyon", "coast", "forest", "city", "meadow",
                                    "snow",   "canyon", "coast", "forest", "city", "snow"};

// Where the middle of the road lies on the screen, and how many pixels a world unit takes there.
struct Spot {
    double x, y, scale;
};

// The road from the camera on, with a steady bend and a rise that ends in a crest.
class Track {
public:
    explicit Track(double bend) {
        double heading = 0, x = 0, z = 0;
        for (int i = 0; i < ahead; ++i) {
            // The first five points are level. From there the road climbs to 140 near point 155,
            // where the cosine reaches -1, and then falls away behind the crest.
            const double rise = 70 * (1 - std::cos(std::max(i - 4, 0) / 48.0));
            points.push_back({x, rise, z});
            // The bend is in degrees per segment. It grows over the first 40 segments, so the road
            // starts straight, and the cosine turns it the other way after about 204.
            heading += bend * std::min(i / 40.0, 1.0) * std::cos(i / 130.0) * std::numbers::pi / 180;
            x += step * std::sin(heading), z += step * std::cos(heading);
        }
        // Point 5 lies cameraBack ahead, where the bike is; the camera tilts along the slope up to
        // it.
        pitch = std::atan(points[5].y / cameraBack);
    }

    Spot Project(int i) const {
        // Stepping back from point 5 along the tilt cancels its height, which leaves the eye
        // cameraUp above the start of the road.
        const double eye = points[5].y + cameraUp - cameraBack * std::tan(pitch);
        const double y = points[size_t(i)].y - eye, z = points[size_t(i)].z;
        // Turns height and distance by the pitch into the camera's own up and forward. The index
        // isn't checked and must be from 0 to ahead - 1.
        const double up = y * std::cos(pitch) - z * std::sin(pitch),
                     far = y * std::sin(pitch) + z * std::cos(pitch);
        // The lower limit of 6 keeps points at or behind the camera from dividing by zero or
        // flipping over.
        const double scale = lens / std::max(far + 0.4, 6.0);
        return {width / 2 + points[size_t(i)].x * scale, height / 2 - up * scale, scale};
    }

    double pitch = 0;

private:
    struct Place {
        double x, y, z;
    };
    std::vector<Place> points;
};

void Mix(uint8_t* to, const std::array<double, 4>& colour) {
    // Alpha runs to 255 and the 0.5 rounds to the nearest value: 100 under a colour of 200 at
    // alpha 128 becomes 150.
    for (size_t c = 0; c < 3; ++c) to[c] = uint8_t(to[c] + (colour[c] - to[c]) * colour[3] / 255 + 0.5);
    to[3] = 255;
}

// The colour between four pixels. Colours count by their alpha, so that clear pixels don't darken an edge.
std::array<double, 4> Sample(const Bitmap& from, double x, double y) {
    std::array<double, 4> sum{};
    // Pixel centres lie at halves, hence the shift. At x = 3.2 the pixels 2 and 3 count 0.3 and
    // 0.7.
    const int left = int(std::floor(x - 0.5)), top = int(std::floor(y - 0.5));
    for (int j = 0; j < 2; ++j)
        for (int i = 0; i < 2; ++i) {
            // Neighbours outside the picture count as clear, so its border fades out softly.
            if (left + i < 0 || top + j < 0 || left + i >= from.width || top + j >= from.height) continue;
            const double share = (1 - std::abs(x - 0.5 - left - i)) * (1 - std::abs(y - 0.5 - top - j));
            const uint8_t* pixel = from.At(left + i, top + j);
            for (size_t c = 0; c < 3; ++c) sum[c] += pixel[c] * share * pixel[3];
            sum[3] += pixel[3] * share;
        }
    // Takes the alpha out of the colour sum again. A wholly clear spot is left at zero, and Mix
    // then keeps the screen as it is.
    for (size_t c = 0; c < 3 && sum[3] > 0; ++c) sum[c] /= sum[3];
    return sum;
}

// A drawing as the game holds it: few pixels, to be stretched.
struct Sprite {
    // The picture is in pixels; the box is the same area in the drawing's units and tells where it
    // lies around the foot.
    Bitmap picture;
    Rectangle box;
};

const Sprite& Find(const std::string& name, int frame, double raster) {
    // Drawings are made once and kept. The raster isn't part of the key, so a clip has to be asked
    // for at one raster throughout. A map doesn't move its entries, so references stay good while
    // others are added.
    static std::map<std::pair<std::string, int>, Sprite> sprites;
    const auto [found, isNew] = sprites.try_emplace({name, frame});
    const Clip* clip = Library::FindClip(name);
    // An unknown clip or a frame past its last one leaves an empty sprite in the cache.
    if (isNew && clip && frame < clip->frames) {
        Canvas canvas;
        clip->draw(canvas, frame);
        const Rectangle box = canvas.Bounds();
        // The matrix scales by the raster and moves the upper left corner of the box to pixel 0,
        // 0; rounding up keeps the last partial row and column.
        found->second = {
            canvas.Rasterise(int(std::ceil(box.width * raster)), int(std::ceil(box.height * raster)),
                             {raster, 0, 0, raster, -box.x * raster, -box.y * raster}),
            box};
    }
    return found->second;
}

// Everything below the row `crest` stays hidden behind a nearer hill.
void Draw(Bitmap& screen, const Sprite& sprite, Point foot, double scale, bool mirrored, double crest) {
    const Rectangle& box = sprite.box;
    // Mirroring turns the box about the foot, not about its own middle: one from -20 to 60 then
    // lies from -60 to 20.
    const double left = foot.x + (mirrored ? -box.Right() : box.x) * scale, top = foot.y + box.y * scale;
    const double right = left + box.width * scale, bottom = std::min(top + box.height * scale, crest);
    for (int y = std::max(int(top), 0); y < std::min(int(bottom + 1), height); ++y)
        for (int x = std::max(int(left), 0); x < std::min(int(right + 1), width); ++x) {
            double u = (x + 0.5 - left) / (right - left);
            if (mirrored) u = 1 - u;
            // Measured on the full height, not on the bottom cut by the crest, so a hill hides the
            // lower part instead of squashing the picture.
            const double v = (y + 0.5 - top) / (box.height * scale);
            Mix(screen.At(x, y), Sample(sprite.picture, u * sprite.picture.width, v * sprite.picture.height));
        }
}

void DrawBackdrop(Bitmap& screen, int stage, double heading, double pitch) {
    const Sprite& sky = Find("roller_bg", stage, 1);
    // The backdrop is 2048 pixels round, so 90 degrees shift it by 512. Adding 4096 below keeps
    // the column from going negative up to a heading of 720.
    const int shift = int(heading / 360 * 2048), drop = int(pitch * 180 / std::numbers::pi * 512 / 45);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
            std::copy_n(sky.picture.At((x - shift + 4096) % 2048, y - height / 2 - drop + 512), 4,
                        screen.At(x, y));
}

void DrawRoad(Bitmap& screen, int stage, const Track& track) {
    const Bitmap &road = Find("roadtex", stage, 1).picture, &verge = Find("sidetex", stage, 1).picture;
    // The highest row painted so far. Segments come from near to far, so each row belongs to the
    // nearest one, and road behind a crest stays hidden until it rises above this row.
    double horizon = height;
    for (int i = 0; i + 1 < ahead; ++i) {
        const Spot near = track.Project(i), far = track.Project(i + 1);
        for (int y = std::min(int(near.y), height - 1); y > far.y && y >= 0; --y) {
            if (y >= horizon) continue;
            horizon = y;
            const double t = std::clamp((near.y - y) / (near.y - far.y), 0.0, 1.0);
            const double half = halfRoad * (near.scale + (far.scale - near.scale) * t);
            const double left = near.x + (far.x - near.x) * t - half;
            // A segment uses 1.5 rows of the texture. The mask wraps at 512 and needs that power
            // of two; subtracting from 511 puts the far end of the texture upwards.
            const int row = 511 - (int((i + t + 40) * 1.5) & 511);
            for (int x = 0; x < width; ++x) {
                const double across = (x - left) / (half * 2);
                const bool onRoad = across >= 0 && across < 1;
                // On the verge one texture spans 800/512 road widths. Taking the floor away below
                // wraps the left side too: -0.5 becomes -0.32 and then 0.68.
                const double u = onRoad ? across : across * 512 / 800;
                const Bitmap& from = onRoad ? road : verge;
                std::copy_n(from.At(int((u - std::floor(u)) * 512) & 511, row), 4, screen.At(x, y));
            }
        }
    }
}

struct Billboard {
    std::string clip;
    int frame = 0;
    double scale = 1;
    bool flips = true;
};

// The roadside pictures of a group, by the data that the game reads.
std::vector<Billboard> ReadGroup(const std::string& name) {
    // The file is read and parsed on the first call and kept for the later groups.
    static const std::string text = [] {
        std::ifstream file("data/Road_Data.xml");
        return std::string(std::istreambuf_iterator<char>(file), {});
    }();
    static const XmlDocument data(text);
    std::vector<Billboard> found;
    const auto text_of = [](const XmlElement& element, const char* attribute) {
        return std::string(element.Attribute(attribute).value_or(""));
    };
    // Members keep the order of the data, and a name listed twice is found twice, which makes it
    // likelier to be picked. Frames count from 1 there and from 0 here; a picture flips unless the
    // data says false.
    for (const XmlElement& group : data.Root().Children("billboardgroup"))
        for (const XmlElement& member : group.Children("bb"))
            for (const XmlElement& row : data.Root().Children("billboard"))
                if (text_of(group, "name") == name && text_of(row, "name") == text_of(member, "name"))
                    found.push_back({text_of(row, "clip"), std::atoi(text_of(row, "frame").c_str()) - 1,
                                     std::atof(text_of(row, "scale").c_str()),
                                     text_of(row, "usexflip") != "false"});
    return found;
}

void DrawRoadside(Bitmap& screen, const std::string& place, const Track& track, int seed) {
    // The pointer leads into the groups below, which stay unchanged until everything is drawn.
    struct Thing {
        int segment;
        double across;
        const Billboard* billboard;
        bool mirrored;
    };
    const std::vector<Billboard> groups[] = {ReadGroup(place + "_big"), ReadGroup(place + "_small"),
                                             ReadGroup("general"), ReadGroup(place + "_giant"),
                                             ReadGroup(place + "_landmark")};
    // One row for each group above, in the same order. Distances are in half road widths from the
    // middle, so 1.9 means 190 world units, and values above 1 keep the foot off the road.
    constexpr struct {
        int spacing;
        double from, to;
    } rows[] = {{26, 1.9, 5.2}, {9, 1.35, 3.4}, {90, 1.5, 1.9}, {70, 4.8, 10}, {130, 2.8, 4}};
    std::vector<Thing> things;
    Dice dice(seed);
    for (size_t kind = 0; kind < std::size(groups); ++kind)
        for (const int side : {-1, 1})
            for (int i = 9 + dice.Below(rows[kind].spacing); i < 300; i += rows[kind].spacing) {
                // An empty group has nothing to choose from, and its size must not reach the dice.
                if (groups[kind].empty()) continue;
                const Billboard& billboard = groups[kind][size_t(dice.Below(int(groups[kind].size())))];
                things.push_back({i + dice.Below(5), side * dice.Between(rows[kind].from, rows[kind].to),
                                  &billboard, billboard.flips && side > 0});
            }
    // Far things are painted first so that near ones cover them; within a segment the order of the
    // groups holds.
    std::ranges::stable_sort(things, std::greater{}, &Thing::segment);
    std::vector<double> crests(ahead, height);
    // For each segment, the highest screen row that any nearer road point reaches.
    for (int i = 1; i < ahead; ++i)
        crests[size_t(i)] = std::min(crests[size_t(i - 1)], track.Project(i - 1).y);
    for (const Thing& thing : things) {
        const Spot spot = track.Project(thing.segment);
        // If the nearer road stays lower on the screen than the foot, nothing is cut. With a crest
        // at row 280 and a foot at 300, the foot is behind the hill and what lies below 280 is
        // hidden.
        const double crest = crests[size_t(thing.segment)];
        Draw(screen, Find(thing.billboard->clip, thing.billboard->frame, 0.4),
             {spot.x + thing.across * halfRoad * spot.scale, spot.y},
             spot.scale * unit * thing.billboard->scale, thing.mirrored, crest > spot.y ? height : crest);
    }
}

// The player in red, upright.
void DrawBike(Bitmap& screen) {
    constexpr double scale = 0.88;
    for (const char* layer : {"player_base", "wheel", "player_body"}) {
        // A copy, since the tint below would otherwise change the cached sprite.
        Sprite sprite = Find(layer, 7, 1);
        if (sprite.picture.pixels.empty()) continue;
        // Multiplying turns white into the red and leaves black as it is; alpha, the fourth byte,
        // isn't touched.
        if (layer == std::string("player_body"))
            for (size_t i = 0; i < sprite.picture.pixels.size(); i += 4)
                for (size_t c = 0; c < 3; ++c)
                    sprite.picture.pixels[i + c] =
                        uint8_t(sprite.picture.pixels[i + c] * std::array{255, 59, 47}[c] / 255);
        // The foot is where point 5 of the road projects: 256 + 38 * 5.52 is about 466.
        Draw(screen, sprite, {400, 466}, scale, false, height);
    }
}

}  // namespace

int main(int argc, char** argv) {
    if (argc < 3) return std::fprintf(stderr, "postcard STAGE OUT.png [HEADING [BEND [SEED]]]\n"), 1;
    const int stage = std::clamp(std::atoi(argv[1]), 0, 11);
    // The track comes before any painting, since its pitch also places the backdrop.
    const Track track(argc > 4 ? std::atof(argv[4]) : 0.2);
    Bitmap screen(width, height);
    // Each layer paints over the one before: sky, road, roadside, bike.
    DrawBackdrop(screen, stage, argc > 3 ? std::atof(argv[3]) : 0, track.pitch);
    DrawRoad(screen, stage, track);
    DrawRoadside(screen, places[stage], track, argc > 5 ? std::atoi(argv[5]) : 1);
    DrawBike(screen);
    return screen.SavePng(argv[2]) ? 0 : 1;
}
