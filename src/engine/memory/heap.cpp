#include "engine/memory/heap.h"

#ifdef __GLIBC__
#include <malloc.h>
#include <sys/mman.h>
#include <unistd.h>

#include <cstdint>
#include <cstdlib>
#endif

namespace engine {

void SetUpHeap() {
#ifdef __GLIBC__
    constexpr int kMegabyte = 1024 * 1024;
    constexpr int kReserved = 256 * kMegabyte;  // of address space; memory that isn't used costs nothing
    constexpr uintptr_t kLargePage = 2 * kMegabyte;
    // One heap for all threads and sizes, so that the game can use the memory that the graphics driver frees after its
    // start.
    mallopt(M_ARENA_MAX, 1);
    mallopt(M_MMAP_MAX, 0);
    mallopt(M_TRIM_THRESHOLD, 2 * kReserved);
    // To allocate a block that is larger than the present heap, the system extends the heap by the reserve.
    mallopt(M_TOP_PAD, kReserved);
    void* volatile grown = std::malloc(kMegabyte);
    std::free(grown);
    mallopt(M_TOP_PAD, 2 * kMegabyte);
    const uintptr_t end = reinterpret_cast<uintptr_t>(sbrk(0)) / kLargePage * kLargePage;
    const uintptr_t size = kReserved - kLargePage;
    // Does nothing on a system without large pages.
    madvise(reinterpret_cast<void*>(end - size), size, MADV_HUGEPAGE);
#endif
}

void GiveFreeMemoryBack() {
#ifdef __GLIBC__
    malloc_trim(0);
#endif
}

}  // namespace engine
