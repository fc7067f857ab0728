#pragma once

#include <memory>

#include "save/config/entity_type.h"

namespace engine {
class Container;
}

namespace game {

class EntityPopupUI;

// A new popup for the type; null for a type on which a tap opens nothing.
std::unique_ptr<EntityPopupUI> CreatePopup(EntityType type, engine::Container& container);

}  // namespace game
