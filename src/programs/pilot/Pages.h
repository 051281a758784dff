// What a script can know of the page on show: where its buttons are and how its nodes look.
#pragma once
#include <string>
#include <vector>

#include "programs/pilot/Clips.h"

// In pixels of the window. Throws a std::runtime_error when no such button is to be seen.
Point PlaceOfButton(const std::string& name);

std::vector<ShownText> TextsOfPage();
