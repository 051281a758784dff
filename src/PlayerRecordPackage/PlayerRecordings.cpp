#include "PlayerRecordPackage/PlayerRecordings.h"

#include <algorithm>
#include <ctime>

#include "core/Services.h"
#include "core/Utils.h"
#include "platform/web/Http.h"
#include "platform/web/Md5.h"

namespace {

using Callback = PlayerRecordings::Callback;

const std::string PATH = "Generic_Runs_Admin/";
constexpr const char* PRADON_KEY = "runStorageSalt";  // the name of the setting

int loader_recording = 0, loader = 0;  // the requests that are under way
Callback RetrieveRecording_Callback, loadedAllRunsCB;
std::vector<int> idList;
size_t currentLoadingID = 0;

std::string GetAddress(const std::string& script) {
    return Services::GetPage("runStorageHost", PATH + script);
}

// The query goes twice: in the address, and as the body. `read` is false for a reply that is of no use.
void Ask(const Form& query, bool (*read)(const std::string& body), Callback failed = {}) {
    const auto answered = [read, failed](const HttpReply& reply) {
        if (!(reply.ok && read(reply.body)) && failed) failed();
    };
    Http::Cancel(loader_recording);
    loader_recording = Http::Post(GetAddress("GenericRuns_GetRun.php?" + query.Encode()), query, answered,
                                  {.milliseconds = PlayerRecordings::patienceMs});
}

// None for such as an error page.
std::optional<Form> ReadVariables(const std::string& body) {
    const auto isPair = [](const std::string& piece) {
        return piece.empty() || piece.find('=') != std::string::npos;
    };
    if (!std::ranges::all_of(Utils::Split(body, '&'), isPair)) return {};
    return Form::Decode(body);
}

// By value: the call may ask for the next thing.
void Call(Callback callback) {
    if (callback) callback();
}

bool ListArrived(const std::string& body) {
    const std::optional<Form> reply = ReadVariables(body);
    if (!reply) return false;
    constexpr size_t fieldsPerRun = 7;
    const std::vector<std::string> fields = Utils::Split(reply->Get("levels"));
    PlayerRecordings::serverTrackRaceDataList.clear();
    for (size_t first = 0; first + fieldsPerRun <= fields.size(); first += fieldsPerRun) {
        PlayerRecording& run = PlayerRecordings::serverTrackRaceDataList.emplace_back();
        run.db_id = TextToInt(fields[first]);
        run.time = TextToInt(fields[first + 2]);
        run.bike_id = TextToInt(fields[first + 3]);
        run.bell_id = TextToInt(fields[first + 4]);
        run.char_id = TextToInt(fields[first + 5]);
        run.levelID = fields[first + 6];
    }
    Call(RetrieveRecording_Callback);
    return true;
}

bool DeletionArrived(const std::string&) {
    Call(RetrieveRecording_Callback);
    return true;
}

bool RunArrived(const std::string& body);

void FetchCurrentRun() {
    Ask({{{"func", "GetRunByID"}, {"runid", std::to_string(idList[currentLoadingID])}}}, RunArrived);
}

bool RunArrived(const std::string& body) {
    const std::optional<Form> reply = ReadVariables(body);
    PlayerRecording run;
    if (!reply || !run.FromURLVariables(*reply)) {
        PlayerRecordings::RetrieveRecording_Error("cannot be read");
        return false;
    }
    PlayerRecordings::loadedRuns.push_back(std::move(run));
    if (++currentLoadingID < idList.size())
        FetchCurrentRun();
    else
        Call(loadedAllRunsCB);
    return true;
}

std::string GetTimeStamp() {
    const std::time_t now = std::time(nullptr);
    std::tm utc{};
    gmtime_r(&now, &utc);
    char text[32];
    return {text, std::strftime(text, sizeof text, "%Y-%m-%d %H:%M:%S", &utc)};
}

void SubmissionAnswered(const HttpReply& reply) {
    Utils::print("httpStatus: ", reply.status);
    if (reply.ok)
        Utils::print("Sent Recording, error = ", Form::Decode(reply.body).Get("error"));
    else
        Utils::print("ioError: ", reply.error);
}

}  // namespace

void PlayerRecordings::GetAllRaceData(Callback callback, Callback failed) {
    RetrieveRecording_Callback = std::move(callback);
    Ask({{{"func", "GetAllRaceData"}, {"game_name", GAME_NAME}}}, ListArrived, std::move(failed));
}

void PlayerRecordings::LoadRaceDataFromServer_IDArray(std::vector<int> ids, Callback callback) {
    loadedAllRunsCB = std::move(callback);
    loadedRuns.clear();
    if (ids.empty()) return;
    idList = std::move(ids);
    currentLoadingID = 0;
    FetchCurrentRun();
}

void PlayerRecordings::LoadRaceDataFromServer_IDList(std::string_view idsWithCommas, Callback callback) {
    std::vector<int> ids;
    for (const std::string& id : Utils::Split(idsWithCommas)) ids.push_back(TextToInt(id));
    LoadRaceDataFromServer_IDArray(std::move(ids), std::move(callback));
}

void PlayerRecordings::DeleteRunByID(int id, Callback callback, Callback failed) {
    RetrieveRecording_Callback = std::move(callback);
    Ask({{{"func", "DeleteByID"}, {"raceid", std::to_string(id)}}}, DeletionArrived, std::move(failed));
}

void PlayerRecordings::SubmitRecording(const PlayerRecording& recording) {
    Form form{{{"player_name", recording.player_name},
               {"game_name", GAME_NAME},
               {"time", std::to_string(recording.time)},
               {"bike_id", std::to_string(recording.bike_id)},
               {"bell_id", std::to_string(recording.bell_id)},
               {"char_id", std::to_string(recording.char_id)},
               {"level_id_str", recording.levelID},
               {"data", recording.RunToString()},
               {"version", std::to_string(recording.version)},
               {"timeStamp", GetTimeStamp()}}};
    std::string values;
    for (const auto& [name, value] : form.fields) values += value;
    form.fields.emplace_back("hash", Md5(values + Services::Get(PRADON_KEY)));

    Http::Cancel(loader);
    loader = Http::Post(GetAddress("GenericRuns_AddRun.php?"), form, SubmissionAnswered);
    Utils::print("Stats sent to server");
}

void PlayerRecordings::RetrieveRecording_Error(std::string_view text) {
    Utils::print("\n\nRetrieveRecording_Error [", double(currentLoadingID), "]  ", text, "\n\n");
}
