// The city's big machines.
#pragma once

class Canvas;

namespace CityMachines {

void DrawSkyTrain(Canvas& canvas);  // on its track over the street
void DrawTram(Canvas& canvas);
void DrawCrane(Canvas& canvas);
void DrawRobot(Canvas& canvas);  // five storeys high, and always first to wave the flag

}  // namespace CityMachines
