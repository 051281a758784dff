/*
 * Runs an HTTP server on a thread of its own and answers from a table of functions that a test
 * fills, path by path. Each request is recorded before its answer is looked up, so a test also
 * sees those that got a 404. Handlers run on the server's threads while the test calls On and
 * Requests, so one mutex guards the table, the record and the flag for the end. That flag also
 * wakes the handlers that are waiting, without which the destructor couldn't finish.
 */
#include "LoopbackServer.h"

#include <httplib.h>

#include <chrono>
#include <condition_variable>
#include <csignal>
#include <map>
#include <mutex>
#include <thread>

#include "platform/Stage.h"

using namespace std::chrono_literals;

struct LoopbackServer::Parts {
    httplib::Server server;
    int port = 0;
    std::thread thread;

    std::mutex mutex;
    std::condition_variable ended;
    bool ending = false;
    std::map<std::string, std::function<Answer(const Request&)>> answers;
    std::vector<Request> requests;

    // False when the server ends meanwhile.
    bool Sleep(std::chrono::milliseconds time) {
        std::unique_lock lock(mutex);
        return !ended.wait_for(lock, time, [this] { return ending; });
    }

    Answer AnswerTo(const httplib::Request& asked) {
        const Request request{asked.method, asked.target, Form::Decode(asked.body)};
        std::unique_lock lock(mutex);
        requests.push_back(request);
        // The function is copied and the lock released before it runs, so it may take its time or
        // call On and Requests itself. An unknown path gets an empty function here, which means
        // 404.
        const auto answer = answers[asked.path];
        lock.unlock();
        return answer ? answer(request) : Answer{.status = 404};
    }

    void Serve(const httplib::Request& asked, httplib::Response& response) {
        const Answer answer = AnswerTo(asked);
        if (answer.silent) Sleep(1h);
        response.status = answer.status;
        if (!answer.location.empty()) response.set_header("Location", answer.location);
        if (answer.repeatEveryMs < 0) return response.set_content(answer.body, "application/octet-stream");
        response.set_chunked_content_provider("application/octet-stream",
                                              [this, answer](size_t, httplib::DataSink& sink) {
                                                  // Called again as long as it returns true: it stops
                                                  // when the client has gone or the server ends. The
                                                  // answer is captured by value because this runs
                                                  // after Serve has returned.
                                                  return sink.write(answer.body.data(), answer.body.size()) &&
                                                         Sleep(answer.repeatEveryMs * 1ms);
                                              });
    }
};

LoopbackServer::LoopbackServer() : parts(std::make_unique<Parts>()) {
    setenv("no_proxy", "127.0.0.1", 1);
    // Writing to a connection that the client has closed would otherwise kill the process.
    std::signal(SIGPIPE, SIG_IGN);
    const auto serve = [this](const httplib::Request& asked, httplib::Response& response) {
        parts->Serve(asked, response);
    };
    parts->server.Get(".*", serve).Post(".*", serve).set_keep_alive_max_count(1);
    // Binding comes before the thread starts, so the port is known at once, and a failure throws
    // with no thread to join.
    parts->port = parts->server.bind_to_any_port("127.0.0.1");
    if (parts->port < 0) throw std::runtime_error("there is no port for the server");
    parts->thread = std::thread([this] { parts->server.listen_after_bind(); });
    while (!parts->server.is_running()) std::this_thread::sleep_for(1ms);
}

LoopbackServer::~LoopbackServer() {
    {
        // Set under the lock, or a handler just about to wait could miss the wake-up.
        const std::lock_guard lock(parts->mutex);
        parts->ending = true;
    }
    // Waiting handlers are woken first, because the thread can be joined only when they are done.
    parts->ended.notify_all();
    parts->server.stop();
    parts->thread.join();
}

std::string LoopbackServer::Address() const {
    return "http://127.0.0.1:" + std::to_string(parts->port);
}

void LoopbackServer::On(const std::string& path, Answer answer) {
    On(path, [answer](const Request&) { return answer; });
}

void LoopbackServer::On(const std::string& path, std::function<Answer(const Request&)> answer) {
    const std::lock_guard lock(parts->mutex);
    parts->answers[path] = std::move(answer);
}

std::vector<LoopbackServer::Request> LoopbackServer::Requests(const std::string& path) const {
    const std::lock_guard lock(parts->mutex);
    std::vector<Request> found;
    for (const Request& request : parts->requests)
        if (path.empty() || request.target.substr(0, request.target.find('?')) == path)
            found.push_back(request);
    return found;
}

bool PassFramesUntil(const std::function<bool()>& holds, double seconds) {
    const auto end = std::chrono::steady_clock::now() + std::chrono::duration<double>(seconds);
    // The condition is asked before the clock, so what holds already succeeds even with no time
    // given.
    while (!holds()) {
        if (std::chrono::steady_clock::now() > end) return false;
        std::this_thread::sleep_for(2ms);
        Stage::RunFrame(false);
    }
    return true;
}
