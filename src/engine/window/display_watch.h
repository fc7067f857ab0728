#pragma once

#include <thread>

namespace engine {

// Ends the process soon after its display is gone, for example because the session was closed. Otherwise the graphics
// driver may wait for the display forever, and the process would ignore signals and keep its locks.
class DisplayWatch {
public:
    // `connection` is the socket to the display's server, or -1 if there is none.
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
