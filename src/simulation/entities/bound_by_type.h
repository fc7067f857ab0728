#pragma once

#include <initializer_list>
#include <memory>

#include "engine/container/container.h"
#include "engine/strings/format.h"
#include "save/config/entity_type.h"

namespace game {

// A table with one row for each type of entity. Every installer can add rows. If a type has two, looking it up throws a
// ContainerError.
template <class Row>
void BindForTypes(engine::Container& container, std::initializer_list<EntityType> types, const Row& row) {
    for (EntityType type : types) container.BindInstance(std::make_unique<Row>(row)).Id(engine::ToText(type));
}

// Null when there is no row for the type.
template <class Row>
const Row* FindForType(engine::Container& container, EntityType type) {
    return container.TryResolve<Row>(engine::ToText(type));
}

}  // namespace game
