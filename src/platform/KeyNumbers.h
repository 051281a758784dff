// The virtual-key numbers of the keyboard's keys. They are those of an American keyboard; on others each key
// counts by what stands on it, and one with a sign that is unknown there by its place.
//
// Keys and places have SDL's numbers: a letter's or sign's is that of Unicode, a place's that of USB.
#pragma once
#include <functional>

class KeyNumbers {
public:
    using Layout = std::function<int(int place)>;  // which key is there

    // 0 for keys that have none.
    static int Get(int place, const Layout& layout);

    // A key that has this number, 0 when none has.
    static int GetKey(int number);
};
