#include "meter.h"

#include <algorithm>
#include <cstdlib>
#include <ctime>
#include <fstream>
#include <new>

namespace {

thread_local size_t allocations = 0;

double MillisecondsOf(clockid_t clock) {
    timespec now{};
    clock_gettime(clock, &now);
    return static_cast<double>(now.tv_sec) * 1e3 + static_cast<double>(now.tv_nsec) / 1e6;
}

double MemoryStatus(std::string_view key) {
    std::ifstream status("/proc/self/status");
    double kibibytes = 0;
    for (std::string word; status >> word && word != key;) continue;
    status >> kibibytes;
    return kibibytes / 1024;
}

}  // namespace

[[gnu::noinline]] void* operator new(size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
[[gnu::noinline]] void operator delete(void* memory) noexcept { std::free(memory); }
[[gnu::noinline]] void operator delete(void* memory, size_t) noexcept { std::free(memory); }

Cost CostOf(engine::FunctionRef<void()> work) {
    const Cost before{MillisecondsOf(CLOCK_MONOTONIC), MillisecondsOf(CLOCK_THREAD_CPUTIME_ID)};
    work();
    return {MillisecondsOf(CLOCK_MONOTONIC) - before.Wall, MillisecondsOf(CLOCK_THREAD_CPUTIME_ID) - before.Processor};
}

Cost Median(std::vector<Cost> costs) {
    auto of = [&costs](double Cost::* member) {
        std::ranges::sort(costs, {}, member);
        return costs[costs.size() / 2].*member;
    };
    return {of(&Cost::Wall), of(&Cost::Processor)};
}

Cost Dearest(const std::vector<Cost>& costs) {
    return {std::ranges::max(costs, {}, &Cost::Wall).Wall, std::ranges::max(costs, {}, &Cost::Processor).Processor};
}

size_t Allocations() { return allocations; }
double ResidentMemory() { return MemoryStatus("VmRSS:"); }
double PeakMemory() { return MemoryStatus("VmHWM:"); }
