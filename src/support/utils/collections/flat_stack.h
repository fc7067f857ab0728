/*
 * Provides a last-in, first-out stack over a vector, and a second one that wraps it and locks a
 * mutex around each call.
 */
#pragma once

#include <mutex>
#include <optional>
#include <vector>

namespace game::support {

template <class T>
class FlatStack {
public:
    void Push(T item) { _items.push_back(std::move(item)); }
    std::optional<T> TryPop() {
        if (_items.empty()) return std::nullopt;
        // Moved out before pop_back destroys the slot, so move-only items work as well.
        T item = std::move(_items.back());
        _items.pop_back();
        return item;
    }
    size_t Count() const { return _items.size(); }

private:
    std::vector<T> _items;
};

// May be used by several threads.
template <class T>
class ConcurrentFlatStack {
public:
    void Push(T item) {
        std::lock_guard lock(_sync);
        _items.Push(std::move(item));
    }
    std::optional<T> TryPop() {
        std::lock_guard lock(_sync);
        return _items.TryPop();
    }
    // Other threads may change the count once the lock is released, so rely on TryPop's answer to
    // learn whether an item was there.
    size_t Count() const {
        std::lock_guard lock(_sync);
        return _items.Count();
    }

private:
    mutable std::mutex _sync;
    FlatStack<T> _items;
};

}  // namespace game::support
