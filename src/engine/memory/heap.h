#pragma once

namespace engine {

// To be called first in main. The heap then gets its memory from the system in a few large pages. Thousands of small
// ones took a third of the time of the start.
void SetUpHeap();
// To be called after something very large has been freed. Takes some milliseconds.
void GiveFreeMemoryBack();

}  // namespace engine
