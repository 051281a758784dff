/*
 * Plays the game with no server configured and checks that it tries no internet connection. The
 * connect below replaces the system's: once the test raises the flag it refuses calls and counts
 * those to internet addresses. The test goes from the preloader to the title and through four more
 * screens, lets the requests end and expects a count of zero.
 */
#include <sys/socket.h>
#include <sys/syscall.h>
#include <unistd.h>

#include <atomic>
#include <cerrno>

#include "online/WholeGame.h"

namespace {
std::atomic<bool> refusesConnections;
std::atomic<int> connections;
}  // namespace

// Takes the place of the system's, for all libraries and all tests of this program.
extern "C" int connect(int descriptor, const sockaddr* address, socklen_t length) {
    // Goes straight to the kernel, since a call of connect by name would land here again.
    if (!refusesConnections) return int(syscall(SYS_connect, descriptor, address, length));
    if (address->sa_family == AF_INET || address->sa_family == AF_INET6) ++connections;
    errno = ECONNREFUSED;
    return -1;
}

TEST_F(WholeGame, AsShippedStaysOnTheMachineAndShowsNoDeadButton) {
    refusesConnections = true;
    Start();
    Frames(1);
    EXPECT_EQ(UI::currentScreenName, "preparingscreen");
    ASSERT_TRUE(Reaches("title"));
    Frames(60);
    for (const char* name : {"buttonMoreGames", "buttonFacebook", "buttonTwitter", "buttonDownload",
                             "buttonHighScores", "buttonAndroid", "generic.quorvel"})
        EXPECT_FALSE(Node(name).visible) << name;
    EXPECT_TRUE(Node("logos.quorvel").visible);
    EXPECT_FALSE(Node("logos.quorvel").button_canPress);

    for (const char* screen : {"gamescreen", "levelcomplete", "highscores", "credits"}) {
        UI::StartTransitionImmediate(screen);
        // Getting the focus back makes the game fetch its adverts again, so it is tried on each
        // screen.
        ScriptedInput::Focus(false);
        ScriptedInput::Focus(true);
        Frames(10);
    }
    for (const char* studio : {"buttonGristow", "buttonDuskwin", "buttonCorlette"})
        EXPECT_TRUE(Node(studio).visible && !Node(studio).button_canPress) << studio;
    WaitForReplies();
    EXPECT_EQ(connections, 0);

    Http::Get("http://127.0.0.1:9/", nullptr);  // one would have been noticed
    WaitForReplies();
    EXPECT_GT(connections, 0);
}
