#pragma once

#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/entity_ptr.h"

// What a house has earned, and how much of it the player has seen. Each command sets one value of the house's line.
namespace game {

class GameState;

struct ManufacturingSetLevelCommand {
    EntityPtr House;
    int Level = 0;
    void ApplyTo(ManufacturingComponent& line) const { line.CurrentLevel = Level; }
    RECORD(ManufacturingSetLevelCommand, House, Level)
};

struct ManufacturingSetProgressCommand {
    EntityPtr House;
    int Progress = 0;
    void ApplyTo(ManufacturingComponent& line) const { line.CurrentProgress = Progress; }
    RECORD(ManufacturingSetProgressCommand, House, Progress)
};

struct ManufacturingSetVisualProgressCommand {
    EntityPtr House;
    int VisualProgress = 0;
    void ApplyTo(ManufacturingComponent& line) const { line.VisualProgress = VisualProgress; }
    RECORD(ManufacturingSetVisualProgressCommand, House, VisualProgress)
};

struct ManufacturingClearVisualDataCommand {
    EntityPtr House;
    void ApplyTo(ManufacturingComponent& line) const { line.NewGoods.clear(); }
    RECORD(ManufacturingClearVisualDataCommand, House)
};

// The handler of the four commands above.
template <class Setter>
class ManufacturingSetterHandler final : public ICommandHandler<Setter> {
public:
    explicit ManufacturingSetterHandler(GameState& state) : _state(state) {}

    engine::Task<> Process(Setter& command, const CommandContext&) override;

private:
    GameState& _state;
};

}  // namespace game
