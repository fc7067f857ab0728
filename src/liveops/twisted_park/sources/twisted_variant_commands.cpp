#include "liveops/twisted_park/sources/twisted_variant_commands.h"

#include "engine/records/define.h"
#include "framework/commands/command_context.h"
#include "save/sections/twisted_park_data.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/board_door.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_creator.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"

DEFINE_RECORD(game::SetTwistedParkVariantCommand)
DEFINE_RECORD(game::UpdateTwistedGeneratorsVariantsCommand)

namespace game {

using namespace engine;

Task<> SetTwistedParkVariantCommandHandler::Process(SetTwistedParkVariantCommand& command, const CommandContext&) {
    _park.Data->VariantData.VariantId = command.NewVariantId;
    co_return;
}

Task<> UpdateTwistedGeneratorsVariantsCommandHandler::Process(UpdateTwistedGeneratorsVariantsCommand&,
                                                              const CommandContext&) {
    const Entities entities = _state.Entities;
    for (const EntityPtr& entity : entities) {
        if (entity->Type != EntityType::TwistedParkSource) continue;
        DismissWorkersOf(_state, entity);
        auto& generator = entity->Get<TwistedGeneratorComponent>();
        generator.ReloadLevel = generator.CurrentLevel = 0;
        generator.State = ProducingState::Idle;
        generator.IsOnTimeout = false;
        auto& timer = entity->Get<IUpdatableEntity>();
        timer.IsActive = timer.IsFinished = false;
        _creator.UpdateComponents(*entity);
        _state.DirtyStates.Add(entity, EntityDirtyState::Update);
        RefreshVisual(*entity);
    }
    co_return;
}

}  // namespace game
