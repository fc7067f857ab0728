#pragma once

#include <string_view>

#include "engine/container/container.h"
#include "engine/json/record_json.h"
#include "framework/events/event_router.h"
#include "framework/loggers/logger_installer.h"
#include "save/config/config_manager.h"
#include "save/game_state/game_state_loader.h"
#include "save/game_state/persistent_game_state_data.h"
#include "save/sections/cheats_data.h"
#include "save/sections/player_data.h"
#include "save/timers/game_clock.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_creator.h"
#include "simulation/game_state.h"
#include "simulation/simulation_installer.h"
#include "simulation/time/i_time_service.h"
#include "simulation/workers/worker_group.h"
#include "support/no_twisted_park.h"
#include "support/shipped_config.h"

// Entities and their save, without a map or pictures. Uses the shipped config and further records, given as JSON. An
// engine must exist.
class EntityWorld {
public:
    explicit EntityWorld(std::string_view extraConfigs = "[]") {
        using namespace game;
        Services.Resolve<ConfigManager>().Load(ShippedConfigWith(extraConfigs));
        Player.Data = PlayerData{.MapLevelId = "MainLevel"};
        State.WorkerGroup = std::make_unique<WorkerGroup>(Events);
    }

    // Creates an entity, adds it to the level and marks it for the save.
    game::EntityPtr Add(std::string_view id, int x = 0, int y = 0) {
        game::EntityPtr entity = State.Entities.emplace_back(Creator.Create(id, x, y));
        State.DirtyStates.Add(entity, game::EntityDirtyState::Add);
        return entity;
    }
    std::shared_ptr<game::Worker> AddWorker(const game::EntityPtr& entity) {
        return Assign(State.WorkerGroup->Workers, entity);
    }
    std::shared_ptr<game::Worker> AddUpdatable(const game::EntityPtr& entity) {
        return Assign(State.Updatables(), entity);
    }

    // The entity after saving and loading it.
    game::EntityPtr Reloaded(const game::EntityPtr& entity) {
        return Creator.Create(
            engine::FromJson<game::PersistentGameEntityData>(engine::ToJson(Creator.Convert(*entity))));
    }

    struct TwistedPark : game::NoTwistedAreas, game::NoTwistedParkVariant {
        bool IsHealed = false;
        bool IsAllAreasHealed() const override { return IsHealed; }
        std::string GeneratorVariantId() const override { return "variant"; }
    } Park;
    game::EventRouter Events;
    game::PlayerDataProvider Player;
    game::CheatsDataProvider Cheats;
    game::GameClock Clock;
    engine::Container Services;
    game::GameState& State = Install().Resolve<game::GameState>();
    game::IEntityCreator& Creator = Services.Resolve<game::IEntityCreator>();
    game::ITimeService& Time = Services.Resolve<game::ITimeService>();
    game::GameStateLoader Loader{Player, Clock, State, Creator, Time};

private:
    engine::Container& Install() {
        using namespace game;
        InstallLoggers(Services, LogLevel::All);
        Services.Bind<ConfigManager>().As<IConfigManager>();
        Services.BindInstance(Events).As<IEventProvider, IEventRouter>();
        Services.BindInstance(Cheats);
        Services.BindInstance(Clock);
        Services.BindInstance(Park).As<ITwistedAreaServiceAdapter, ITwistedParkVariantService>();
        InstallEntities(Services);
        return Services;
    }
    std::shared_ptr<game::Worker> Assign(std::vector<std::shared_ptr<game::Worker>>& list,
                                         const game::EntityPtr& entity) {
        auto worker = list.emplace_back(std::make_shared<game::Worker>());
        if (entity) State.WorkerGroup->AssignWorker(worker, entity);
        return worker;
    }
};
