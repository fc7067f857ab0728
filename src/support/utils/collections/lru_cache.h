#pragma once

#include <list>
#include <memory_resource>
#include <stdexcept>
#include <unordered_map>

#include "engine/strings/format.h"

namespace game::support {

// Keeps a limited number of values. A new key replaces the one that wasn't used for the longest time. Memory is reused.
template <class TKey, class TValue>
class LRUCache {
public:
    explicit LRUCache(int capacity) : _capacity(capacity) {
        if (capacity < 1) {
            throw std::invalid_argument(
                engine::Format("Capacity must be positive number. Actual value: {0}", capacity));
        }
    }

    int Count() const { return static_cast<int>(_raw.size()); }

    // Null for an unknown key. The pointer is valid until the next change.
    const TValue* TryGetValue(const TKey& key, bool markAsUsedNow) {
        auto found = _data.find(key);
        if (found == _data.end()) return nullptr;
        if (markAsUsedNow) _raw.splice(_raw.begin(), _raw, found->second);
        return &found->second->second;
    }

    void Put(const TKey& key, TValue newValue) {
        if (TryGetValue(key, true)) {
            _raw.front().second = std::move(newValue);
            return;
        }
        _raw.emplace_front(key, std::move(newValue));
        _data[key] = _raw.begin();
        if (Count() <= _capacity) return;
        _data.erase(_raw.back().first);
        _raw.pop_back();
    }

    void Clear() {
        _data.clear();
        _raw.clear();
    }

private:
    using Entries = std::pmr::list<std::pair<TKey, TValue>>;

    const int _capacity;
    std::pmr::unsynchronized_pool_resource _nodePool;
    Entries _raw{&_nodePool};  // the last used first
    std::pmr::unordered_map<TKey, typename Entries::iterator> _data{&_nodePool};
};

}  // namespace game::support
