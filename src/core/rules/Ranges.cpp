/*
 * Holds numbers within a range, given as text or as a double, and builds and searches the tables
 * that map names to ranges.
 */
#include "core/rules/Ranges.h"

#include <algorithm>
#include <cmath>

#include "core/Numbers.h"
#include "core/Utils.h"

std::string Range::Limit(std::string_view text) const {
    std::string limited;
    for (size_t start = 0; start <= text.size();) {
        const size_t end = std::min(text.find(separator, start), text.size());
        const std::string_view piece = text.substr(start, end - start);
        const double number = TextToNumber(piece);
        if (start > 0) limited += separator;
        // NaN fails both comparisons, so what is no number goes to the other Limit, which clamps
        // usual: for 1 to 179 with usual 0 that gives 1.
        if (number >= least && number <= most)
            limited += piece;
        else
            limited += NumberToText(Limit(number));
        start = end + 1;
    }
    return limited;
}

double Range::Limit(double number) const {
    return std::clamp(std::isnan(number) ? usual : number, least, most);
}

const Range* Ranges::Find(const Table& table, std::string_view name) {
    const auto found = table.find(name);
    return found == table.end() ? nullptr : &found->second;
}

// A name that comes twice keeps its first range, because emplace doesn't replace.
Ranges::Table Ranges::MakeTable(std::initializer_list<RangeRow> rows) {
    Table table;
    for (const RangeRow& row : rows)
        for (const std::string& name : Utils::Split(row.names, ' ')) table.emplace(name, row.range);
    return table;
}
