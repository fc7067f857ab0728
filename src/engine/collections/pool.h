#pragma once

#include <algorithm>
#include <cstddef>
#include <functional>
#include <stdexcept>
#include <utility>
#include <vector>

namespace engine {

// Keeps things that are costly to create for their next use, last in, first out. T is a handle: Ref<RowView>.
template <class T>
class Pool {
public:
    std::function<T()> Create;
    std::function<void(const T&)> OnTake = {};
    std::function<void(const T&)> OnReturn = {};
    std::function<void(const T&)> OnDestroy = {};
    // When this many are waiting, further ones are destroyed.
    size_t Limit = 10'000;

    explicit Pool(std::function<T()> create) : Create(std::move(create)) {}

    T Take() {
        if (_waiting.empty()) _waiting.push_back(Create());
        T taken = std::move(_waiting.back());
        _waiting.pop_back();
        if (OnTake) OnTake(taken);
        return taken;
    }

    // Throws std::logic_error for one that has been returned already.
    void Return(T returned) {
        if (std::ranges::find(_waiting, returned) != _waiting.end()) {
            throw std::logic_error("this has been returned to its pool already");
        }
        if (OnReturn) OnReturn(returned);
        if (_waiting.size() < Limit) {
            _waiting.push_back(std::move(returned));
        } else if (OnDestroy) {
            OnDestroy(returned);
        }
    }

    // Destroys everything that waits for its next use.
    void Clear() {
        for (const T& waiting : std::exchange(_waiting, {})) {
            if (OnDestroy) OnDestroy(waiting);
        }
    }
    size_t Waiting() const { return _waiting.size(); }

private:
    std::vector<T> _waiting;
};

}  // namespace engine
