#pragma once

#include <concepts>
#include <memory>
#include <utility>
#include <vector>

#include "engine/container/lifecycle.h"

namespace game {

class DisposableCollection;

// A handle to something that must be released later. Copies refer to the same thing.
class [[nodiscard]] Disposable {
public:
    Disposable() = default;
    template <std::derived_from<engine::IDisposable> T>
    Disposable(std::shared_ptr<T> object) : _object(std::move(object)) {}

    // Throws for an empty handle.
    void Dispose() const;
    void AddTo(DisposableCollection& collection) const;
    void AddTo(std::vector<Disposable>& list) const { list.push_back(*this); }
    bool operator==(const Disposable&) const = default;

private:
    std::shared_ptr<engine::IDisposable> _object;
};

}  // namespace game
