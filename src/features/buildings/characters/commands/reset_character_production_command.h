#pragma once

#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class ICharacterProductService;
class IConfigManager;
class IEventRouter;

// Ends a character's order, and sets his timer for the rest.
struct ResetCharacterProductionCommand {
    EntityPtr Character;
    RECORD(ResetCharacterProductionCommand, Character)
};

class ResetCharacterProductionCommandHandler final : public ICommandHandler<ResetCharacterProductionCommand> {
public:
    ResetCharacterProductionCommandHandler(IConfigManager& configs, AnalyticsService& analytics,
                                           ICharacterProductService& products, IEventRouter& events)
        : _configs(configs), _analytics(analytics), _products(products), _events(events) {}

    engine::Task<> Process(ResetCharacterProductionCommand& command, const CommandContext&) override;

private:
    IConfigManager& _configs;
    AnalyticsService& _analytics;
    ICharacterProductService& _products;
    IEventRouter& _events;
};

}  // namespace game
