#pragma once

#include <memory>

#include "engine/binding/observable_list.h"

namespace game {

template <class T>
void RemoveMoreThen(engine::ObservableList<T>& list, size_t count) {
    while (list.Count() > count) list.RemoveAt(list.Count() - 1);
}

// Fills the list's items from the models. Existing items are reused. `create` returns a std::shared_ptr to a new item,
// which is filled before it is added; `fill` gets the model and the item.
template <class Models, class T, class Create, class Fill>
void SyncViewCollection(const Models& models, engine::ObservableList<T>& viewModels, Create create, Fill fill,
                        bool removeExtra) {
    size_t count = 0;
    for (const auto& model : models) {
        if (count < viewModels.Count()) {
            fill(model, viewModels[count]);
        } else {
            std::shared_ptr<T> item = create();
            fill(model, *item);
            viewModels.Add(std::move(item));
        }
        ++count;
    }
    if (removeExtra) RemoveMoreThen(viewModels, count);
}

}  // namespace game
