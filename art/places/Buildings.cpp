/*
 * Draws a house seen from the front with one side going back to the right, and offers windows and
 * board joints for its walls. Walls come first, then the caller's decoration, the roof's shadow
 * and at last the roof, so whatever is put on the gable ends up beneath the eaves. Up is negative
 * y, and the foot of the front wall is at 0.
 */
#include "art/places/Buildings.h"

using Palette::Mix;

void Buildings::DrawHouse(Canvas& canvas, const House& house, const std::function<void()>& decorate) {
    // The side goes back to the right and climbs a tenth of its length: a side of 100 ends 10
    // higher. The same rise is used for wall and roof to keep them parallel.
    const double left = house.Left(), right = house.Right(), back = right + house.side,
                 rise = house.side * 0.1;
    const double wall = house.wall, top = house.wall + house.roof, middle = (left + right) / 2,
                 out = house.eaves;
    // The eaves carry on the line of the gable past the wall. With a roof of 60 on a front of 120
    // the slope is 1, so eaves of 10 hang 10 lower. The front must not be 0.
    const double slope = house.roof / (house.front / 2), drop = out * slope, thick = 13;
    Strokes::Contact(canvas, (back - left) / 2 * 1.06, (left + back) / 2);
    Brushes::Shape(canvas, {{right, 0}, {back, -rise}, {back, -wall - rise}, {right, -wall}},
                   house.plasterDark, 5);
    Brushes::Shape(canvas, {{left, 0}, {right, 0}, {right, -wall}, {middle, -top}, {left, -wall}},
                   house.plaster, 5);
    // An empty function is allowed, and the test is needed because calling one throws. The
    // decoration has to leave the canvas's transform as it found it, or the roof would be drawn
    // out of place.
    if (decorate) decorate();
    // The roof throws its shadow on the gable.
    Strokes::Inside(canvas, house.Gable(), [&] {
        // A band that follows the slopes, 34 deep at the peak and 26 at the walls, clipped to the
        // gable.
        Brushes::Shape(canvas,
                       {{left, -wall - 4},
                        {middle, -top},
                        {right, -wall - 4},
                        {right, -wall + 26},
                        {middle, -top + 34},
                        {left, -wall + 26}},
                       Palette::ink, 0, 0.4);
    });
    // The roof lies 6 above the gable all along. Its far points are the near ones moved by the
    // side and the rise, which makes the slope a parallelogram.
    const Point ridge{middle, -top - 6}, ridgeBack{middle + house.side, -top - 6 - rise};
    const Point eaves{right + out, -wall + drop - 6}, eavesBack{back + out, -wall + drop - 6 - rise};
    Brushes::Shape(canvas, {ridge, ridgeBack, eavesBack, eaves}, house.tiles, 5);
    Strokes::Inside(canvas, {ridge, ridgeBack, eavesBack, eaves}, [&] {
        // Three courses, at 0.3, 0.54 and 0.78 of the way from ridge to eaves.
        for (double t = 0.3; t < 1; t += 0.24) {  // courses of tiles
            const double x = (eaves.x - ridge.x) * t, y = (eaves.y - ridge.y) * t;
            Brushes::Shape(canvas,
                           {{ridge.x + x, ridge.y + y},
                            {ridgeBack.x + x, ridgeBack.y + y},
                            {ridgeBack.x + x + 4, ridgeBack.y + y + 7},
                            {ridge.x + x + 4, ridge.y + y + 7}},
                           house.tilesDark);
        }
        // A lighter strip along the ridge, within the clip so that it can't spill over the edge.
        Brushes::Shape(canvas,
                       {ridge, ridgeBack, {ridgeBack.x + 12, ridgeBack.y + 13}, {ridge.x + 12, ridge.y + 13}},
                       Mix(house.tiles, Palette::paper, 0.4));
    });
    // Its front edge, a thick board on either slope.
    const Point leftEaves{left - out, -wall + drop - 6};
    // Drawn last to cover the top of the gable and the near edge of the tiles. It is 13 thick at
    // the eaves and 18 at the ridge.
    Brushes::Shape(canvas,
                   {ridge,
                    {eaves.x, eaves.y},
                    {eaves.x, eaves.y + thick},
                    {ridge.x, ridge.y + thick + 5},
                    {leftEaves.x, leftEaves.y + thick},
                    leftEaves},
                   house.tilesDark, 4);
}

void Buildings::Window(Canvas& canvas, double x, double y, double width, double height, uint32_t frame,
                       uint32_t glass) {
    // The given point is the lower left corner, and the window grows upward from it.
    Brushes::Shape(canvas, {{x, y}, {x, y - height}, {x + width, y - height}, {x + width, y}}, frame, 3);
    const double edge = 5;
    Brushes::Shape(canvas,
                   {{x + edge, y - edge},
                    {x + edge, y - height + edge},
                    {x + width - edge, y - height + edge},
                    {x + width - edge, y - edge}},
                   glass);
    // Under 26 wide there is little glass left, so the bars are left out.
    if (width < 26) return;
    // Both bars go into one path that is filled once. Taking off 2.5, half their thickness,
    // centres them.
    canvas.Rect(x + width / 2 - 2.5, y - height, 5, height);
    canvas.Rect(x, y - height / 2 - 2.5, width, 5);
    canvas.SetColour(frame);
    canvas.Fill();
}

void Buildings::Boards(Canvas& canvas, const Rectangle& wall, double pitch, uint32_t joint, bool upright) {
    const double extent = upright ? wall.width : wall.height;
    // Starts one pitch in and stops 2 short of the end, so no joint falls on the wall's edge: 100
    // at a pitch of 25 gives 25, 50 and 75. The pitch must be above 0, or the loop wouldn't end.
    for (double at = pitch; at < extent - 2; at += pitch)
        upright ? canvas.Rect(wall.x + at, wall.y, 4, wall.height)
                : canvas.Rect(wall.x, wall.y + at, wall.width, 4);
    canvas.SetColour(joint);
    canvas.Fill();
}
