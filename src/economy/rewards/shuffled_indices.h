#pragma once

#include <algorithm>
#include <array>
#include <numeric>
#include <vector>

#include "engine/random/random.h"

namespace game {

// The positions of a list in random order. The order stays the same, so that draws from the first n positions give at
// most n different members.
class ShuffledIndices {
public:
    // If the list is short, the last position is repeated. With an empty list nothing changes.
    void Fill(size_t listSize) {
        if (listSize == 0) return;
        std::vector<int> order(listSize);
        std::iota(order.begin(), order.end(), 0);
        engine::Random::Shared().Shuffle(order);
        for (size_t i = 0; i < _indices.size(); ++i) _indices[i] = order[std::min(i, listSize - 1)];
    }

    // For a greater place it returns the last position. If the list has become shorter, the position may lie beyond its
    // end.
    size_t At(size_t place) const { return _indices[std::min(place, _indices.size() - 1)]; }
    size_t DrawAmongFirst(int count) const { return At(engine::Random::Shared().Below(0, count)); }

private:
    std::array<int, 10> _indices{};
};

}  // namespace game
