#pragma once

#include <algorithm>
#include <functional>
#include <iterator>
#include <ranges>
#include <span>
#include <string>
#include <type_traits>
#include <vector>

#include "engine/collections/function_ref.h"
#include "engine/random/random.h"

// Random choices. The two weighted ones follow different rules and can't replace each other.
namespace game {

// One option for PickByWeight.
struct WeightedItem {
    int Weight = 0;
    std::string Id;
};

namespace detail {
// -1 for none.
int PickByWeight(std::span<const float> weights);
int IndexByWeight(std::span<const float> weights, std::span<const int> excludeIndices);

template <class List, class Weight>
std::vector<float> WeightsOf(const List& list, Weight& weight) {
    std::vector<float> weights;
    weights.reserve(std::ranges::size(list));
    for (const auto& element : list) {
        if constexpr (std::is_invocable_v<Weight&, decltype(element)>) {
            weights.push_back(static_cast<float>(std::invoke(weight, element)));
        } else {
            weights.push_back(static_cast<float>(weight(static_cast<int>(weights.size()), element)));
        }
    }
    return weights;
}
}  // namespace detail

// A random element, each with the same probability; null for an empty list.
template <class List>
auto PickAny(List& list) -> decltype(&*std::ranges::begin(list)) {
    int count = static_cast<int>(std::ranges::distance(list));
    return count == 0 ? nullptr
                      : &*std::ranges::next(std::ranges::begin(list), engine::Random::Shared().Below(0, count));
}

// Picks rewards and costs: goes through the elements, subtracts their weights from the drawn number, and returns the
// first whose weight is greater than the rest. Null when the weights add up to 0. The weight is a member, a function of
// the element, or a function of its position and the element.
template <class List, class Weight>
auto PickByWeight(List& list, Weight weight) -> decltype(&*std::ranges::begin(list)) {
    int index = detail::PickByWeight(detail::WeightsOf(list, weight));
    return index < 0 ? nullptr : &*std::ranges::next(std::ranges::begin(list), index);
}

// The position of the first element at which the sum of the weights reaches the drawn number; 0 when all weights are 0.
// With exclusions, logs an error and returns -1 when no weight is left.
template <class List, class Weight>
int RandomElementByWeight(const List& list, Weight weight, std::span<const int> excludeIndices = {}) {
    return detail::IndexByWeight(detail::WeightsOf(list, weight), excludeIndices);
}

// The elements in random order.
template <class List>
std::vector<std::ranges::range_value_t<List>> Shuffled(const List& list) {
    std::vector<std::ranges::range_value_t<List>> shuffled(std::ranges::begin(list), std::ranges::end(list));
    engine::Random::Shared().Shuffle(shuffled);
    return shuffled;
}

}  // namespace game
