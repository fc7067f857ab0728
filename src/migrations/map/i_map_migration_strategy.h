#pragma once

#include <string_view>

#include "simulation/entities/entity_ptr.h"

namespace game {

class MigrationBoard;

// One way to deal with an entity that can't stay where it is.
class IMapMigrationStrategy {
public:
    virtual ~IMapMigrationStrategy() = default;

    // For analytics.
    virtual std::string_view Name() const = 0;
    // False when it doesn't fit the entity; it has then changed nothing.
    virtual bool TryMigration(const EntityPtr& entity, MigrationBoard& board) = 0;
};

}  // namespace game
