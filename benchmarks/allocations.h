#pragma once

#include <benchmark/benchmark.h>

#include <cstddef>

// Reports how often memory was taken per round of a benchmark, from its making to its end. Make it before the loop.
class CountedAllocations {
public:
    explicit CountedAllocations(benchmark::State& state);
    ~CountedAllocations();

private:
    benchmark::State& _state;
    size_t _before;
};
