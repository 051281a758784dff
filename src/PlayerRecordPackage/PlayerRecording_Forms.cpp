// A recording as bytes and as text.
#include <cmath>
#include <numbers>

#include "PlayerRecordPackage/PlayerRecordings.h"
#include "core/Base64.h"
#include "core/ByteArray.h"
#include "core/Numbers.h"
#include "game/state/SideViewRider.h"
#include "platform/Compression.h"
#include "platform/web/Form.h"

namespace {

using Item = PlayerRecordingItem;

constexpr size_t actionBytes = 20, fullItemBytes = 40, sampledItemBytes = 11;
constexpr double turn = 2 * std::numbers::pi, codesPerTurn = 255;

// Whole turns forward keep the last code; they don't become 0.
int EncodeAngle(double angle) {
    double within = std::fmod(angle, turn);
    // fmod keeps the sign of the angle, so a quarter turn back comes out negative and is raised to
    // three quarters, which is 191.25 before ToInt. A whole turn back stays 0, whereas a whole
    // turn forward becomes 255.
    if (within < 0 || (within == 0 && angle > 0)) within += turn;
    return ToInt(within / turn * codesPerTurn);
}

double DecodeAngle(int code) {
    return code * turn / codesPerTurn;
}

void WriteAction(ByteArray& buffer, const PlayerRecordAction& action) {
    // Five numbers of 4 bytes make up actionBytes. ReadAction takes them in the same order, so the
    // two lists have to change together.
    for (int number : {action.pos, action.action, action.x, action.y, action.data}) buffer.WriteInt(number);
}

PlayerRecordAction ReadAction(ByteArray& buffer) {
    PlayerRecordAction action;
    for (int* number : {&action.pos, &action.action, &action.x, &action.y, &action.data})
        *number = buffer.ReadInt();
    return action;
}

void WriteFullWheel(ByteArray& buffer, double x, double y, double rot) {
    buffer.WriteInt(ToInt(x));
    buffer.WriteInt(ToInt(y));
    buffer.WriteFloat(float(ToInt(rot)));
}

// Three numbers, two wheels of 12 bytes and the body's angle make 40 bytes, which ReadBlock and
// StringToRun count on through fullItemBytes.
void WriteFullItem(ByteArray& buffer, const Item& item) {
    for (int number : {item.action, ToInt(item.x), ToInt(item.y)}) buffer.WriteInt(number);
    WriteFullWheel(buffer, item.wheel0_x, item.wheel0_y, item.wheel0_rot);
    WriteFullWheel(buffer, item.wheel1_x, item.wheel1_y, item.wheel1_rot);
    buffer.WriteInt(EncodeAngle(item.rot));
}

double ReadWheelAngle(ByteArray& buffer) {
    const float angle = buffer.ReadFloat();
    // The bytes may spell NaN or infinity, which would spread into poses blended from this one.
    return std::isfinite(angle) ? angle : 0;
}

Item ReadFullItem(ByteArray& buffer) {
    Item item;
    item.action = buffer.ReadInt();
    for (double* place : {&item.x, &item.y, &item.wheel0_x, &item.wheel0_y}) *place = buffer.ReadInt();
    item.wheel0_rot = ReadWheelAngle(buffer);
    for (double* place : {&item.wheel1_x, &item.wheel1_y}) *place = buffer.ReadInt();
    item.wheel1_rot = ReadWheelAngle(buffer);
    item.rot = DecodeAngle(buffer.ReadInt());
    return item;
}

// Two shorts and seven bytes make 11. A wheel is stored as its distance from the body, so it must
// lie within -128 to 127 of it on each axis to come back in place. The action isn't stored and
// reads as 0.
void WriteSampledItem(ByteArray& buffer, const Item& item) {
    buffer.WriteShort(ToInt(item.x));
    buffer.WriteShort(ToInt(item.y));
    for (int byte : {ToInt(item.wheel0_x - item.x), ToInt(item.wheel0_y - item.y),
                     EncodeAngle(item.wheel0_rot), ToInt(item.wheel1_x - item.x),
                     ToInt(item.wheel1_y - item.y), EncodeAngle(item.wheel1_rot), EncodeAngle(item.rot)})
        buffer.WriteByte(byte);
}

Item ReadSampledItem(ByteArray& buffer) {
    Item item;
    item.x = buffer.ReadShort();
    item.y = buffer.ReadShort();
    // The cast gives the distance its sign back: a byte of 250 means -6.
    item.wheel0_x = item.x + int8_t(buffer.ReadByte());
    item.wheel0_y = item.y + int8_t(buffer.ReadByte());
    item.wheel0_rot = DecodeAngle(buffer.ReadByte());
    item.wheel1_x = item.x + int8_t(buffer.ReadByte());
    item.wheel1_y = item.y + int8_t(buffer.ReadByte());
    item.wheel1_rot = DecodeAngle(buffer.ReadByte());
    item.rot = DecodeAngle(buffer.ReadByte());
    return item;
}

// A count, and every `step`th of the entries.
template <class Entry>
void WriteBlock(ByteArray& buffer, const std::vector<Entry>& entries, void (*write)(ByteArray&, const Entry&),
                size_t step = 1) {
    // Rounds up, because the entry at 0 is written too: 17 entries with a step of 8 give 3, those
    // at 0, 8 and 16.
    buffer.WriteInt(int((entries.size() + step - 1) / step));
    for (size_t i = 0; i < entries.size(); i += step) write(buffer, entries[i]);
}

template <class Entry>
bool ReadBlock(ByteArray& buffer, std::vector<Entry>& entries, Entry (*read)(ByteArray&), size_t entryBytes) {
    if (buffer.BytesAvailable() < sizeof(int32_t)) return false;
    const int count = buffer.ReadInt();
    // The count comes from the bytes, so it is held against what is left before memory is
    // reserved: with 100 bytes left and 20 for an entry, 5 pass and 6 don't. Dividing rather than
    // multiplying keeps a huge count from overflowing.
    if (count < 0 || size_t(count) > buffer.BytesAvailable() / entryBytes) return false;
    entries.reserve(entries.size() + size_t(count));
    for (int i = 0; i < count; ++i) entries.push_back(read(buffer));
    return true;
}

std::optional<ByteArray> Unpack(std::string_view text) {
    auto bytes = Compression::Uncompress(Base64::decode(text), PlayerRecording::mostUnpackedBytes);
    if (!bytes) return {};
    return ByteArray(*std::move(bytes));
}

}  // namespace

void PlayerRecording::RunDataToByteArray(ByteArray& buffer) const {
    WriteBlock(buffer, actions, WriteAction);
    WriteBlock(buffer, list, WriteFullItem);
}

std::string PlayerRecording::RunToString() const {
    ByteArray buffer;
    RunDataToByteArray(buffer);
    return Base64::encode(Compression::Compress(buffer.bytes));
}

// The head is overwritten before the data is looked at, so after false it already belongs to the
// new reply; ReadRun drops the run in that case. Without data, actions and list stay as they are.
bool PlayerRecording::FromURLVariables(const Form& fields) {
    player_name = fields.Get("player_name");
    db_id = TextToInt(fields.Get("id"));
    time = TextToInt(fields.Get("time"));
    bike_id = TextToInt(fields.Get("bike_id"));
    bell_id = TextToInt(fields.Get("bell_id"));
    char_id = TextToInt(fields.Get("char_id"));
    levelID = fields.Get("level_id_str");
    if (!fields.Has("data")) return true;

    std::optional<ByteArray> buffer = Unpack(fields.Get("data"));
    if (!buffer) return false;
    actions.clear();
    return ReadBlock(*buffer, actions, ReadAction, actionBytes) && RunDataFromByteArray(*buffer);
}

void PlayerRecording::RunDataToByteArray_Compressed(ByteArray& buffer) const {
    WriteBlock(buffer, actions, WriteAction);
    // Only the items are thinned out. The pos of an action still counts the items of the whole
    // ride, so at a step of 8, pos 16 belongs with the sampled item 2.
    WriteBlock(buffer, list, WriteSampledItem, SideViewRider::rundata_skip);
}

bool PlayerRecording::RunDataFromByteArray_Compressed(ByteArray& buffer) {
    return ReadBlock(buffer, actions, ReadAction, actionBytes) &&
           ReadBlock(buffer, list, ReadSampledItem, sampledItemBytes);
}

bool PlayerRecording::RunDataFromByteArray(ByteArray& buffer) {
    return ReadBlock(buffer, list, ReadFullItem, fullItemBytes);
}

bool PlayerRecording::StringToRun(std::string_view text) {
    player_name = levelID = "hello";
    db_id = bike_id = bell_id = char_id = 0;
    time = 1000;
    std::optional<ByteArray> buffer = Unpack(text);
    if (!buffer) return false;

    // There is no count in front, so the size gives it: 90 bytes make 2 items, and the 10 left
    // over are reported and ignored. Only text that can't be unpacked gives false.
    const size_t size = buffer->bytes.size(), count = size / fullItemBytes;
    if (count * fullItemBytes != size)
        PlayerRecordings::RetrieveRecording_Error("length mismatch " + std::to_string(count * fullItemBytes) +
                                                  " " + std::to_string(size));
    if (count == 0) PlayerRecordings::RetrieveRecording_Error("length");
    for (size_t i = 0; i < count; ++i) list.push_back(ReadFullItem(*buffer));
    return true;
}
