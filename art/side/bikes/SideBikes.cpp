/*
 * Draws a bike from its row in a table: the body is a model with its rider, built and printed at
 * each call, and the wheels are flat drawings placed on the axles. The rows measure in drawing
 * units with y downward, the models in metres with y upward, and DrawBody converts between them.
 * Neither the bike nor the rider is checked, so they must be 0 to 7 and 0 or 1.
 */
#include "art/side/bikes/SideBikes.h"

#include "art/bikes/Posterizer.h"
#include "art/bikes/RiderModel.h"
#include "art/side/bikes/Machines.h"
#include "art/side/bikes/SideWheels.h"

namespace {

using Palette::bikePaints, Palette::gold, Palette::paper;

constexpr double unitsPerMetre = 54;
constexpr uint32_t chrome = Dyes::metal.colour;

struct SideBike {
    Machine (*build)(Machines::Axle front);
    Point rearAxle, frontAxle;
    uint32_t paints[2];  // by rider
    SideWheel wheel;
};

// The position in this table is the bike's number for every caller, so reordering rows changes
// which bike a clip shows.
const SideBike bikes[SideBikes::count] = {
    {Machines::Racer, {-44, 16}, {46, 18}, {bikePaints[0], bikePaints[7]}, {gold, 5, 1.8}},
    {Machines::Scooter, {-35, 16}, {40, 15}, {bikePaints[1], 0xff8fb8}, {paper, 6, 6, false, true}},
    {Machines::Scrambler, {-42, 18}, {49, 18}, {bikePaints[3], bikePaints[4]}, {chrome, 10, 0.5, true}},
    {Machines::CafeRacer, {-40, 20}, {43, 21}, {bikePaints[2], 0x2aa66a}, {chrome, 12, 0.4}},
    {Machines::Chopper, {-44, 21}, {52, 19}, {bikePaints[5], bikePaints[4]}, {chrome, 7, 1, false, true}},
    {Machines::Tourer, {-49, 19}, {47, 20}, {bikePaints[7], 0xc23a6b}, {chrome, 3, 3}},
    {Machines::Rocket, {-46, 16}, {48, 16}, {bikePaints[4], bikePaints[1]}, {gold, 4, 3.4}},
    {Machines::Courier, {-43, 19}, {53, 17}, {0x2aa6a0, bikePaints[2]}, {paper, 8, 0.6}},
};

}  // namespace

void SideBikes::DrawBody(Canvas& canvas, int bike, int rider, double zoom) {
    const SideBike& row = bikes[bike];
    const double axleHeight = Workshop::rearAxle.y;
    // The Racer's axles are 90 units apart, which gives 1.667 metres, and its front axle is 2
    // units lower on the canvas, so 0.037 metres are taken off the height.
    Machine machine = row.build({(row.frontAxle.x - row.rearAxle.x) / unitsPerMetre,
                                 axleHeight - (row.frontAxle.y - row.rearAxle.y) / unitsPerMetre});
    // The rider joins the model before printing, so that he and the machine can cover parts of
    // each other.
    machine.model.Add(RiderModel::Build(RiderPose::Seated(machine.seat, rider == 1)));

    // From so far away that the wheels, which are flat, fit.
    const View view{.scale = unitsPerMetre, .distance = 60, .height = 0.8, .turn = 90};
    canvas.Save();
    // The model's origin lies below its rear axle by the axle's height. Moving down by as much
    // puts the axle itself on the row's place, where the wheel is drawn.
    canvas.Translate(row.rearAxle.x, row.rearAxle.y + axleHeight * unitsPerMetre);
    // The grain shrinks as the picture grows: a zoom of 3 gives 0.05. Zoom must not be 0.
    PrintModel(canvas, machine.model, view, {.paint = row.paints[rider], .grain = 0.15 / zoom, .line = 1.15});
    canvas.Restore();
}

void SideBikes::DrawWheel(Canvas& canvas, int bike) {
    bikes[bike].wheel.Draw(canvas);
}

void SideBikes::DrawWhole(Canvas& canvas, int bike, int rider, double zoom) {
    // The wheels come first, so that the body covers them.
    for (Point axle : {bikes[bike].rearAxle, bikes[bike].frontAxle}) {
        canvas.Save();
        canvas.Translate(axle.x, axle.y);
        DrawWheel(canvas, bike);
        canvas.Restore();
    }
    DrawBody(canvas, bike, rider, zoom);
}
