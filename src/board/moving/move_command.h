#pragma once

#include <string>
#include <vector>

#include "engine/math/vector.h"
#include "engine/motion/tween.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class IEntityMap;
class IEventProvider;
struct MoveSystemSettings;

// Moves an entity to another cell. An adjacent entity swaps places with it, others are pushed aside. If that isn't
// possible, nothing happens. The drag moves the entity's own view.
struct MoveCommand {
    EntityPtr Entity;
    int NewX = 0;
    int NewY = 0;

    std::string FailureContext() const;

    RECORD(MoveCommand, Entity, NewX, NewY)
};

class MoveCommandHandler final : public ICommandHandler<MoveCommand> {
public:
    MoveCommandHandler(GameState& state, IEntityMap& map, const MoveSystemSettings& settings, IEventProvider& events)
        : _state(state), _map(map), _settings(settings), _events(events) {}
    engine::Task<> Process(MoveCommand& command, const CommandContext&) override;

private:
    // Null if the cell is free, or the entity itself stands there.
    EntityPtr OccupantOf(engine::Vector2Int cell, const EntityPtr& entity) const;
    bool CanMove(const EntityPtr& entity, engine::Vector2Int target) const;
    bool CanSwap(const GameEntity& entity, const GameEntity& occupant) const;
    void Swap(const EntityPtr& entity, const EntityPtr& occupant);
    void MoveAside(const EntityPtr& entity, engine::Vector2Int cell);
    void Place(const EntityPtr& entity, engine::Vector2Int cell);

    GameState& _state;
    IEntityMap& _map;
    const MoveSystemSettings& _settings;
    IEventProvider& _events;
    std::vector<engine::Tween> _moveTweens;  // those of the last move
};

}  // namespace game
