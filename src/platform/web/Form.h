// Named values as web forms and queries carry them: a=1&b=x%20y.
#pragma once
#include <string>
#include <string_view>
#include <utility>
#include <vector>

struct Form {
    std::vector<std::pair<std::string, std::string>> fields;

    std::string Encode() const;
    static Form Decode(std::string_view text);  // takes any text

    // The first value of that name; empty when there is none.
    std::string Get(std::string_view name) const;
    bool Has(std::string_view name) const;

    // One name or value, made safe for an address.
    static std::string Escape(std::string_view text);
};
