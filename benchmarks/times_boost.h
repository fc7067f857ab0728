#pragma once

#include <benchmark/benchmark.h>

#include <chrono>
#include <string>

// Reports how many times longer the rounds of a benchmark take than Boost.JSON takes for this JSON. Create it before
// the loop. Reports nothing if the build hasn't found Boost (libboost1.81-dev, or libboost-dev from Debian 13 on).
class TimesBoost {
public:
    enum Work { Reading, Writing };

    TimesBoost(benchmark::State& state, Work work, std::string json);
    ~TimesBoost();

private:
    [[maybe_unused]] benchmark::State& _state;
    [[maybe_unused]] const Work _work;
    const std::string _json;
    const std::chrono::steady_clock::time_point _start;
};
