// Requests to web servers. They run on a thread of their own, which begins with the first of them, so no
// frame waits; their replies are handed out between display frames. Quitting gives up what is under way.
//
// Only http and https are spoken, also after a redirect, and certificates are checked. Any other address,
// such as that of a service without a host, fails without touching the network.
#pragma once
#include <cstddef>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <type_traits>
#include <utility>

#include "platform/web/Form.h"

struct HttpReply {
    // A whole answer with a status from 200 to 299 came within the limits, and it is no web page: none of the
    // game's services sends one, but a hotspot that wants a sign-in does, and so does a broken script.
    bool ok = false;
    int status = 0;  // 0 without an answer
    std::string body;
    std::string error;  // for a log
};

struct HttpLimits {
    int milliseconds = 10000;  // for everything, from looking up the name to the last byte
    size_t bytes = 64 << 10;
};

class Http {
public:
    using Callback = std::function<void(const HttpReply& reply)>;

    // The callback, if there is one, runs once, and never before these return. They return a number for
    // Cancel.
    static int Get(const std::string& address, Callback done, const HttpLimits& limits = {}) {
        return Ask(address, std::nullopt, nullptr, std::move(done), limits);
    }
    static int Post(const std::string& address, const Form& form, Callback done,
                    const HttpLimits& limits = {}) {
        return Ask(address, form.Encode(), nullptr, std::move(done), limits);
    }

    // Makes a value of a reply's body, or gives none when that isn't what was asked for. It runs on the
    // thread of the requests, so that no reply holds a frame up, whatever it holds: it may use nothing but
    // the text, and must have its bounds, since the other requests wait for it.
    template <class Value>
    using Reader = std::optional<Value> (*)(const std::string& body);
    template <class Value>
    using Taker = std::type_identity_t<std::function<void(std::optional<Value> value)>>;

    // The same for a reply that has to be read. The callback gets none after any failure.
    template <class Value>
    static int Get(const std::string& address, Reader<Value> read, Taker<Value> done,
                   const HttpLimits& limits = {}) {
        const auto value = std::make_shared<std::optional<Value>>();
        return Ask(address, std::nullopt, ReadInto(value, read), HandOver(value, std::move(done)), limits);
    }
    template <class Value>
    static int Post(const std::string& address, const Form& form, Reader<Value> read, Taker<Value> done,
                    const HttpLimits& limits = {}) {
        const auto value = std::make_shared<std::optional<Value>>();
        return Ask(address, form.Encode(), ReadInto(value, read), HandOver(value, std::move(done)), limits);
    }

    // The callback won't run. Nothing for 0 and for a request that is over.
    static void Cancel(int request);

    // True while a reply is still to be handed out.
    static bool IsBusy();

private:
    using BodyReader = std::function<bool(const std::string& body)>;

    template <class Value>
    static BodyReader ReadInto(std::shared_ptr<std::optional<Value>> value, Reader<Value> read) {
        return [value, read](const std::string& body) { return (*value = read(body)).has_value(); };
    }
    template <class Value>
    static Callback HandOver(std::shared_ptr<std::optional<Value>> value,
                             std::function<void(std::optional<Value>)> done) {
        return [value, done](const HttpReply&) { done(std::move(*value)); };
    }

    // A form makes it a POST.
    static int Ask(const std::string& address, std::optional<std::string> form, BodyReader read,
                   Callback done, const HttpLimits& limits);
};
