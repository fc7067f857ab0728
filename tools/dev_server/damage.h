#pragma once

#include <mutex>
#include <random>

#include "answers.h"

// Answers as a broken or evil server gives them: cut, changed, grown, doubled, late, or those of another call. The same
// seed damages the same calls in the same way.
class Damage {
public:
    explicit Damage(unsigned seed) : _dice(seed) {}

    // Also waits a while, so that answers overtake each other.
    void To(Answer& answer);

private:
    unsigned Below(size_t limit) { return std::uniform_int_distribution<size_t>(0, limit - 1)(_dice); }
    void Change(std::string& message);

    std::mutex _mutex;
    std::mt19937 _dice;
    std::vector<std::string> _earlier{""};
};
