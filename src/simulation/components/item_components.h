/*
 * Links an entity to its booster, keeps an outdated flag, and marks entities by components without
 * data.
 */
#pragma once

#include <memory>

#include "simulation/components/entity_component.h"

namespace game {

class Booster;

struct BoosterComponent : EntityComponent {
    // Can be null, so check it before use.
    std::shared_ptr<game::Booster> Booster;
};

struct OutdatedEntityComponent : EntityComponent {
    bool IsOutdated = false;
};

struct StubComponent : EntityComponent {};

struct UniversalMergeEntityComponent : EntityComponent {};

}  // namespace game
