#pragma once

#include <cstddef>

namespace engine {

// Memory for things that come and go every frame (running tasks, tweens): kept by size and used again. Each thread has
// its own store; a block returns to the one of the thread that gives it back.
void* TakeBlock(size_t size);
void ReturnBlock(void* block, size_t size);

// Base class of things that live in such blocks.
class Pooled {
public:
    static void* operator new(size_t size) { return TakeBlock(size); }
    static void operator delete(void* block, size_t size) { ReturnBlock(block, size); }
};

}  // namespace engine
