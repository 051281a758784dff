/*
 * Keeps the callbacks of open requests by number and passes the requests to the worker thread.
 * While a callback waits, a look for finished jobs is booked again and again through the stage,
 * and each reply goes to its callback there.
 */
#include "platform/web/Http.h"

#include <map>
#include <utility>

#include "platform/Desktop.h"
#include "platform/Stage.h"
#include "platform/web/HttpWorker.h"

namespace {

std::map<int, Http::Callback> callbacks;  // of the requests that aren't over
int lastId = 0;
bool hasWorker = false;
bool looking = false;  // for replies, in every frame

HttpWorker& Worker() {
    static HttpWorker worker;
    hasWorker = true;
    return worker;
}

// Taken out of the map before it runs, so it runs once and may itself ask or cancel; a cancelled
// number finds nothing.
void HandOut(int id, const HttpReply& reply) {
    const auto waiting = callbacks.extract(id);
    if (waiting && waiting.mapped()) waiting.mapped()(reply);
}

void LookForReplies() {
    if (std::exchange(looking, true)) return;
    Stage::CallLater(0, [] {
        // Cleared first, so that a callback which asks anew can book the next look.
        looking = false;
        for (const HttpWorker::Job& job : Worker().TakeFinished()) HandOut(job.id, job.reply);
        if (Http::IsBusy()) LookForReplies();
    });
}

}  // namespace

int Http::Ask(const std::string& address, std::optional<std::string> form, BodyReader read, Callback done,
              const HttpLimits& limits) {
    const int id = ++lastId;
    callbacks[id] = std::move(done);
    const bool isAddress = Desktop::IsWebAddress(address);
    if (isAddress && Curl::Load()) {
        Worker().Add({id, address, std::move(form), limits, std::move(read)});
        LookForReplies();
    } else {
        const char* error = isAddress ? "libcurl isn't installed" : "no web address";
        Stage::CallLater(0, [id, error] { HandOut(id, {.body = "", .error = error}); });
    }
    return id;
}

void Http::Cancel(int request) {
    // Without the flag, cancelling could start a worker with libcurl not loaded.
    if (callbacks.erase(request) > 0 && hasWorker) Worker().Drop(request);
}

bool Http::IsBusy() {
    return !callbacks.empty();
}
