#pragma once

#include "startup/base_init_service.h"

namespace game {

class ISaveDataRepository;
class MigrationsInfoProvider;
class PlayerDataProvider;

// Makes a new player's record, whose save is of the newest version.
class PlayerInitializer final : public BaseInitService {
public:
    PlayerInitializer(ApplicationEntry& entry, PlayerDataProvider& player, ISaveDataRepository& repository,
                      MigrationsInfoProvider& migrations)
        : BaseInitService(entry), _player(player), _repository(repository), _migrations(migrations) {}

    engine::Task<> Init() override;

private:
    PlayerDataProvider& _player;
    ISaveDataRepository& _repository;
    MigrationsInfoProvider& _migrations;
};

}  // namespace game
