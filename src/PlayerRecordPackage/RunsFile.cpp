// The runs file: packed, a count and then each run's head and sampled form.
#include "PlayerRecordPackage/PlayerRecordings.h"
#include "UIPackage/clips/Notices.h"
#include "core/ByteArray.h"
#include "core/Config.h"
#include "core/DataFiles.h"
#include "core/DataSaving.h"
#include "platform/Compression.h"

namespace {

constexpr const char* fileName = "runs.bin";

// The order here is the order in the file, for writing and reading alike, so a change to it
// misreads files that are already saved. Player name and version aren't stored; a run that is read
// has the defaults.
constexpr int PlayerRecording::*headNumbers[] = {&PlayerRecording::time, &PlayerRecording::bike_id,
                                                 &PlayerRecording::bell_id, &PlayerRecording::char_id,
                                                 &PlayerRecording::db_id};

// The runs that stand before any damage are kept.
bool ReadRuns(ByteArray file) {
    for (int left = file.ReadInt(); left > 0; --left) {
        PlayerRecording run;
        run.levelID = file.ReadUTF();
        for (auto number : headNumbers) run.*number = file.ReadInt();
        // A run's length isn't stored, so after a bad one the start of the next can't be found.
        // The bad run itself isn't kept.
        if (!run.RunDataFromByteArray_Compressed(file)) return false;
        PlayerRecordings::loadedRuns.push_back(std::move(run));
    }
    return true;
}

}  // namespace

void PlayerRecordings::SaveRunsToBinary() {
    ByteArray file;
    file.WriteInt(int(loadedRuns.size()));
    for (const PlayerRecording& run : loadedRuns) {
        file.WriteUTF(run.levelID);
        for (auto number : headNumbers) file.WriteInt(run.*number);
        run.RunDataToByteArray_Compressed(file);
    }
    const std::vector<uint8_t> packed = Compression::Compress(file.bytes);
    DataSaving::Save(fileName, {packed.begin(), packed.end()}, Notices::ShowFailure);
}

void PlayerRecordings::GetRunsFromBinary() {
    // Without local runs nothing is touched, loadedRuns included.
    if (!Config::useLocalRuns) return;
    loadedRuns.clear();
    const std::string_view file = DataFiles::GetText(fileName);
    const std::vector<uint8_t> packed(file.begin(), file.end());
    auto bytes = Compression::Uncompress(packed, PlayerRecording::mostUnpackedBytes);
    // Damage is only reported; the runs that ReadRuns has already added to loadedRuns stay there.
    if (!bytes || !ReadRuns(ByteArray(*std::move(bytes)))) RetrieveRecording_Error("cannot be read");
}
