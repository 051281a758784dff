// The named numbers that tune the game: data/VarsData.xml. They are read by exact name, letter case included.
//
// A name that the file lacks reads as 0 or an empty text, with a debug message; a game doesn't start without
// those in core/rules/TuningRanges.cpp. Where a name stands twice, the later one counts.
#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

// One variable, its value read in every way.
struct Var {
    std::string name, type;
    std::string valueString;
    int32_t valueInt = 0;
    double valueNumber = 0;
    bool valueBool = false;  // not empty
    std::vector<std::string> valueArray;
};

class Vars {
public:
    // Calls back when the variables are there.
    static void InitOnce(const std::function<void()>& callback);

    // Where the game is configured for it, reads the file in the folder data/ beside the program's again, so
    // that a developer can tune while playing. Else nothing happens, and nobody is called back.
    static void ReloadXML(const std::function<void()>& callback);

    static const std::string& GetVarAsString(std::string_view name);
    static double GetVarAsNumber(std::string_view name);
    static int32_t GetVarAsInt(std::string_view name);
    static const std::vector<std::string>& GetVarAsArray(std::string_view name);
    static double GetVarAsNumberAt(std::string_view name, int index);  // of a list; 0 beyond its end
    static const Var* GetVar(std::string_view name);                   // none when there is no such variable
    static void TraceAll();

    // Gives a variable another value within its range, whatever the file says. Call before start-up.
    static void Override(const std::string& name, const std::string& value);
};
