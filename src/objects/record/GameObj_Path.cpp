// An object's way along a line of the level.
#include "core/Ease.h"
#include "level/EdLine.h"
#include "objects/GameObj.h"
#include "shell/Game.h"

Point GameObj::UpdateLine(double step) {
    lineLinearPos += step;
    if (lineLinearPos > 1) lineLinearPos = lineLoop ? lineLinearPos - 1 : 1;
    if (lineLinearPos < 0) lineLinearPos = lineLoop ? lineLinearPos + 1 : 0;

    EdLine* line = Game::GetLineByIndex(lineIndex);
    if (!line) return {};
    const double t = Ease::EaseByName(pathEaseName, lineLinearPos, pathEaseValue);
    if (lineLoop && !lineSpline) return line->GetInterpolatedPoint_SegmentRatio(t, lineLoop, lineSpline);
    return line->GetInterpolatedPoint_EqualSpacing(t, lineLoop, lineSpline);
}

double GameObj::GetLineAngle() const {
    EdLine* line = Game::GetLineByIndex(lineIndex);
    if (!line) return 0;
    constexpr double glance = 0.01;  // toward the middle of the line, where there is always some of it
    const bool looksAhead = lineLinearPos < 0.5;
    const double from = looksAhead ? lineLinearPos : lineLinearPos - glance;
    const double to = looksAhead ? lineLinearPos + glance : lineLinearPos;
    const Point a = line->GetInterpolatedPoint_SegmentRatio(from, lineLoop, lineSpline);
    const Point b = line->GetInterpolatedPoint_SegmentRatio(to, lineLoop, lineSpline);
    return GetDirBetween(a.x, a.y, b.x, b.y);
}
