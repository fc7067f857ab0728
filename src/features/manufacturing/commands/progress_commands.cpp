#include "features/manufacturing/commands/progress_commands.h"

#include "engine/records/define.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

DEFINE_RECORD(game::ManufacturingSetLevelCommand)
DEFINE_RECORD(game::ManufacturingSetProgressCommand)
DEFINE_RECORD(game::ManufacturingSetVisualProgressCommand)
DEFINE_RECORD(game::ManufacturingClearVisualDataCommand)

namespace game {

template <class Setter>
engine::Task<> ManufacturingSetterHandler<Setter>::Process(Setter& command, const CommandContext&) {
    const EntityPtr& house = command.House;
    command.ApplyTo(house->Get<ManufacturingComponent>());
    _state.DirtyStates.Add(house, EntityDirtyState::Update);
    return engine::DoneTask();
}

template class ManufacturingSetterHandler<ManufacturingSetLevelCommand>;
template class ManufacturingSetterHandler<ManufacturingSetProgressCommand>;
template class ManufacturingSetterHandler<ManufacturingSetVisualProgressCommand>;
template class ManufacturingSetterHandler<ManufacturingClearVisualDataCommand>;

}  // namespace game
