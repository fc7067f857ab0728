#pragma once

#include <benchmark/benchmark.h>

#include <cstddef>

// Reports the number of memory allocations per round of a benchmark, from its construction to its end. Create it before
// the loop.
class CountedAllocations {
public:
    explicit CountedAllocations(benchmark::State& state);
    ~CountedAllocations();

private:
    benchmark::State& _state;
    size_t _before;
};
