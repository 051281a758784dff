// Which numbers make sense, by name. The ranges are wide: they keep out what would crash or stall the game,
// not what plays badly.
#pragma once
#include <functional>
#include <initializer_list>
#include <map>
#include <string>
#include <string_view>

struct Range {
    double least, most;
    double usual = 0;    // in place of what is no number; the nearest in range counts
    char separator = 0;  // between the numbers of a list. Elsewhere "0,9" is no number
    int count = 1;       // a tuning variable holds at least so many

    // The same range for each number of a list.
    constexpr Range List(int atLeast = 1) const { return {least, most, usual, ',', atLeast}; }

    // The text with each of its numbers in range, letter for letter the same if they all were.
    std::string Limit(std::string_view text) const;
    double Limit(double number) const;
};

struct RangeRow {
    Range range;
    std::string_view names;  // with blanks between them
};

// No table is ever destroyed: when a start fails, the program ends while another thread still reads the data.
class Ranges {
public:
    using Table = std::map<std::string, Range, std::less<>>;

    // Every tuning variable that the game reads.
    static const Table& OfVariables();
    // Those that nothing reads, with blanks between them: none has to be there, and any value will do.
    static const std::string_view unreadVariables;

    // The settings of blocks, objects, lines, joints and nodes, as in params="bend_curve=90".
    static const Table& OfSettings();
    // Narrower ones of a few of them. The game can live with what lies outside, the data check can't: whoever
    // edits a level is kept within these.
    static const Table& OfNewSettings();

    // An element's attributes, by "element", or by "parent/element" where that makes a difference.
    static const std::map<std::string_view, Table>& OfAttributes();

    // None for a name that the table lacks.
    static const Range* Find(const Table& table, std::string_view name);

    // Of what has no other limit: its square is still far from overflow.
    static constexpr double largest = 1e6;

private:
    static Table MakeTable(std::initializer_list<RangeRow> rows);
};
