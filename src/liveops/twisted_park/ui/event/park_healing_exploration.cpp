#include "liveops/twisted_park/ui/event/park_healing_exploration.h"

#include <utility>

#include "board/chains/entity_chain_service.h"
#include "engine/scene/define_component.h"
#include "features/progression/items_book/ui/exploration_reward_actions.h"
#include "liveops/twisted_park/i_twisted_park_variant_service.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/world/chain_configs.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::ParkExplorationItemViewModel)
DEFINE_COMPONENT(game::ParkHealingExplorationProgressViewModel)

namespace game {

using namespace engine;

void ParkHealingExplorationProgressViewModel::Construct(ITwistedParkVariantService& variants,
                                                        EntityChainService& chains, IConfigManager& configs,
                                                        ExplorationRewardActions& finds, Container& container) {
    _variants = &variants;
    _chains = &chains;
    _configs = &configs;
    _finds = &finds;
    _injector = &container;
}

void ParkHealingExplorationProgressViewModel::Fill() {
    const HealingItemRewardConfig* rewards = _variants->HealingItemRewards();
    const EntityChain* chain = _variants->HealingItemChain();
    if (!rewards || !chain) return;
    for (size_t i = 0; i < rewards->ItemIds.size(); ++i) {
        const std::string& id = rewards->ItemIds[i];
        auto& item =
            itemTemplate->CopyAs<ParkExplorationItemViewModel>({.Parent = _container.Get(), .Injector = _injector});
        item.ID = id;
        item.Icon = IconPathOf(*_configs, id);
        item.Amount = rewards->ItemScores.at(i);
        item.IsLocked = !_chains->IsEntityExplored(id);
        item.SetIsRewardAvailable(!item.IsLocked && !_chains->IsEntityCollected(id));
        item.RewardClicked.Add(*this, [this](BaseChainItemViewModel& clicked) { OnRewardItemClicked(clicked); });
        _items.emplace_back(item);
    }
    FinalItemIcon = IconPathOf(*_configs, chain->Config->Entities.back());
}

void ParkHealingExplorationProgressViewModel::OnRewardItemClicked(BaseChainItemViewModel& item) {
    item.SetIsRewardAvailable(false);
    _finds->CollectEntityExplorationReward(item.ID, nullptr).Forget();
}

void ParkHealingExplorationProgressViewModel::Clear() {
    for (const auto& item : std::exchange(_items, {})) item->Owner().Destroy();
}

}  // namespace game
