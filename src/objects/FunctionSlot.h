// A place for one function of an object's behaviour, or for none.
//
// Unlike a std::function, it may be emptied or filled anew by the very function that it is running, and what
// a mutable lambda changes in its captures stays changed. Copies of a slot share that function.
#pragma once
#include <concepts>
#include <cstddef>
#include <functional>
#include <memory>
#include <type_traits>
#include <utility>

template <class Signature>
class FunctionSlot;

template <class Result, class... Arguments>
class FunctionSlot<Result(Arguments...)> {
public:
    FunctionSlot() = default;
    FunctionSlot(std::nullptr_t) {}

    template <class Callable>
    requires(!std::same_as<Callable, FunctionSlot> && std::is_invocable_r_v<Result, Callable&, Arguments...>)
        FunctionSlot(Callable callable)
        : function(std::make_shared<Function>(std::move(callable))) {}

    explicit operator bool() const { return function && *function; }

    // Only for a slot that is filled.
    Result operator()(Arguments... arguments) const {
        const std::shared_ptr<Function> running = function;
        return (*running)(std::forward<Arguments>(arguments)...);
    }

private:
    using Function = std::function<Result(Arguments...)>;
    std::shared_ptr<Function> function;
};
