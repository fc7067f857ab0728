/*
 * Declares the command that ends a round of a source, and its handler. The command carries the
 * entity and the way its view should go if this was the last level.
 */
#pragma once

#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/requests/view_destroy_methods.h"

namespace game {

class GameState;
class IEntityCreator;
class IEntityProcessor;

inline constexpr DisappearDestroyMethod kSourceFade{.Delay = 0, .Duration = 1};

// Moves a collected source to its next level, or destroys it after its last.
struct FinishProductionCommand {
    EntityPtr Entity;
    // Read only when the entity is destroyed. The prefix is needed because the field has the name
    // of its type.
    game::ViewDestroyMethod ViewDestroyMethod;
    RECORD(FinishProductionCommand, Entity)
};

class FinishProductionCommandHandler final : public ICommandHandler<FinishProductionCommand> {
public:
    FinishProductionCommandHandler(GameState& state, IEntityCreator& creator, IEntityProcessor& entities)
        : _state(state), _creator(creator), _entities(entities) {}

    engine::Task<> Process(FinishProductionCommand& command, const CommandContext&) override;

private:
    // References, so all three must outlive the handler.
    GameState& _state;
    IEntityCreator& _creator;
    IEntityProcessor& _entities;
};

}  // namespace game
