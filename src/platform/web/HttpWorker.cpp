/*
 * Runs the requests on one thread with curl's multi interface. Add and Drop leave orders under the
 * mutex and wake the thread, whose loop takes them, moves the transfers on, finishes what is done
 * and sleeps until something happens. A job goes from waiting through running to finished, where
 * TakeFinished collects it. The lists of orders and results need the lock; running is touched by
 * the thread alone.
 */
#include "platform/web/HttpWorker.h"

#include <algorithm>
#include <utility>

#include "platform/web/WebPage.h"

namespace {

constexpr long mostRedirects = 5;
constexpr int longestSleepMs = 1000;

// Taking fewer bytes than offered makes curl fail the transfer. With a limit of 65536, a piece of
// 10000 after 60000 makes 70000 and ends it.
size_t Receive(char* bytes, size_t, size_t count, void* receiver) {
    auto& job = *static_cast<HttpWorker::Job*>(receiver);
    if (job.reply.body.size() + count > job.limits.bytes) return 0;  // ends the request
    job.reply.body.append(bytes, count);
    return count;
}

}  // namespace

HttpWorker::HttpWorker() {
    Curl::global_init(CURL_GLOBAL_DEFAULT);
    transfers = Curl::multi_init();
    thread = std::thread(&HttpWorker::Run, this);
}

HttpWorker::~HttpWorker() {
    {
        const std::lock_guard lock(mutex);
        stopping = true;
    }
    Curl::multi_wakeup(transfers);
    // The thread still uses the transfers while it ends its jobs, so they are cleaned up only
    // after it.
    thread.join();
    Curl::multi_cleanup(transfers);
    Curl::global_cleanup();
}

void HttpWorker::Add(Job job) {
    const std::lock_guard lock(mutex);
    waiting.push_back(std::move(job));
    Curl::multi_wakeup(transfers);
}

void HttpWorker::Drop(int id) {
    const std::lock_guard lock(mutex);
    dropped.push_back(id);
    Curl::multi_wakeup(transfers);
}

std::list<HttpWorker::Job> HttpWorker::TakeFinished() {
    const std::lock_guard lock(mutex);
    return std::exchange(finished, {});
}

void HttpWorker::Run() {
    while (TakeOrders()) {
        int count = 0;
        Curl::multi_perform(transfers, &count);
        while (const CURLMsg* message = Curl::multi_info_read(transfers, &count))
            if (message->msg == CURLMSG_DONE) Finish(message->easy_handle, message->data.result);
        Curl::multi_poll(transfers, nullptr, 0, longestSleepMs, nullptr);
    }
    for (Job& job : running) End(job);
}

bool HttpWorker::TakeOrders() {
    std::unique_lock lock(mutex);
    if (stopping) return false;
    std::list<Job> added = std::exchange(waiting, {});
    const std::vector<int> unwanted = std::exchange(dropped, {});
    lock.unlock();

    // Curl holds pointers into the job from here on; splice moves the list nodes without moving
    // the jobs, so they stay valid.
    for (Job& job : added) Begin(job);
    running.splice(running.end(), added);
    // Comes after the new jobs, so one added and dropped in the same round is found. One that has
    // finished already is passed over.
    for (int id : unwanted) {
        const auto job = std::ranges::find(running, id, &Job::id);
        if (job == running.end()) continue;
        End(*job);
        running.erase(job);
    }
    return true;
}

void HttpWorker::Begin(Job& job) {
    CURL* transfer = job.transfer = Curl::easy_init();
    Curl::easy_setopt(transfer, CURLOPT_URL, job.address.c_str());
    Curl::easy_setopt(transfer, CURLOPT_PROTOCOLS_STR, "http,https");
    Curl::easy_setopt(transfer, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
    Curl::easy_setopt(transfer, CURLOPT_FOLLOWLOCATION, 1L);
    Curl::easy_setopt(transfer, CURLOPT_MAXREDIRS, mostRedirects);
    Curl::easy_setopt(transfer, CURLOPT_TIMEOUT_MS, long(job.limits.milliseconds));
    // Curl's timeouts must not use signals in a program with threads.
    Curl::easy_setopt(transfer, CURLOPT_NOSIGNAL, 1L);
    Curl::easy_setopt(transfer, CURLOPT_QUICK_EXIT, 1L);  // don't wait for a name server that is silent
    Curl::easy_setopt(transfer, CURLOPT_WRITEFUNCTION, Receive);
    Curl::easy_setopt(transfer, CURLOPT_WRITEDATA, &job);
    // Curl doesn't copy this text, so it has to live as long as the transfer.
    if (job.form) Curl::easy_setopt(transfer, CURLOPT_POSTFIELDS, job.form->c_str());
    Curl::multi_add_handle(transfers, transfer);
}

void HttpWorker::End(Job& job) {
    Curl::multi_remove_handle(transfers, job.transfer);
    Curl::easy_cleanup(std::exchange(job.transfer, nullptr));
}

void HttpWorker::Finish(CURL* transfer, CURLcode result) {
    const auto job = std::ranges::find(running, transfer, &Job::transfer);
    long status = 0;
    // Asked before End, which frees the handle.
    Curl::easy_getinfo(transfer, CURLINFO_RESPONSE_CODE, &status);
    End(*job);

    HttpReply& reply = job->reply;
    reply.status = int(status);
    reply.ok = result == CURLE_OK && status / 100 == 2;
    if (!reply.ok)
        reply.error = result == CURLE_OK ? "status " + std::to_string(status) : Curl::easy_strerror(result);
    // Runs before the lock is taken, so a slow reader doesn't hold up a frame that adds or
    // collects jobs.
    Read(*job);

    const std::lock_guard lock(mutex);
    finished.splice(finished.end(), running, job);
}

void HttpWorker::Read(Job& job) {
    HttpReply& reply = job.reply;
    if (!reply.ok) return;
    if (IsWebPage(reply.body)) {
        reply.ok = false;
        reply.error = "a web page";
    } else if (job.read) {
        reply.ok = job.read(reply.body);
        if (!reply.ok) reply.error = "not what was asked for";
        reply.body = {};
    }
}
