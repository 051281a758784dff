// The player's progress on disk: one record of levels, game state and vehicles.
//
// It lies in the home folder as text, two hexadecimal digits a byte, and once more as bytes below savedata/.
// Unpacked, the record has no version: its length, which follows from the number of levels, is what tells it
// from others.
#pragma once

class SaveData {
public:
    // Takes over what was saved last. A record that can't be read is kept aside under another name; then the
    // copy counts, and without one everything stays as it is.
    static void Load();

    // False when the progress couldn't be written. What was saved before is still there then.
    static bool Save();
};
