// What a script can know of the page on show: where its buttons are and how its nodes look.
#pragma once
#include <optional>
#include <string>

#include "core/Point.h"

// In pixels of the window. Throws a std::runtime_error when no such button is to be seen.
Point PlaceOfButton(const std::string& name);

// A node's name, a full stop and what to read of it: buttonPlay.text, icon1.lock.visible. None when the page
// has no such node.
std::optional<std::string> ReadNode(const std::string& name);
