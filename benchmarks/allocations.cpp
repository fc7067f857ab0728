/*
 * Replaces the plain global operator new and delete with versions on malloc and free that count
 * the calls of new per thread, so that a CountedAllocations can report how many its own thread
 * made during its lifetime.
 */
#include "allocations.h"

#include <cstdlib>
#include <new>

namespace {

thread_local size_t allocations = 0;

}  // namespace

[[gnu::noinline]] void* operator new(size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
[[gnu::noinline]] void operator delete(void* memory) noexcept { std::free(memory); }
[[gnu::noinline]] void operator delete(void* memory, size_t) noexcept { std::free(memory); }

CountedAllocations::CountedAllocations(benchmark::State& state) : _state(state), _before(allocations) {}

CountedAllocations::~CountedAllocations() {
    auto count = static_cast<double>(allocations - _before);
    // kAvgIterations divides by the rounds: 3000 allocations in 1000 rounds are reported as 3.
    _state.counters["allocations"] = benchmark::Counter(count, benchmark::Counter::kAvgIterations);
}
