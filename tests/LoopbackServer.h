// A real web server on the loopback address, for as long as a test needs it. It keeps a record of what it was
// asked, and answers 404 unless it is told better.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "platform/web/Form.h"

class LoopbackServer {
public:
    struct Request {
        std::string method;
        std::string target;  // the path with its query
        Form form;           // what the body holds
    };
    struct Answer {
        std::string body = {};
        int status = 200;
        std::string location = {};  // of a redirect
        // The body is sent again and again with so many milliseconds between, until one side gives up.
        int repeatEveryMs = -1;
        bool silent = false;  // nothing at all is sent
    };

    LoopbackServer();
    ~LoopbackServer();

    // Such as http://127.0.0.1:40123, without a slash at its end.
    std::string Address() const;

    // For a path without its query. The function runs on one of the server's threads.
    void On(const std::string& path, Answer answer);
    void On(const std::string& path, std::function<Answer(const Request& request)> answer);

    // All so far, in their order; with a path, only those for it.
    std::vector<Request> Requests(const std::string& path = "") const;

private:
    struct Parts;
    std::unique_ptr<Parts> parts;
};

// Display frames pass until something holds; false when it doesn't within so many real seconds.
bool PassFramesUntil(const std::function<bool()>& holds, double seconds = 120);
