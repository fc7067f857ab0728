#pragma once

#include <vector>

#include "engine/memory/blocks.h"

namespace engine {

template <class T>
struct BlockAllocator {
    using value_type = T;

    BlockAllocator() = default;
    template <class U>
    BlockAllocator(const BlockAllocator<U>&) {}

    T* allocate(size_t count) { return static_cast<T*>(TakeBlock(count * sizeof(T))); }
    void deallocate(T* block, size_t count) { ReturnBlock(block, count * sizeof(T)); }
    bool operator==(const BlockAllocator&) const = default;
};

// A list that is created and destroyed in every frame.
template <class T>
using BlockVector = std::vector<T, BlockAllocator<T>>;

}  // namespace engine
