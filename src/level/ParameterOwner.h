// A thing whose own fields are shown and edited as parameters: it hands them out by name.
#pragma once
#include <string>
#include <string_view>
#include <variant>

struct V3;

class ParameterOwner {
public:
    using Field = std::variant<std::monostate, double*, int*, bool*, std::string*, V3*>;

    virtual ~ParameterOwner() = default;

    // The monostate for a name that no parameter can be bound to.
    virtual Field GetField(std::string_view) { return {}; }

protected:
    ParameterOwner() = default;
    ParameterOwner(const ParameterOwner&) = default;
    ParameterOwner& operator=(const ParameterOwner&) = default;
};
