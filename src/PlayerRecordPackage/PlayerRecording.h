// One ride of the side-view bike, tick by tick, and the three forms in which it is stored.
//
// Full:    actions, then all items of 40 bytes; wheels keep whole radians.
// Text:    the full form, packed and in hexadecimal digits. It travels to and from the run storage.
// Sampled: actions, then every eighth item in 11 bytes; places keep 16 bits. It stands in the runs file.
//
// Every reader is false for what cannot be read, whatever the bytes claim.
#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "PlayerRecordPackage/PlayerRecordAction.h"
#include "PlayerRecordPackage/PlayerRecordingItem.h"

class ByteArray;
struct Form;

class PlayerRecording {
public:
    // For the recorder. The item is good until the next one is made.
    PlayerRecordingItem& NewItem() { return list.emplace_back(); }
    void AddActionAndUseCurrentPosition(int action, int x, int y, int data);

    // A copy of which no action is done.
    PlayerRecording Clone() const;

    // The first or the last for a position beyond the ends. None when there are no items.
    const PlayerRecordingItem* GetItem(double position) const;

    // The forms are in PlayerRecording_Forms.cpp.
    //
    // Takes the head, and the text form in `data` if there is one, from a reply of the run storage.
    bool FromURLVariables(const Form& fields);

    // The sampled form. Reading appends.
    void RunDataToByteArray_Compressed(ByteArray& buffer) const;
    bool RunDataFromByteArray_Compressed(ByteArray& buffer);

    // The items of the full form, behind their count. Reading appends.
    bool RunDataFromByteArray(ByteArray& buffer);

    static constexpr size_t mostUnpackedBytes = 16 << 20;  // nearly two hours of the full form

    int db_id = 0;  // in the run storage
    std::string player_name = "marrel";
    std::string levelID = "1_1";
    int time = 0;                               // ticks
    int bike_id = 0, bell_id = 0, char_id = 0;  // in the tables of BikeDefs
    int version = 1;
    std::vector<PlayerRecordingItem> list;
    std::vector<PlayerRecordAction> actions;

    // Dormant: nothing in the game calls these.
    //
    // The full form and the text form.
    void RunDataToByteArray(ByteArray& buffer) const;
    std::string RunToString() const;

    // Items of the full form as text, without actions and without their count.
    bool StringToRun(std::string_view text);
};
