// A digest for servers that check what the game sends them.
//
// Dormant: nothing in the game calls this.
#pragma once
#include <string>
#include <string_view>

// The MD5 digest of the bytes, as 32 hexadecimal digits in small letters.
std::string Md5(std::string_view bytes);
