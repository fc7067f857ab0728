#pragma once

#include <algorithm>
#include <functional>
#include <initializer_list>
#include <stdexcept>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <vector>

namespace engine {

// A map that keeps the order in which its keys came in: saves and settings are written back in the order they were read.
// Small maps are searched in line; larger ones keep a hash index.
template <class Key, class Value>
class OrderedMap {
    struct Hash : std::hash<Key> {};
    struct TextHash {
        using is_transparent = void;
        size_t operator()(std::string_view text) const { return std::hash<std::string_view>()(text); }
    };
    static constexpr bool kTextKey = std::is_same_v<Key, std::string>;
    using Index = std::unordered_map<Key, size_t, std::conditional_t<kTextKey, TextHash, Hash>, std::equal_to<>>;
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
        throw std::out_of_range("the map has no such key");
    }

    // The value of a key, added with its default when it is new.
    Value& operator[](Lookup key) {
        if (Value* value = Find(key)) return *value;
        _entries.emplace_back(Key(key), Value());
        if (!_index.empty() || _entries.size() > kInLine) AddToIndex();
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
        if (_entries.size() > kInLine) AddToIndex();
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
        if (!_index.empty()) {
            auto found = _index.find(key);
            return found == _index.end() ? kNone : found->second;
        }
        for (size_t i = 0; i < _entries.size(); ++i) {
            if (_entries[i].first == key) return i;
        }
        return kNone;
    }

    void AddToIndex() {
        for (size_t i = _index.size(); i < _entries.size(); ++i) _index.emplace(_entries[i].first, i);
    }

    std::vector<Entry> _entries;
    Index _index;
};

}  // namespace engine
