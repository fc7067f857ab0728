#pragma once

#include <functional>
#include <utility>

#include "save/store/i_migration_strategy.h"

namespace game {

class ISimpleLogger;
class OldSave;

// Changes the save. If it returns false, its changes are dropped. The version is increased in both cases.
using SaveChange = std::function<bool(OldSave&)>;

// Converts a save from one version to the next.
class MigrationStrategy : public IMigrationStrategy {
public:
    static constexpr char kLoggerId[] = "Migrations";

    MigrationStrategy(int fromVersion, std::string_view name, SaveChange change, ISimpleLogger& logger)
        : _fromVersion(fromVersion), _name(name), _change(std::move(change)), _logger(logger) {}

    std::string_view Name() const { return _name; }
    int FromVersion() const override { return _fromVersion; }
    int ToVersion() const override { return _fromVersion + 1; }
    std::string Migrate(std::string_view dataChunk) override;

private:
    const int _fromVersion;
    const std::string_view _name;
    const SaveChange _change;
    ISimpleLogger& _logger;
};

}  // namespace game
