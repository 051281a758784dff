// The addresses, ids and keys of everything outside the game, by their names in data/Services.xml. As the
// game is shipped, all addresses and keys are empty. Never print a key.
#pragma once
#include <string>
#include <string_view>

class Services {
public:
    // Empty for a name that the file lacks.
    static std::string Get(std::string_view name);

    // A page below one of the addresses, with one slash between them. Empty while the address is.
    static std::string GetPage(std::string_view name, std::string_view path);

    // In place of what the file says, for scripts and tests. False for a name that the file lacks.
    static bool Override(const std::string& name, std::string value);
};
