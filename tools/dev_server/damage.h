#pragma once

#include <mutex>
#include <random>

#include "answers.h"

// Damages answers as a broken or malicious server would: cut off, changed, extended, doubled, late, or exchanged with
// those of another call. The same seed damages the same calls in the same way.
class Damage {
public:
    explicit Damage(unsigned seed) : _dice(seed) {}

    // Also waits, so that the answers come in another order.
    void To(Answer& answer);

private:
    unsigned Below(size_t limit) { return std::uniform_int_distribution<size_t>(0, limit - 1)(_dice); }
    void Change(std::string& message);

    std::mutex _mutex;
    std::mt19937 _dice;
    std::vector<std::string> _earlier{""};
};
