// Measures the drawings of one table, which the build names as CLIP_TABLE.
//   measure-<Table> OUT.txt
#include "art/tools/Measuring.h"

std::span<const Clip> CLIP_TABLE();

int main(int argc, char** argv) {
    return argc == 2 && Measuring::Write(CLIP_TABLE(), argv[1]) ? 0 : 1;
}
