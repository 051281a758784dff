// Functions that data files call by name. A source file that defines one of these tables adds its rows to all
// others of the same type, before main begins:
//     const InitFunctions vaneFunctions{{"InitVane", InitVane}};
#pragma once
#include <initializer_list>
#include <map>
#include <optional>
#include <string_view>
#include <utility>

// `Tag` tells tables apart whose functions have the same type.
template <class Function, class Tag = void>
class NameTable {
public:
    using Row = std::pair<const std::string_view, Function>;

    NameTable(std::initializer_list<Row> own) { Rows().insert(own); }

    // None when no file has a row of that name.
    static const Function* Find(std::string_view name) {
        const auto found = Rows().find(name);
        return found == Rows().end() ? nullptr : &found->second;
    }

    static const std::map<std::string_view, Function>& All() { return Rows(); }

private:
    static std::map<std::string_view, Function>& Rows() { return rows ? *rows : rows.emplace(); }

    // Empty from the very start, so it doesn't matter which file's table is made first.
    inline static constinit std::optional<std::map<std::string_view, Function>> rows;
};
