#include "features/animals/aviaries/aviary_commands.h"

#include "engine/records/define.h"
#include "framework/commands/command_context.h"
#include "framework/events/catalogue/animal_events.h"
#include "framework/events/i_event_provider.h"
#include "save/config/entities/zoo_configs.h"
#include "save/entities/entity_dirty_collection.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"
#include "simulation/requests/view_destroy_methods.h"

DEFINE_RECORD(game::UnlockAviaryCommand)
DEFINE_RECORD(game::AddAviaryPartCommand)
DEFINE_RECORD(game::FinishAviaryUpgradeCommand)
DEFINE_RECORD(game::AviaryRepairCommand)

namespace game {

using namespace engine;

Task<> UnlockAviaryCommandHandler::Process(UnlockAviaryCommand& command, const CommandContext&) {
    command.Aviary->Get<AviaryComponent>().IsUnlocked = true;
    _state.DirtyStates.Add(command.Aviary, command.IsExisting ? EntityDirtyState::Update : EntityDirtyState::Add);
    _entities.UpdateComponents(*command.Aviary);
    _events.Trigger<AviaryUnlockedEvent>(command.Aviary);
    co_return;
}

Task<> AddAviaryPartCommandHandler::Process(AddAviaryPartCommand& command, const CommandContext&) {
    ++command.Aviary->Get<AviaryComponent>().EntityCount;
    _entities.UpdateComponents(*command.Aviary);
    _state.DirtyStates.Add(command.Aviary, EntityDirtyState::Update);
    ViewDestroyMethod flight = InstantDestroyMethod{};
    if (HasVisual(*command.Aviary)) flight = FlyToAviaryDestroyMethod{command.Aviary->View};
    _entities.Destroy(command.NewPart).WithView(flight).WithAnalytics("add_animal_aviary").Destroy();
    _events.Trigger<AviaryAnimalAddedEvent>(command.NewPart);
    co_return;
}

Task<> FinishAviaryUpgradeCommandHandler::Process(FinishAviaryUpgradeCommand& command, const CommandContext&) {
    auto& aviary = command.Aviary->Get<AviaryComponent>();
    auto& timer = command.Aviary->Get<IUpdatableEntity>();
    if (!timer.IsFinished || !aviary.IsUpgrading) co_return;

    aviary.IsUpgrading = false;
    ++aviary.Level;
    timer.IsFinished = false;
    const AviaryLevelConfig& level = *aviary.LevelConfigs.at(aviary.Level);
    timer.SetTime(static_cast<float>(level.ProductionTime));
    _entities.UpdateComponents(*command.Aviary);
    _events.Trigger<AviaryUpgradedEvent>(command.Aviary);
}

Task<> AviaryRepairCommandHandler::Process(AviaryRepairCommand& command, const CommandContext&) {
    command.Aviary->Get<AviaryComponent>().AvailableUsesCount = command.UsesCount;
    _state.DirtyStates.Add(command.Aviary, EntityDirtyState::Update);
    co_return;
}

}  // namespace game
