// The names under which scripts press keys.
#pragma once
#include <string>

// The virtual-key number of a name such as LEFT, P or 7, or of a number of two digits or more. 0 when there
// is no such key.
int KeyNumber(const std::string& name);
