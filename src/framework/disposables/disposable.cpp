/*
 * Forwards disposal to the shared object, and gives a collection a copy of the handle, which then
 * shares ownership.
 */
#include "framework/disposables/disposable.h"

#include <stdexcept>

#include "framework/disposables/disposable_collection.h"

namespace game {

void Disposable::Dispose() const {
    if (!_object) throw std::logic_error("an empty handle can't be disposed");
    _object->Dispose();
}

void Disposable::AddTo(DisposableCollection& collection) const { collection.Add(*this); }

}  // namespace game
