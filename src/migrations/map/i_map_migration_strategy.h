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
    // Returns false when it isn't suitable for the entity. Then it hasn't changed anything.
    virtual bool TryMigration(const EntityPtr& entity, MigrationBoard& board) = 0;
};

}  // namespace game
