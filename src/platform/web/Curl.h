// The functions of libcurl that the game calls, fetched when the first request is made. With the thirty
// libraries that it brings along it would cost every start time and memory, and most games never ask a
// server.
#pragma once
#include <curl/curl.h>

#define CURL_CALLS(X)      \
    X(easy_cleanup)        \
    X(easy_getinfo)        \
    X(easy_init)           \
    X(easy_setopt)         \
    X(easy_strerror)       \
    X(global_cleanup)      \
    X(global_init)         \
    X(multi_add_handle)    \
    X(multi_cleanup)       \
    X(multi_info_read)     \
    X(multi_init)          \
    X(multi_perform)       \
    X(multi_poll)          \
    X(multi_remove_handle) \
    X(multi_wakeup)

struct Curl {
#define X(name) inline static decltype(&curl_##name) name = nullptr;
    CURL_CALLS(X)
#undef X

    // False when the machine lacks the library; then none of them may be called.
    static bool Load();
};
