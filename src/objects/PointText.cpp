/*
 * Turns points and filter pairs into text and back. A filter takes the same way as a point, its
 * category as x and its mask as y, so both keep one format.
 */
#include "objects/PointText.h"

#include "core/Utils.h"

Point TextToPoint(std::string_view text) {
    const std::vector<std::string> pieces = Utils::Split(text);
    return pieces.size() == 2 ? Point{TextToNumber(pieces[0]), TextToNumber(pieces[1])} : Point{};
}

std::string PointToText(Point point) {
    return NumberToText(point.x) + "," + NumberToText(point.y);
}

std::string PointsToText(std::span<const Point> points) {
    std::string text;
    // Two points 1,2 and 3,4 give "1,2, 3,4".
    for (const Point& point : points) text += (text.empty() ? "" : ", ") + PointToText(point);
    return text;
}

void ReadFilter(std::string_view text, int& category, int& mask) {
    const Point pair = TextToPoint(text);
    category = ToInt(pair.x);
    mask = ToInt(pair.y);
}

std::string FilterToText(int category, int mask) {
    return PointToText({double(category), double(mask)});
}
