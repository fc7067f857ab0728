/*
 * Hands items from thread to thread: Add wakes one waiter, Take sleeps for as long as the queue is
 * empty, and TryTake returns at once.
 */
#pragma once

#include <condition_variable>
#include <deque>
#include <memory_resource>
#include <mutex>
#include <optional>

namespace game::support {

// A first-in, first-out queue for several threads. Memory is reused.
template <class T>
class ThreadSafeQueue {
public:
    void Add(T item) {
        std::lock_guard lock(_syncRoot);
        _items.push_back(std::move(item));
        _added.notify_one();
    }
    // Waits until there is an element.
    T Take() {
        std::unique_lock lock(_syncRoot);
        // The test runs under the lock, so an earlier Add isn't missed and a wake-up without an
        // item goes back to sleep.
        _added.wait(lock, [this] { return !_items.empty(); });
        return RemoveFirst();
    }
    std::optional<T> TryTake() {
        std::lock_guard lock(_syncRoot);
        return _items.empty() ? std::nullopt : std::optional<T>(RemoveFirst());
    }

private:
    // The caller must hold the lock and have checked that there is an item.
    T RemoveFirst() {
        T item = std::move(_items.front());
        _items.pop_front();
        return item;
    }

    std::mutex _syncRoot;
    std::condition_variable _added;
    // Has no locking of its own, so _syncRoot guards it too. Declared before _items, which must be
    // destroyed first.
    std::pmr::unsynchronized_pool_resource _nodesPool;
    std::pmr::deque<T> _items{&_nodesPool};
};

}  // namespace game::support
