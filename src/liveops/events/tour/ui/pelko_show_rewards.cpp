/*
 * Matches a step's rewards with a prepared layout of slots and fills it. Callers first ask Fits,
 * which compares the number of currencies and of other rewards, and then call Fill on the layout
 * that matched.
 */
#include "liveops/events/tour/ui/pelko_show_rewards.h"

#include <algorithm>

#include "economy/currencies/currency_service.h"
#include "engine/scene/define_component.h"
#include "save/config/base_game_config.h"
#include "save/config/i_config_manager.h"

DEFINE_COMPONENT(game::PelkoShowStepRewardViewModel)
DEFINE_COMPONENT(game::PelkoShowRewardPlaceholderViewModel)
DEFINE_COMPONENT(game::PelkoShowFinalRewardViewModel)

namespace game {

using namespace engine;

int CountCurrencies(std::span<const RewardEntry> rewards) {
    return static_cast<int>(std::ranges::count_if(rewards, CurrencyService::IsCurrency, &RewardEntry::ResourceID));
}

bool PelkoShowRewardPlaceholderViewModel::Fits(std::span<const RewardEntry> rewards) const {
    const int currencies = CountCurrencies(rewards);
    // Both counts must match exactly: two currencies and one item fit a layout of 2 and 1, but not
    // one of 2 and 2.
    return currencies == std::ssize(CurrencyRewards) && std::ssize(rewards) - currencies == std::ssize(EntityRewards);
}

void PelkoShowRewardPlaceholderViewModel::Fill(std::span<const RewardEntry> rewards, const IConfigManager& configs) {
    Owner().SetActive(true);
    // The slots may still be hidden from an earlier claim, so they are switched on again.
    ToggleRewardsActive(true);
    auto currencySlot = CurrencyRewards.begin(), entitySlot = EntityRewards.begin();
    for (const RewardEntry& reward : rewards) {
        // Each kind moves through its own slots, so mixed rewards keep their order within the
        // kind. There is no bounds check here: Fits must have returned true for the same rewards.
        PelkoShowStepRewardViewModel& slot =
            **(CurrencyService::IsCurrency(reward.ResourceID) ? currencySlot : entitySlot)++;
        slot.ID = reward.ResourceID;
        slot.Amount = reward.Amount;
        if (const auto* config = configs.Get<BaseGameConfig>(reward.ResourceID)) slot.Icon = config->IconPath;
    }
}

void PelkoShowRewardPlaceholderViewModel::ToggleRewardsActive(bool isActive) {
    for (const auto& slot : CurrencyRewards) slot->Owner().SetActive(isActive);
    for (const auto& slot : EntityRewards) slot->Owner().SetActive(isActive);
}

}  // namespace game
