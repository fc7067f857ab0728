#pragma once

#include <algorithm>
#include <array>
#include <numeric>
#include <vector>

#include "engine/random/random.h"

namespace game {

// Positions of a list in a random order that lasts: draws among the first n give at most n different members.
class ShuffledIndices {
public:
    // The places beyond a short list repeat its last position. An empty list changes nothing.
    void Fill(size_t listSize) {
        if (listSize == 0) return;
        std::vector<int> order(listSize);
        std::iota(order.begin(), order.end(), 0);
        engine::Random::Shared().Shuffle(order);
        for (size_t i = 0; i < _indices.size(); ++i) _indices[i] = order[std::min(i, listSize - 1)];
    }

    // A place beyond the last is the last. The answer may be past a list that has shrunk since.
    size_t At(size_t place) const { return _indices[std::min(place, _indices.size() - 1)]; }
    size_t DrawAmongFirst(int count) const { return At(engine::Random::Shared().Below(0, count)); }

private:
    std::array<int, 10> _indices{};
};

}  // namespace game
