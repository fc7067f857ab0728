/*
 * Declares the command that refits one source to the park's state, and the handler that carries it
 * out. TwistedAreaService sends one for each twisted source once no unhealed area is left.
 */
#pragma once

#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class IConfigManager;
class ITwistedAreaService;
class ITwistedParkVariantService;
class RewardProcessor;

// Gives a twisted source the levels that fit the park as it is now, and draws its rewards anew.
struct RecalculateTwistedSourceRewardsCommand {
    // Must have both TwistedGeneratorComponent and IHasWeightedRewards, since the handler uses the
    // two without a check.
    EntityPtr Entity;
    RECORD(RecalculateTwistedSourceRewardsCommand, Entity)
};

class RecalculateTwistedSourceRewardsCommandHandler final
    : public ICommandHandler<RecalculateTwistedSourceRewardsCommand> {
public:
    RecalculateTwistedSourceRewardsCommandHandler(GameState& state, IConfigManager& configs,
                                                  const ITwistedAreaService& areas,
                                                  const ITwistedParkVariantService& variants, RewardProcessor& rewards)
        : _state(state), _configs(configs), _areas(areas), _variants(variants), _rewards(rewards) {}
    engine::Task<> Process(RecalculateTwistedSourceRewardsCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    const IConfigManager& _configs;
    // Tells which of the variant's two level lists applies.
    const ITwistedAreaService& _areas;
    const ITwistedParkVariantService& _variants;
    RewardProcessor& _rewards;
};

}  // namespace game
