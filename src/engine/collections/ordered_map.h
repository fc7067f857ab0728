#pragma once

#include <algorithm>
#include <bit>
#include <cstdint>
#include <functional>
#include <initializer_list>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

namespace engine {

// A map that keeps the order in which its keys were added, so that saves and settings are written in the order in which
// they were read. Small maps are searched linearly; larger ones have a hash index.
template <class Key, class Value>
class OrderedMap {
    static constexpr bool kTextKey = std::is_same_v<Key, std::string>;
    using Lookup = std::conditional_t<kTextKey, std::string_view, const Key&>;

public:
    using Entry = std::pair<Key, Value>;

    OrderedMap() = default;
    OrderedMap(std::initializer_list<Entry> entries) {
        for (const Entry& entry : entries) (*this)[entry.first] = entry.second;
    }

    size_t Size() const { return _entries.size(); }
    bool Empty() const { return _entries.empty(); }
    void Clear() {
        _entries.clear();
        _index.clear();
    }

    Value* Find(Lookup key) {
        size_t at = Position(key);
        return at == kNone ? nullptr : &_entries[at].second;
    }
    const Value* Find(Lookup key) const { return const_cast<OrderedMap*>(this)->Find(key); }
    bool Contains(Lookup key) const { return Position(key) != kNone; }

    // The value of a key that must be there.
    const Value& At(Lookup key) const {
        if (const Value* value = Find(key)) return *value;
        if constexpr (kTextKey) throw std::out_of_range("the map has no key \"" + std::string(key) + "\"");
        throw std::out_of_range("the map has no such key");
    }

    // The value of a key, added with its default when it is new.
    Value& operator[](Lookup key) {
        if (Value* value = Find(key)) return *value;
        _entries.emplace_back(Key(key), Value());
        if (_entries.size() > kInLine) AddLastToIndex();
        return _entries.back().second;
    }

    // Adds a pair; false, and nothing changed, when the key is there already.
    bool TryAdd(Lookup key, Value value) {
        if (Contains(key)) return false;
        (*this)[key] = std::move(value);
        return true;
    }

    bool Remove(Lookup key) {
        size_t at = Position(key);
        if (at == kNone) return false;
        _entries.erase(_entries.begin() + at);
        _index.clear();
        if (_entries.size() > kInLine) RebuildIndex();
        return true;
    }

    auto begin() { return _entries.begin(); }
    auto end() { return _entries.end(); }
    auto begin() const { return _entries.begin(); }
    auto end() const { return _entries.end(); }
    bool operator==(const OrderedMap& other) const { return _entries == other._entries; }

private:
    static constexpr size_t kInLine = 12;
    static constexpr size_t kNone = static_cast<size_t>(-1);

    size_t Position(Lookup key) const {
        if (_index.empty()) {
            for (size_t i = 0; i < _entries.size(); ++i) {
                if (_entries[i].first == key) return i;
            }
            return kNone;
        }
        for (size_t slot = FirstSlot(key); _index[slot] != 0; slot = NextSlot(slot)) {
            if (_entries[_index[slot] - 1].first == key) return _index[slot] - 1;
        }
        return kNone;
    }

    // Open addressing: a slot holds an entry's place plus one, or 0. At most half of the slots are taken.
    size_t FirstSlot(Lookup key) const {
        using Hashed = std::conditional_t<kTextKey, std::string_view, Key>;
        // Numbers hash to themselves; the product spreads them over the high bits.
        uint64_t hash = std::hash<Hashed>()(key) * 0x9E3779B97F4A7C15u;
        return hash >> (64 - std::countr_zero(_index.size()));
    }
    size_t NextSlot(size_t slot) const { return (slot + 1) & (_index.size() - 1); }

    void AddToIndex(size_t entry) {
        size_t slot = FirstSlot(_entries[entry].first);
        while (_index[slot] != 0) slot = NextSlot(slot);
        _index[slot] = static_cast<uint32_t>(entry + 1);
    }
    void AddLastToIndex() {
        if (_entries.size() * 2 > _index.size()) return RebuildIndex();
        AddToIndex(_entries.size() - 1);
    }
    void RebuildIndex() {
        _index.assign(std::bit_ceil(_entries.size() * 4), 0);
        for (size_t i = 0; i < _entries.size(); ++i) AddToIndex(i);
    }

    std::vector<Entry> _entries;
    std::vector<uint32_t> _index;
};

}  // namespace engine
