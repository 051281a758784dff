// Requests to web servers. They run on a thread of their own, which begins with the first of them, so no
// frame waits; their replies are handed out between display frames. Quitting gives up what is under way.
//
// Only http and https are spoken, also after a redirect, and certificates are checked. Any other address,
// such as that of a service without a host, fails without touching the network.
#pragma once
#include <cstddef>
#include <functional>
#include <string>

#include "platform/web/Form.h"

struct HttpReply {
    bool ok = false;  // a whole answer with a status from 200 to 299 came within the limits
    int status = 0;   // 0 without an answer
    std::string body;
    std::string error;  // for a log
};

struct HttpLimits {
    int milliseconds = 10000;  // for everything, from looking up the name to the last byte
    size_t bytes = 4 << 20;
};

class Http {
public:
    using Callback = std::function<void(const HttpReply& reply)>;

    // The callback, if there is one, runs once, and never before these return. They return a number for
    // Cancel.
    static int Get(const std::string& address, Callback done, const HttpLimits& limits = {});
    static int Post(const std::string& address, const Form& form, Callback done,
                    const HttpLimits& limits = {});

    // The callback won't run. Nothing for 0 and for a request that is over.
    static void Cancel(int request);

    // True while a reply is still to be handed out.
    static bool IsBusy();
};
