#pragma once

#include <vector>

namespace engine {

// What source files have entered before main, in no particular order: the one list of each type.
template <class Entry>
std::vector<Entry>& Registered() {
    static std::vector<Entry> entries;
    return entries;
}

}  // namespace engine
