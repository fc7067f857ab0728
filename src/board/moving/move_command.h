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

// Puts an entity on another cell. A neighbour swaps with it, other occupants are pushed aside; where that can't be
// done nothing happens. The entity's own view is left to the drag.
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
    // Null also where the entity itself stands.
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
    std::vector<engine::Tween> _moveTweens;  // of the last move
};

}  // namespace game
