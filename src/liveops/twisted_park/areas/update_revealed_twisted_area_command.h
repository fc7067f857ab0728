/*
 * Declares a command with a list of area indices to reveal, and its handler, which looks the areas
 * up in the game state.
 */
#pragma once

#include <vector>

#include "framework/commands/i_command_handler.h"

namespace game {

class GameState;
class IEventProvider;

// Lifts the fog from areas of the twisted park.
struct UpdateRevealedTwistedAreaCommand {
    // Handled in this order; an empty list changes nothing and raises no event.
    std::vector<int> AreaIndices;
    RECORD(UpdateRevealedTwistedAreaCommand, AreaIndices)
};

class UpdateRevealedTwistedAreaCommandHandler final : public ICommandHandler<UpdateRevealedTwistedAreaCommand> {
public:
    UpdateRevealedTwistedAreaCommandHandler(GameState& state, IEventProvider& events)
        : _state(state), _events(events) {}
    engine::Task<> Process(UpdateRevealedTwistedAreaCommand& command, const CommandContext&) override;

private:
    const GameState& _state;
    IEventProvider& _events;
};

}  // namespace game
