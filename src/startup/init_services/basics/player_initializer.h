#pragma once

#include "startup/base_init_service.h"

namespace game {

class ISaveDataRepository;
class MigrationsInfoProvider;
class PlayerDataProvider;
class PlayerExperienceService;

// Makes a new player's record, whose save is of the newest version, and selects the table of player levels.
class PlayerInitializer final : public BaseInitService {
public:
    PlayerInitializer(ApplicationEntry& entry, PlayerDataProvider& player, ISaveDataRepository& repository,
                      MigrationsInfoProvider& migrations, PlayerExperienceService& experience)
        : BaseInitService(entry),
          _player(player),
          _repository(repository),
          _migrations(migrations),
          _experience(experience) {}

    engine::Task<> Init() override;

private:
    PlayerDataProvider& _player;
    ISaveDataRepository& _repository;
    MigrationsInfoProvider& _migrations;
    PlayerExperienceService& _experience;
};

}  // namespace game
