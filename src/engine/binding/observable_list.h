#pragma once

#include <memory>
#include <utility>
#include <vector>

#include "engine/events/event.h"

namespace engine {

enum class ListChange { Inserted, Removed, Cleared };

// The part of a list that bindings use.
class ObservableListBase : public Tracked {
public:
    // Raised after a change, with its index.
    Event<ListChange, size_t> Changed;

    virtual size_t Count() const = 0;
    virtual Tracked& ItemAt(size_t index) const = 0;
};

// The view models of a list's rows. An ItemList shows a copy of its template for each (item_list.h).
template <class T>
class ObservableList final : public ObservableListBase {
public:
    using Item = T;

    size_t Count() const override { return _items.size(); }
    bool IsEmpty() const { return _items.empty(); }
    T& operator[](size_t index) const { return *_items.at(index); }
    auto begin() const { return _items.begin(); }
    auto end() const { return _items.end(); }

    // A new item at the end: Rewards.Add().SetData(…).
    T& Add() { return Add(std::make_shared<T>()); }
    T& Add(std::shared_ptr<T> item) { return Insert(_items.size(), std::move(item)); }
    T& Insert(size_t index, std::shared_ptr<T> item) {
        if (index > _items.size()) throw std::out_of_range("a list has no such place");
        _items.insert(_items.begin() + index, item);
        Changed(ListChange::Inserted, index);
        return *item;
    }
    void RemoveAt(size_t index) {
        std::shared_ptr<T> leaving = _items.at(index);
        _items.erase(_items.begin() + index);
        Changed(ListChange::Removed, index);
    }
    void Clear() {
        auto leaving = std::exchange(_items, {});
        Changed(ListChange::Cleared, 0);
    }

private:
    Tracked& ItemAt(size_t index) const override { return (*this)[index]; }

    std::vector<std::shared_ptr<T>> _items;
};

}  // namespace engine
