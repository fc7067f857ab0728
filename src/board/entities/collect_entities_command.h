#pragma once

#include "engine/math/vector.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class EntityRemover;
class GameState;
class IEventProvider;
class IWallet;

// Replaces collectable items by the currency that they are worth.
struct CollectEntitiesCommand {
    game::Entities Entities;
    engine::Vector2Int Position;  // the tapped cell
    float Delay = 0;              // seconds until a view disappears
    // several at once: the views disappear one Delay after the other, the nearest first
    bool IsAutoCollectable = false;

    RECORD(CollectEntitiesCommand, Entities, Position, Delay, IsAutoCollectable)
};

class CollectEntitiesCommandHandler final : public ICommandHandler<CollectEntitiesCommand> {
public:
    CollectEntitiesCommandHandler(GameState& state, IWallet& wallet, EntityRemover& remover, IEventProvider& events,
                                  AnalyticsService& analytics)
        : _state(state), _wallet(wallet), _remover(remover), _events(events), _analytics(analytics) {}
    engine::Task<> Process(CollectEntitiesCommand& command, const CommandContext&) override;

private:
    void ReportSweep(const Entities& collected);

    const GameState& _state;
    IWallet& _wallet;
    EntityRemover& _remover;
    IEventProvider& _events;
    AnalyticsService& _analytics;
};

}  // namespace game
