// The thread on which requests run, side by side.
#pragma once
#include <list>
#include <mutex>
#include <optional>
#include <string>
#include <thread>
#include <vector>

#include "platform/web/Curl.h"
#include "platform/web/Http.h"

class HttpWorker {
public:
    struct Job {
        int id = 0;
        std::string address;
        std::optional<std::string> form;  // makes it a POST
        HttpLimits limits;
        std::function<bool(const std::string& body)> read = {};  // false makes the reply a failure
        HttpReply reply = {};
        CURL* transfer = nullptr;
    };

    HttpWorker();  // only after Curl::Load
    ~HttpWorker();

    void Add(Job job);
    void Drop(int id);
    std::list<Job> TakeFinished();

private:
    void Run();
    bool TakeOrders();  // false when it is time to stop
    void Begin(Job& job);
    void End(Job& job);
    void Finish(CURL* transfer, CURLcode result);
    static void Read(Job& job);

    CURLM* transfers = nullptr;
    std::list<Job> running;  // the thread's own

    std::mutex mutex;  // for these four
    std::list<Job> waiting, finished;
    std::vector<int> dropped;
    bool stopping = false;

    std::thread thread;
};
