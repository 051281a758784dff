/*
 * Opens libcurl once for the whole run and looks up each listed function; a library that was
 * missing is never looked for again.
 */
#include "platform/web/Curl.h"

#include <dlfcn.h>

bool Curl::Load() {
    static void* const library = dlopen("libcurl.so.4", RTLD_LAZY);
    static bool isWhole = false;
    if (!library || isWhole) return isWhole;
#define X(name)                                                             \
    name = reinterpret_cast<decltype(name)>(dlsym(library, "curl_" #name)); \
    if (!name) return false;
    CURL_CALLS(X)
#undef X
    isWhole = true;
    return true;
}
