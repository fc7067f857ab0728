#include "liveops/events/main/last_gifts.h"

#include <string>
#include <vector>

#include "economy/currencies/currency_service.h"
#include "economy/rewards/reward_lists.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/events/main/main_live_ops_chain_handler.h"
#include "liveops/events/main/main_live_ops_context.h"
#include "liveops/framework/obsolete/replace_obsolete_reward_command.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "simulation/rewards/reward_object.h"

namespace game {

RewardEntries LastGifts(MainLiveOpsContext& game, RewardEntries paid, const std::shared_ptr<RewardObject>& gift) {
    std::erase_if(paid, [](const RewardEntry& entry) { return !CurrencyService::IsCurrency(entry.ResourceID); });
    if (!gift) return paid;
    std::vector<std::string> sources;
    for (const RewardEntry& item : gift->Rewards) {
        const auto* entity = game.Configs.Get<GameEntityConfig>(item.ResourceID);
        if (entity && IsEventSource(*entity)) sources.push_back(item.ResourceID);
    }
    if (!sources.empty()) game.Commands.Execute(ReplaceObsoleteRewardCommand{gift, std::move(sources)}).Forget();
    SumInto(paid, gift->Rewards);
    return paid;
}

}  // namespace game
