/*
 * Rebuilds the level list of one source for the park's current state and draws its rewards again.
 * The variant gives two lists, and the healed flag of the area service picks one, so that flag
 * must be up to date before this command runs. The entity is then marked for an update.
 */
#include "liveops/twisted_park/areas/recalculate_twisted_source_rewards_command.h"

#include "economy/rewards/reward_processor.h"
#include "engine/records/define.h"
#include "framework/commands/command_context.h"
#include "liveops/twisted_park/i_twisted_area_service.h"
#include "liveops/twisted_park/i_twisted_park_variant_service.h"
#include "save/config/entities/source_configs.h"
#include "save/entities/processors/component_data_processor.h"
#include "simulation/components/producer_components.h"
#include "simulation/game_state.h"

DEFINE_RECORD(game::RecalculateTwistedSourceRewardsCommand)

namespace game {

using namespace engine;

Task<> RecalculateTwistedSourceRewardsCommandHandler::Process(RecalculateTwistedSourceRewardsCommand& command,
                                                              const CommandContext&) {
    auto& generator = command.Entity->Get<TwistedGeneratorComponent>();
    auto& rewards = command.Entity->Get<IHasWeightedRewards>();
    const ProcessorConfigs configs(_configs);
    const auto& variant = configs.Get<TwistedGeneratorVariantConfig>(_variants.GeneratorVariantId());
    generator.Configs = configs.GetAll<SourceLevelConfig>(_areas.IsAllAreasHealed() ? variant.FinishedLevelConfigs
                                                                                    : variant.LevelConfigs);

    // The list just chosen may not reach the current level. With 3 levels, CurrentLevel 2 uses its
    // own entry, while 3 falls back to the rewards of entry 0; CurrentLevel itself isn't changed.
    const bool hasLevel = generator.CurrentLevel < std::ssize(generator.Configs);
    // Entry 0 must exist, so neither list of a variant may be empty.
    const SourceLevelConfig& level = *generator.Configs.at(hasLevel ? generator.CurrentLevel : 0);
    // Must come before the draw, which is handed this same component.
    rewards.PossibleRewards = configs.RewardUnits(level.Rewards);
    rewards.Rewards = _rewards.CalculateRewards(rewards, command.Entity.get());
    _state.DirtyStates.Add(command.Entity, EntityDirtyState::Update);
    co_return;
}

}  // namespace game
