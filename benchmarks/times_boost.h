#pragma once

#include <benchmark/benchmark.h>

#include <chrono>
#include <string>

// Reports how many times longer the rounds of a benchmark took, from its making to its end, than Boost.JSON takes for
// this JSON. Make it before the loop. Where Boost wasn't there for the build (libboost1.81-dev, or libboost-dev from
// Debian 13 on), nothing is reported.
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
