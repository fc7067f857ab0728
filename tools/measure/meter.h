#pragma once

#include <cstddef>
#include <vector>

#include "engine/collections/function_ref.h"

// In milliseconds. On a busy machine the processor time is the one to trust.
struct Cost {
    double Wall = 0;
    double Processor = 0;
};

// The processor time is that of the game's thread: a software driver paints on others.
Cost CostOf(engine::FunctionRef<void()> work);
// Of each of the two by itself.
Cost Median(std::vector<Cost> costs);
Cost Dearest(const std::vector<Cost>& costs);

// How often this thread has taken memory.
size_t Allocations();
// Of this process, in MiB.
double ResidentMemory();
double PeakMemory();
