// The player's progress on disk: one record of levels, game state and vehicles.
//
// It lies in the home folder as text, two hexadecimal digits a byte: the slot. Once more, as bytes, it lies
// below savedata/: the copy. Unpacked, the record has no version: its length, which follows from the number
// of levels, is what tells it from others. The viewer of walkthroughs touches neither file.
#pragma once

class SaveData {
public:
    // Reserves the progress for this program until it ends. False when another one has done so: whichever
    // saved last would wipe out what the other has won.
    static bool Claim();

    // Takes over what was saved last. A record that can't be read is kept aside under another name; then the
    // copy counts. When that can't be read either, the player is told, and everything stays as it is. In a
    // folder that can't be written, the player is told by the first Save.
    static void Load();

    // False when the progress couldn't be written: what was saved before is still there then, the player is
    // told once, and the same record is tried again until there is room for it or a newer one takes its
    // place. A record of more levels than this game has is kept aside first.
    static bool Save();

    // The last try, for a game that ends.
    static void Finish();

    // Dormant: nothing in the game calls these.
    static bool Exists();  // the slot holds something
    static void Clear();   // the next start is a new player's
};
