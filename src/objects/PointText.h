// Points and pairs of filter bits as the files of objects and levels write them.
#pragma once
#include <span>
#include <string>
#include <string_view>

#include "core/Point.h"

// x,y. A text of any other number of pieces reads as 0,0.
Point TextToPoint(std::string_view text);
std::string PointToText(Point point);
std::string PointsToText(std::span<const Point> points);  // x,y, x,y …

// category,mask, by the same rule.
void ReadFilter(std::string_view text, int& category, int& mask);
std::string FilterToText(int category, int mask);
