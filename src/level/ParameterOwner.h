// A thing whose own fields are shown and edited as parameters: it hands them out by name.
#pragma once
#include <array>
#include <string>
#include <string_view>
#include <variant>

class ParameterOwner {
public:
    using Triple = std::array<double, 3>;
    using Field = std::variant<std::monostate, double*, int*, bool*, std::string*, Triple*>;

    virtual ~ParameterOwner() = default;

    // The monostate for a name that no parameter can be bound to.
    virtual Field GetField(std::string_view) { return {}; }

    // Whole numbers are joined by full stops: 1.1.1. Others would not read back so, and take commas. Either
    // may hold any numbers when it is read; what isn't three of them is `otherwise`.
    static std::string TripleToText(const Triple& numbers);
    static Triple TripleFromText(std::string_view text, const Triple& otherwise = {1, 1, 1});

protected:
    ParameterOwner() = default;
    ParameterOwner(const ParameterOwner&) = default;
    ParameterOwner& operator=(const ParameterOwner&) = default;
};
