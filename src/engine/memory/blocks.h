#pragma once

#include <cstddef>

namespace engine {

// Memory for things that are created and destroyed in every frame, like running tasks and tweens. Blocks are kept by
// size and used again. Each thread has its own store; a block goes to the store of the thread that returns it.
void* TakeBlock(size_t size);
void ReturnBlock(void* block, size_t size);

// Base class of things that live in such blocks.
class Pooled {
public:
    static void* operator new(size_t size) { return TakeBlock(size); }
    static void operator delete(void* block, size_t size) { ReturnBlock(block, size); }
};

}  // namespace engine
