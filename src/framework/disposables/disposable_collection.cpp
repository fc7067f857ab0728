/*
 * Keeps handles in the order they came and releases them by two paths: Dispose stops at the first
 * failure and leaves the list whole, while the destructor guards each entry and goes on. Add,
 * Remove and Clear raise a counter, by which Dispose notices a change made from inside an entry's
 * own Dispose.
 */
#include "framework/disposables/disposable_collection.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

#include "engine/loop/frame_loop.h"

namespace game {

DisposableCollection::~DisposableCollection() {
    // The list is moved out first, so an entry that calls back into this collection can't upset
    // the loop.
    for (const Disposable& disposable : std::exchange(_disposables, {})) {
        engine::Guarded("DisposableCollection", [&] { disposable.Dispose(); });
    }
}

void DisposableCollection::Add(Disposable disposable) {
    ++_changes;
    _disposables.push_back(std::move(disposable));
}

bool DisposableCollection::Remove(const Disposable& disposable) {
    auto found = std::ranges::find(_disposables, disposable);
    if (found == _disposables.end()) return false;
    ++_changes;
    _disposables.erase(found);
    return true;
}

bool DisposableCollection::Contains(const Disposable& disposable) const {
    return std::ranges::find(_disposables, disposable) != _disposables.end();
}

void DisposableCollection::Clear() {
    ++_changes;
    _disposables.clear();
}

void DisposableCollection::CopyTo(std::span<Disposable>, size_t) const {
    throw std::logic_error("DisposableCollection::CopyTo is not implemented");
}

void DisposableCollection::Dispose() {
    uint32_t changes = _changes;
    for (size_t i = 0; i < _disposables.size(); ++i) {
        // A copy, because the entry may add to the collection and so move the vector's storage
        // while its own Dispose still runs.
        Disposable disposable = _disposables[i];
        disposable.Dispose();
        if (_changes != changes) throw std::logic_error("a disposable collection was changed while it was disposed");
    }
    Clear();
}

}  // namespace game
