// What a line of a script does.
#pragma once
#include <span>
#include <string>
#include <vector>

using Words = std::vector<std::string>;

// The words of a line without its comment. None for an empty line.
Words SplitLine(const std::string& line);

// Throws a std::runtime_error that says what is wrong.
void RunCommand(const Words& words);

// True when a picture is taken before time passes again after the first line.
bool ShotFollows(std::span<const Words> lines);
