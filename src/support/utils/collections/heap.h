#pragma once

#include <algorithm>
#include <functional>
#include <ranges>
#include <stdexcept>
#include <vector>

namespace game::support {

// The smallest comes first; equal ones in any order.
template <class T, class Less = std::less<T>>
class Heap {
public:
    // Uses the list itself as its storage: rearranges it, and must not outlive it.
    explicit Heap(std::vector<T>& list, Less comparer = {}) : _data(list), _isAfter{comparer} {
        std::ranges::make_heap(_data, _isAfter);
    }
    // Any other sequence is copied.
    explicit Heap(const std::ranges::input_range auto& sequence, Less comparer = {})
        : _own(std::ranges::begin(sequence), std::ranges::end(sequence)), _data(_own), _isAfter{comparer} {
        std::ranges::make_heap(_data, _isAfter);
    }
    Heap(const Heap&) = delete;

    size_t Count() const { return _data.size(); }
    void Clear() { _data.clear(); }
    void Push(T value) {
        _data.push_back(std::move(value));
        std::ranges::push_heap(_data, _isAfter);
    }
    const T& Peek() const {
        if (_data.empty()) throw std::logic_error("Heap is empty");
        return _data.front();
    }
    T Pop() {
        Peek();
        std::ranges::pop_heap(_data, _isAfter);
        T smallest = std::move(_data.back());
        _data.pop_back();
        return smallest;
    }

private:
    struct IsAfter {
        bool operator()(const T& a, const T& b) const { return Comparer(b, a); }
        Less Comparer;
    };

    std::vector<T> _own;
    std::vector<T>& _data;
    IsAfter _isAfter;
};

}  // namespace game::support
