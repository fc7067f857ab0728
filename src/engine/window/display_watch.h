#pragma once

#include <thread>

namespace engine {

// Ends the process soon after its display is gone, as when the session is closed. The graphics driver may wait for an
// answer from it forever, and the process would hear no signal and keep its locks.
class DisplayWatch {
public:
    // `connection` is the socket to the display's server, or -1 for a display that has none.
    explicit DisplayWatch(int connection);
    ~DisplayWatch();
    DisplayWatch(const DisplayWatch&) = delete;
    DisplayWatch& operator=(const DisplayWatch&) = delete;

private:
    void Run(int connection) const;

    int _end = -1;
    std::thread _thread;
};

}  // namespace engine
