#include "engine/window/display_watch.h"

#include <poll.h>
#include <sys/eventfd.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <cstdlib>

namespace engine {

DisplayWatch::DisplayWatch(int connection) {
    if (connection < 0) return;
    _end = eventfd(0, EFD_CLOEXEC);
    _thread = std::thread([this, connection] { Run(connection); });
}

DisplayWatch::~DisplayWatch() {
    if (!_thread.joinable()) return;
    eventfd_write(_end, 1);
    _thread.join();
    close(_end);
}

void DisplayWatch::Run(int connection) const {
    // Time for the running frame to end and to save. Normally, its next call to the display ends the process.
    constexpr timespec kPatience{2, 0};

    sigset_t signals;
    sigfillset(&signals);
    pollfd both[] = {{_end, POLLIN, 0}, {connection, 0, 0}};
    ppoll(both, 2, nullptr, &signals);
    if (both[0].revents || ppoll(both, 1, &kPatience, &signals) != 0) return;
    std::fputs("The display is gone, so the game ends.\n", stderr);
    std::_Exit(EXIT_FAILURE);
}

}  // namespace engine
