/*
 * Registers the economy's services, its energy system and its command handlers in the container.
 * InstallEconomy is the single entry point: it binds settings and services first and then calls
 * BindEconomyHandlers. Which interfaces are named in As decides under which types a service can be
 * requested besides its own.
 */
#include "economy/economy_installer.h"

#include "economy/commands/add_rewards_command.h"
#include "economy/commands/calculate_rewards_commands.h"
#include "economy/commands/collect_entity_exploration_reward_command.h"
#include "economy/commands/currency_commands.h"
#include "economy/commands/open_collection_command.h"
#include "economy/commands/select_rewards_commands.h"
#include "economy/currencies/auxiliary_tools_service.h"
#include "economy/currencies/currency_service.h"
#include "economy/currencies/entity_rewards.h"
#include "economy/currencies/time_calculation_service.h"
#include "economy/energy/energy_service.h"
#include "economy/energy/energy_system.h"
#include "economy/experience/player_experience_service.h"
#include "economy/reward_objects/board_rewards.h"
#include "economy/reward_objects/reward_object_service.h"
#include "economy/reward_objects/reward_object_system_settings.h"
#include "economy/rewards/merge_rewards.h"
#include "economy/rewards/prefix_calculator.h"
#include "economy/rewards/reward_placeholders.h"
#include "economy/rewards/reward_processor.h"
#include "engine/container/container.h"
#include "engine/host/bind.h"
#include "engine/math/vector_text.h"
#include "engine/records/define.h"
#include "framework/commands/bind_handler.h"
#include "simulation/systems/bind_system.h"

DEFINE_RECORD(game::RewardObjectSettings)
DEFINE_RECORD(game::RewardObjectSystemSettings)

using namespace engine;

namespace game {
namespace {

// A command needs its handler bound here before it can be executed, so a new economy command also
// needs a line in this list.
void BindEconomyHandlers(Container& container) {
    BindHandler<AddRewardsCommandHandler>(container);
    BindHandler<AddCurrencyCommandHandler>(container);
    BindHandler<RemoveCurrencyCommandHandler>(container);
    BindHandler<ResetStartingCurrenciesCommandHandler>(container);
    BindHandler<CollectEntityExplorationRewardCommandHandler>(container);
    BindHandler<OpenCollectionCommandHandler>(container);

    // These handlers work out rewards and change a selection of them, while the group above
    // changes what the player owns.
    BindHandler<CalculateEntityRewardsCommandHandler>(container);
    BindHandler<CalculateChoiceRewardsCommandHandler>(container);
    BindHandler<CalculateSelectionRewardsCommandHandler>(container);
    BindHandler<SelectEntityRewardCommandHandler>(container);
    BindHandler<AddSelectionEntityRewardCommandHandler>(container);
    BindHandler<RemoveSelectionEntityRewardCommandHandler>(container);
    BindHandler<SetSelectionEntityRewardCommandHandler>(container);
}

}  // namespace

void InstallEconomy(Container& container) {
    BindSettings<RewardObjectSystemSettings>(container);
    container.Bind<PrefixCalculator>();
    container.Bind<RewardPlaceholders>();
    container.Bind<RewardProcessor>().As<IConfigRequester>();
    container.Bind<BoardRewards>();
    // The factory passes the container itself to the constructor as an argument, which is why this
    // service isn't bound in the short form.
    container
        .Bind<RewardObjectService>([](Container& services) { return services.Build<RewardObjectService>(services); })
        .As<IRewardObjectService>();

    // Through ICompletionPriceOverrider other code can fix the price of finishing timers without
    // depending on the whole currency service.
    container.Bind<CurrencyService>().As<IConfigRequester, ICompletionPriceOverrider>();
    container.Bind<MergeRewards>();
    container.Bind<EntityRewards>().As<IConfigRequester, IDisposable>();
    // The reduction is kept inside the object, so an override affects only those who share the
    // same instance.
    container.Bind<TimeCalculationService>();
    container.Bind<AuxiliaryToolsService>();
    container.Bind<PlayerExperienceService>().As<IConfigRequester, IDisposable>();
    // EnergyGeneratorService asks for IEnergyService, while EnergySystem takes the class itself,
    // because Refill isn't part of the interface. As an IConfigRequester the service gets its
    // restoration time in LoadConfigs.
    container.Bind<EnergyService>().As<IEnergyService, IConfigRequester>();
    BindSystem<EnergySystem>(container);

    BindEconomyHandlers(container);
}

}  // namespace game
