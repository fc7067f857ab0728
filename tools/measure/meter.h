#pragma once

#include <cstddef>
#include <vector>

#include "engine/collections/function_ref.h"

// Times in milliseconds. On a busy machine, the processor time is the reliable one.
struct Cost {
    double Wall = 0;
    double Processor = 0;
};

// The processor time of the game's thread only, since a software driver uses others.
Cost CostOf(engine::FunctionRef<void()> work);
// The medians of both values, calculated separately.
Cost Median(std::vector<Cost> costs);
Cost Dearest(const std::vector<Cost>& costs);

// The number of this thread's memory allocations.
size_t Allocations();
// The memory of this process in MiB.
double ResidentMemory();
double PeakMemory();
