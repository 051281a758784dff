#pragma once
#include <string_view>

// True for an HTML page, also for one that has lost its head, such as a script's complaint.
bool IsWebPage(std::string_view text);
