#pragma once

namespace engine {

// Call it first in main. The heap then comes from the system in a few large pages; thousands of small ones took a third
// of the start.
void SetUpHeap();
// After something very large has ended. Takes some milliseconds.
void GiveFreeMemoryBack();

}  // namespace engine
