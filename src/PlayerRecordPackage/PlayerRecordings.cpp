/*
 * Asks the run storage on the web for runs and turns its replies into recordings. Listing,
 * fetching and deleting go through Ask, which cancels the request before it, since they share one
 * request number. Fetching is a chain: FetchCurrentRun asks for the id at currentLoadingID, and
 * RunArrived keeps the run and asks for the next one until loadedAllRunsCB is called. The first
 * reply that can't be used ends the chain. Submitting has a request number of its own, so it
 * leaves the others alone.
 */
#include "PlayerRecordPackage/PlayerRecordings.h"

#include <algorithm>
#include <cctype>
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
size_t entriesLoaded = 0;  // of the runs that were fetched with these ids

std::string GetAddress(const std::string& script) {
    return Services::GetPage("runStorageHost", PATH + script);
}

// The query goes twice: in the address, and as the body. What follows it is for Http::Post.
template <class... Reading>
void Ask(const Form& query, size_t mostBytes, Reading... reading) {
    Http::Cancel(loader_recording);
    loader_recording =
        Http::Post(GetAddress("GenericRuns_GetRun.php?" + query.Encode()), query, std::move(reading)...,
                   {.milliseconds = PlayerRecordings::patienceMs, .bytes = mostBytes});
}

// By value: the call may ask for the next thing.
void Call(Callback callback) {
    if (callback) callback();
}

// None for what is no list of named values, such as an error page.
std::optional<Form> ReadVariables(const std::string& body) {
    const auto isNamed = [](const std::string& piece) {
        constexpr std::string_view others = "_-.~%+[]";
        const std::string name = piece.substr(0, piece.find('='));
        const auto isOfNames = [others](unsigned char letter) {
            return std::isalnum(letter) || others.find(char(letter)) != std::string_view::npos;
        };
        // The name equals the piece when there is no equals sign. So "id=5" passes, while "id",
        // "=5" and "<p>=5" don't.
        return piece.empty() || (!name.empty() && name != piece && std::ranges::all_of(name, isOfNames));
    };
    if (!std::ranges::all_of(Utils::Split(body, '&'), isNamed)) return {};
    const Form reply = Form::Decode(body);
    return reply.fields.empty() ? std::nullopt : std::optional(reply);
}

using Runs = std::vector<PlayerRecording>;

std::optional<Runs> ReadList(const std::string& body) {
    const std::optional<Form> reply = ReadVariables(body);
    if (!reply) return {};
    constexpr size_t fieldsPerRun = 7;
    const std::vector<std::string> fields = Utils::Split(reply->Get("levels"));
    Runs runs;
    // Only whole groups of seven are taken, so 15 fields give 2 runs. The second field of a group
    // isn't used.
    for (size_t first = 0; first + fieldsPerRun <= fields.size(); first += fieldsPerRun) {
        PlayerRecording& run = runs.emplace_back();
        run.db_id = TextToInt(fields[first]);
        run.time = TextToInt(fields[first + 2]);
        run.bike_id = TextToInt(fields[first + 3]);
        run.bell_id = TextToInt(fields[first + 4]);
        run.char_id = TextToInt(fields[first + 5]);
        run.levelID = fields[first + 6];
    }
    return runs;
}

// hasData tells a run that was sent without data from one whose data held no items; RunArrived
// reports only the second.
struct FetchedRun {
    PlayerRecording run;
    bool hasData;
};

std::optional<FetchedRun> ReadRun(const std::string& body) {
    constexpr const char* names[] = {"player_name", "id",      "time",         "bike_id",
                                     "bell_id",     "char_id", "level_id_str", "data"};
    const std::optional<Form> reply = ReadVariables(body);
    // One known name is enough. Without this test a reply such as "error=1" would become a run
    // with empty fields.
    if (!reply || std::ranges::none_of(names, [&](const char* name) { return reply->Has(name); })) return {};
    FetchedRun fetched{.run = {}, .hasData = reply->Has("data")};
    if (!fetched.run.FromURLVariables(*reply)) return {};
    return fetched;
}

void RunArrived(std::optional<FetchedRun> fetched);

// currentLoadingID must be below idList.size(): the callers see to it by turning away an empty
// list and by checking after each step.
void FetchCurrentRun() {
    constexpr size_t mostBytes = 4 << 20;
    Ask({{{"func", "GetRunByID"}, {"runid", std::to_string(idList[currentLoadingID])}}}, mostBytes, ReadRun,
        RunArrived);
}

// A reply of a few kilobytes can hold hours of standing still.
bool HasRoomFor(const PlayerRecording& run) {
    constexpr size_t mostEntries = 1'500'000;  // seven hours of rides, and 150 MB
    entriesLoaded += run.list.size() + run.actions.size();
    return entriesLoaded <= mostEntries;
}

// On an early return the runs fetched so far stay in loadedRuns, the remaining ids aren't asked
// for and loadedAllRunsCB isn't called. A run with empty data is only reported and still kept, so
// loadedRuns stays in step with idList.
void RunArrived(std::optional<FetchedRun> fetched) {
    if (!fetched) return PlayerRecordings::RetrieveRecording_Error("cannot be read");
    if (!HasRoomFor(fetched->run)) return PlayerRecordings::RetrieveRecording_Error("too long");
    if (fetched->hasData && fetched->run.list.empty()) PlayerRecordings::RetrieveRecording_Error("length");
    PlayerRecordings::loadedRuns.push_back(std::move(fetched->run));
    if (++currentLoadingID < idList.size())
        FetchCurrentRun();
    else
        Call(loadedAllRunsCB);
}

std::string GetTimeStamp() {
    const std::time_t now = std::time(nullptr);
    std::tm utc{};
    gmtime_r(&now, &utc);
    char text[32];
    // The parts in braces are evaluated in order, and the string is made of them after strftime
    // has filled the text.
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
    constexpr size_t mostBytes = 1 << 20;  // of more than thirty thousand runs
    RetrieveRecording_Callback = std::move(callback);
    Ask({{{"func", "GetAllRaceData"}, {"game_name", GAME_NAME}}}, mostBytes, ReadList,
        [failed](std::optional<Runs> runs) {
            // A failed listing leaves the earlier serverTrackRaceDataList in place.
            if (!runs) return Call(failed);
            serverTrackRaceDataList = *std::move(runs);
            Call(RetrieveRecording_Callback);
        });
}

void PlayerRecordings::LoadRaceDataFromServer_IDArray(std::vector<int> ids, Callback callback) {
    loadedAllRunsCB = std::move(callback);
    loadedRuns.clear();
    // FetchCurrentRun would read beyond an empty list.
    if (ids.empty()) return;
    idList = std::move(ids);
    currentLoadingID = entriesLoaded = 0;
    FetchCurrentRun();
}

void PlayerRecordings::LoadRaceDataFromServer_IDList(std::string_view idsWithCommas, Callback callback) {
    std::vector<int> ids;
    for (const std::string& id : Utils::Split(idsWithCommas)) ids.push_back(TextToInt(id));
    LoadRaceDataFromServer_IDArray(std::move(ids), std::move(callback));
}

void PlayerRecordings::DeleteRunByID(int id, Callback callback, Callback failed) {
    RetrieveRecording_Callback = std::move(callback);
    // Whether it worked is judged by the HTTP result alone; what the storage writes in its body
    // isn't looked at.
    Ask({{{"func", "DeleteByID"}, {"raceid", std::to_string(id)}}}, HttpLimits().bytes,
        [failed](const HttpReply& reply) { Call(reply.ok ? RetrieveRecording_Callback : failed); });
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
    // The hash covers the values joined in the order of the form, without names or separators, and
    // then the salt. It is added last, so it isn't part of itself. Moving a field changes it.
    for (const auto& [name, value] : form.fields) values += value;
    form.fields.emplace_back("hash", Md5(values + Services::Get(PRADON_KEY)));

    Http::Cancel(loader);
    loader = Http::Post(GetAddress("GenericRuns_AddRun.php?"), form, SubmissionAnswered);
    Utils::print("Stats sent to server");
}

// The number printed is the place in idList, counted from 0, and not the id of the run.
void PlayerRecordings::RetrieveRecording_Error(std::string_view text) {
    Utils::print("\n\nRetrieveRecording_Error [", double(currentLoadingID), "]  ", text, "\n\n");
}
