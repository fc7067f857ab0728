#include "engine/window/display_watch.h"

#include <gtest/gtest.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cstdlib>

namespace engine {
namespace {

// The process ends with 0 unless something else ends it.
void HangWithADisplay(bool goesAway) {
    int connection[2];
    socketpair(AF_UNIX, SOCK_STREAM, 0, connection);
    {
        DisplayWatch closedInTime(connection[0]);
    }
    DisplayWatch watch(connection[0]);
    if (goesAway) close(connection[1]);
    sleep(goesAway ? 60 : 3);
    std::_Exit(0);
}

TEST(DisplayWatch, EndsAProcessThatHangsWithoutItsDisplayAndNoOther) {
    EXPECT_EXIT(HangWithADisplay(true), testing::ExitedWithCode(EXIT_FAILURE), "The display is gone");
    EXPECT_EXIT(HangWithADisplay(false), testing::ExitedWithCode(0), "");
}

}  // namespace
}  // namespace engine
