#pragma once

#include <cstddef>
#include <cstdint>
#include <span>
#include <vector>

#include "framework/disposables/disposable.h"

namespace game {

// Everything its owner must release, in the order in which it came: event subscriptions above all.
//
//     events.Get<MoveEvent>().Subscribe([this](const Entities& moved) { … }).AddTo(_subscriptions);
class DisposableCollection : public engine::IDisposable {
public:
    DisposableCollection() = default;
    DisposableCollection(const DisposableCollection&) = delete;
    DisposableCollection& operator=(const DisposableCollection&) = delete;
    // Disposes what is left, so that no subscription outlives its owner. A failure is logged.
    ~DisposableCollection() override;

    void Add(Disposable disposable);
    // Takes out the first such entry without disposing it; false when there is none.
    bool Remove(const Disposable& disposable);
    bool Contains(const Disposable& disposable) const;
    // Takes out all entries without disposing them.
    void Clear();
    size_t Count() const { return _disposables.size(); }
    static constexpr bool IsReadOnly() { return false; }
    // Not supported: it throws std::logic_error. Walk the collection instead.
    [[noreturn]] void CopyTo(std::span<Disposable> array, size_t index) const;
    auto begin() const { return _disposables.begin(); }
    auto end() const { return _disposables.end(); }

    // Disposes all entries in order; the collection is then empty and can be used again. When one fails, the failure
    // goes to the caller and every entry stays.
    void Dispose() override;

private:
    std::vector<Disposable> _disposables;
    uint32_t _changes = 0;
};

}  // namespace game
