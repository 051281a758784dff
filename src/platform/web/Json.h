// A value of a JSON reply. Asking for what isn't there gives a value that is nothing, so a path can be
// followed without tests: reply.Item(0).Member("Score").Member("score").Number().
#pragma once
#include <memory>
#include <optional>
#include <string>
#include <string_view>

class Json {
public:
    // None for a text that isn't JSON. A number beyond all bounds is read as nothing.
    static std::optional<Json> Parse(const std::string& text);

    bool IsList() const;
    int Length() const;  // of a list; else 0
    Json Item(int index) const;
    Json Member(const std::string& name) const;

    // None for a value of another type.
    std::optional<double> Number() const;
    std::optional<std::string> Text() const;

private:
    std::shared_ptr<const void> value;  // keeps the whole document alive
};
