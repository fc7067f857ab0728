/*
 * Draws an index at random from a list of weights, in two ways that share one random generator.
 * One subtracts weights from the drawn number until the rest fits; the other adds weights up to a
 * threshold and can leave indices out. The templates in the header build the weights and turn the
 * index into a result.
 */
#include "framework/utils/random_choice.h"

#include <numeric>

#include "engine/log/log.h"

namespace game::detail {

int PickByWeight(std::span<const float> weights) {
    float sum = std::accumulate(weights.begin(), weights.end(), 0.0f);
    // Written as a negation so that a NaN sum is refused too.
    if (!(sum > 0)) return -1;
    float rest = engine::Random::Shared().Between(0.0f, sum);
    for (int i = 0; i < std::ssize(weights); ++i) {
        // For weights 2 and 3 and a draw of 2.5, the first step leaves 0.5, which is below 3, so
        // index 1 is returned.
        if (rest < weights[i]) return i;
        rest -= weights[i];
    }
    return static_cast<int>(weights.size()) - 1;
}

int IndexByWeight(std::span<const float> weights, std::span<const int> excludeIndices) {
    auto isExcluded = [excludeIndices](int i) { return std::ranges::find(excludeIndices, i) != excludeIndices.end(); };
    double total = 0;
    for (int i = 0; i < std::ssize(weights); ++i) {
        if (!isExcluded(i)) total += weights[i];
    }
    // Without exclusions a total of 0 isn't an error: the threshold is then 0 and the first
    // element reaches it.
    if (!excludeIndices.empty() && total <= 0) {
        engine::LogError("No available items to get!");
        return -1;
    }

    float threshold = static_cast<float>(total) * engine::Random::Shared().Between(0.0f, 1.0f);
    float sum = 0;
    // Because of rounding, the sum may stay just below the threshold. Then the last element that can be drawn is
    // returned.
    int lastDrawable = 0;
    for (int i = 0; i < std::ssize(weights); ++i) {
        if (isExcluded(i)) continue;
        sum += weights[i];
        if (sum >= threshold) return i;
        if (weights[i] > 0) lastDrawable = i;
    }
    return lastDrawable;
}

}  // namespace game::detail
