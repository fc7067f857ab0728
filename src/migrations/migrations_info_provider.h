/*
 * Finds the highest target version among the injected steps, once and in whatever order they come;
 * without steps it stays 0.
 */
#pragma once

#include <algorithm>

#include "engine/container/injected.h"
#include "save/store/i_migration_strategy.h"

namespace game {

class MigrationsInfoProvider {
public:
    explicit MigrationsInfoProvider(engine::All<IMigrationStrategy> strategies) {
        for (IMigrationStrategy& step : strategies) _newestVersion = std::max(_newestVersion, step.ToVersion());
    }

    // The version of a new player's save.
    int NewestVersion() const { return _newestVersion; }

private:
    int _newestVersion = 0;
};

}  // namespace game
