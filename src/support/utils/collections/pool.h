#pragma once

#include <concepts>
#include <memory>
#include <stdexcept>
#include <string>

#include "support/utils/collections/flat_stack.h"

namespace game::support {

class IPoolable {
public:
    virtual ~IPoolable() = default;
    // Resets the object for its next use.
    virtual void Reset() = 0;
};

// Keeps any number of unused objects. Several threads may use it.
template <std::derived_from<IPoolable> T>
class Pool {
public:
    std::unique_ptr<T> Get() {
        if (auto idle = _stack.TryPop()) return std::move(*idle);
        auto made = std::make_unique<T>();
        made->Reset();
        return made;
    }
    void Put(std::unique_ptr<T> object) {
        if (!object) throw std::invalid_argument("the pool was given no object");
        object->Reset();
        _stack.Push(std::move(object));
    }

    // Always 0, since the pool doesn't count the objects in use.
    int InUseCount() const { return 0; }
    std::string LogInUse() const { return {}; }

private:
    ConcurrentFlatStack<std::unique_ptr<T>> _stack;
};

}  // namespace game::support
