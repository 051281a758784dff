// The two ways of asking the user for a path.
#pragma once
#include <functional>
#include <optional>
#include <string>

struct PathQuestion {
    bool saving = false;
    std::string suggestion = {}, pattern = {};
    std::string own = {};  // the file that may be replaced unasked
    std::function<void(const std::optional<std::string>& path)> answer = {};  // none: cancelled
};

// Each is false when it can't ask here; else the answer comes later.
bool AskOnDesktop(const std::string& program, const PathQuestion& question);
bool AskInWindow(const PathQuestion& question);
