#pragma once

#include <vector>

namespace engine {

// The entries that source files have registered before main, in no particular order. There is one list for each type.
template <class Entry>
std::vector<Entry>& Registered() {
    static std::vector<Entry> entries;
    return entries;
}

}  // namespace engine
