#pragma once

#include <algorithm>
#include <functional>
#include <ranges>
#include <stdexcept>
#include <vector>

namespace game {

// The first element with the smallest key, or null for an empty list. The key is calculated once for each element.
template <class List, class Key, class Less = std::less<>>
auto MinBy(List& list, Key key, Less less = {}) -> decltype(&*std::ranges::begin(list)) {
    auto at = std::ranges::begin(list);
    if (at == std::ranges::end(list)) return nullptr;
    auto best = &*at;
    auto bestKey = std::invoke(key, *at);
    while (++at != std::ranges::end(list)) {
        auto next = std::invoke(key, *at);
        if (!less(next, bestKey)) continue;
        best = &*at;
        bestKey = std::move(next);
    }
    return best;
}

// The first element with the largest key, or null.
template <class List, class Key, class Less = std::less<>>
auto MaxBy(List& list, Key key, Less less = {}) {
    return MinBy(list, std::move(key), [&less](const auto& a, const auto& b) { return less(b, a); });
}

// Moves an element to the place before the one that is at newIndex now, or to the end when newIndex is the list's size.
template <class T>
void MoveElement(std::vector<T>& list, size_t oldIndex, size_t newIndex) {
    if (oldIndex >= list.size() || newIndex > list.size()) throw std::out_of_range("the list has no such position");
    auto from = list.begin() + oldIndex, to = list.begin() + newIndex;
    if (from < to) {
        std::rotate(from, from + 1, to);
    } else {
        std::rotate(to, from, from + 1);
    }
}

// An empty list, for functions that return a reference to a list.
template <class T>
const std::vector<T>& EmptyList() {
    static const std::vector<T> empty;
    return empty;
}

}  // namespace game
