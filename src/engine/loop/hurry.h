#pragma once

#include <chrono>

namespace engine {

// Speeds up loading, which takes many frames with little to show: while an object of this class exists, frames don't
// wait for the display, and few of them are drawn.
class Hurry {
public:
    static constexpr std::chrono::milliseconds kBetweenPictures{100};

    Hurry() { ++_count; }
    ~Hurry() { --_count; }
    Hurry(const Hurry&) = delete;
    Hurry& operator=(const Hurry&) = delete;

    static bool IsOn() { return _count > 0; }

private:
    static inline int _count = 0;
};

}  // namespace engine
