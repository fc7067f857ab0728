/*
 * Keeps returned blocks in lists per thread, one for each 64 bytes of size, and hands them out
 * again. The size picks the list, so a block must be returned with the size it was taken with.
 */
#include "engine/memory/blocks.h"

#include <array>
#include <new>
#include <vector>

namespace engine {
namespace {

constexpr size_t kStep = 64;
constexpr size_t kLargest = 2048;

struct BlockStore {
    std::array<std::vector<void*>, kLargest / kStep + 1> Free;
    ~BlockStore() {
        for (auto& blocks : Free) {
            for (void* block : blocks) ::operator delete(block);
        }
        // Blocks returned later in the thread's end then go straight to operator delete instead of
        // the destroyed lists.
        IsGone = true;
    }
    static inline thread_local bool IsGone = false;
};

std::vector<void*>* StoreFor(size_t size) {
    thread_local BlockStore store;
    return size > kLargest || BlockStore::IsGone ? nullptr : &store.Free[(size + kStep - 1) / kStep];
}

}  // namespace

void* TakeBlock(size_t size) {
    std::vector<void*>* store = StoreFor(size);
    if (!store) return ::operator new(size);
    // Rounded up to fit every size of its list: 65 takes 128 bytes.
    if (store->empty()) return ::operator new((size + kStep - 1) / kStep * kStep);
    void* block = store->back();
    store->pop_back();
    return block;
}

void ReturnBlock(void* block, size_t size) {
    if (std::vector<void*>* store = StoreFor(size)) {
        store->push_back(block);
    } else {
        ::operator delete(block);
    }
}

}  // namespace engine
