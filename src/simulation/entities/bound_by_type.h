#pragma once

#include <initializer_list>
#include <memory>

#include "engine/container/container.h"
#include "engine/strings/format.h"
#include "save/config/entity_type.h"

namespace game {

// A table with one row for an entity type, to which every installer may add. Two rows for a type are a ContainerError
// when the type is looked up.
template <class Row>
void BindForTypes(engine::Container& container, std::initializer_list<EntityType> types, const Row& row) {
    for (EntityType type : types) container.BindInstance(std::make_unique<Row>(row)).Id(engine::ToText(type));
}

// Null when the type has no row.
template <class Row>
const Row* FindForType(engine::Container& container, EntityType type) {
    return container.TryResolve<Row>(engine::ToText(type));
}

}  // namespace game
