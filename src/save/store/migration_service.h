#pragma once

#include <cstdint>
#include <utility>

#include "engine/container/injected.h"

namespace game {

class IMigrationStrategy;
class ISaveDataRepository;

class IMigrationService {
public:
    virtual ~IMigrationService() = default;
    // Runs the steps from the repository's version on, with a backup after each, and commits. When a step fails,
    // nothing is written.
    virtual void TryMigrateToFinalVersion(ISaveDataRepository& dataRepository) = 0;
    // The version after the last step.
    virtual int64_t FinalVersion() const = 0;
};

class MigrationService : public IMigrationService {
public:
    explicit MigrationService(engine::All<IMigrationStrategy> strategies) : _strategies(std::move(strategies)) {}

    void TryMigrateToFinalVersion(ISaveDataRepository& dataRepository) override;
    int64_t FinalVersion() const override;

private:
    IMigrationStrategy* StepFrom(int64_t version) const;

    engine::All<IMigrationStrategy> _strategies;
};

}  // namespace game
