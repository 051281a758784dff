// The page on which a player chooses a stage, as a map of the run: from the first card the ways lead to one
// of two next ones, the left way in blue and the right one in gold. The cards lie on it, and so do the marks
// below.
#pragma once
#include <string_view>

#include "core/Point.h"

class Canvas;

namespace StageMap {

// The player's place: its point is the origin. On a card it hides the padlock, since the run goes on there
// whether the stage can be picked or not.
void DrawPin(Canvas& canvas, int frame);
// Where a run ends, one frame a zone. The flag's foot is the origin.
void DrawZone(Canvas& canvas, int frame);
// The button that goes on, with room for a line that says where to: into a race, out of the run.
void DrawNext(Canvas& canvas, int frame);
// A dot on the way: unseen, lit.
void DrawMarker(Canvas& canvas, int frame);

// For every page with padlocks on it: two lines that say what opens them, the longer one first.
void DrawKeyToTheLocks(Canvas& canvas, Point corner, std::string_view line1, std::string_view line2);

}  // namespace StageMap
