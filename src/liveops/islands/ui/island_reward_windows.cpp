/*
 * Fills the windows that show island rewards and settles them on closing. Each Init or SetData
 * finds the active island, shows the reward and dresses the window for the island's map. On
 * closing, the reward object controller puts the items into the world, and then Release lets the
 * island's handler forget them. The windows with a reward list also start a flight to the counters
 * in OnBeforeClose.
 */
#include "liveops/islands/ui/island_reward_windows.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/text_key.h"
#include "framework/rewards/reward_entry.h"
#include "liveops/islands/live_ops_islands_service.h"
#include "liveops/islands/ui/decoration_view_model.h"
#include "liveops/islands/ui/island_color_settings.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/player_configs.h"
#include "ui/rewards/popup_rewards_animator.h"
#include "ui/rewards/reward_list.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/rewards/tiles_without_items.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::IslandRewardWindow)
DEFINE_COMPONENT(game::IslandRewardListWindow)
DEFINE_COMPONENT(game::ExploredMainChainEntityViewModel)
DEFINE_COMPONENT(game::NewAreaOpenedViewModel)
DEFINE_COMPONENT(game::ChainFinishedEntityViewModel)

namespace game {

using namespace engine;

void IslandRewardWindow::Construct(IConfigManager& configs, LiveOpsIslandsService& islands,
                                   const LiveOpsIslandColorMapLevelSettings& settings) {
    _configs = &configs;
    _islands = &islands;
    _settings = &settings;
}

// Remembers the island's id as well, since OnWindowClose looks the island up by it and not by
// being active. The id is cleared when there is no island.
LiveOpsIslandProcessor* IslandRewardWindow::FindIsland(std::string_view logTag) {
    LiveOpsIslandProcessor* island = _islands->GetActiveProcessor();
    _islandId = island ? island->Id() : std::string();
    if (!island) LogError(std::string(logTag) + "Not found active LiveOpsIslandProcessor processor");
    return island;
}

void IslandRewardWindow::Dress(const std::string& levelId) {
    const LiveOpsIslandColorSettings* look = _settings->Find(levelId);
    // The character image is left empty here, unlike in the windows for the end of the event.
    if (look) decorationViewModel->SetData(look->CommonFlagColor, look->CommonFlagPattern, {});
}

// The items are spawned before Release, which resets the handler's reward object. If the island no
// longer exists by then, there is nothing to reset and Release is skipped.
void IslandRewardWindow::OnWindowClose() {
    rewardObjectUIController->TrySpawnReward();
    rewardObjectUIController->SpawnWorldRewardsAndDestroy();
    if (LiveOpsIslandProcessor* island = _islands->TryGetProcessor(_islandId)) Release(*island);
}

// Nothing moves yet: the items and the withheld amount are kept until OnBeforeClose starts the
// flight.
void IslandRewardListWindow::ShowRewards(const LiveOpsIslandRewardConfig& reward, std::shared_ptr<RewardObject> items,
                                         ShownWallet::Withheld paid) {
    _rewards->Show(CombineResources(reward.RewardIDs, reward.RewardCounts));
    _items = std::move(items);
    popupRewardsAnimator->PaidBefore = std::move(paid);
}

void IslandRewardListWindow::OnBeforeClose() {
    auto items = std::exchange(_items, nullptr);
    // With a reward object at hand all tiles take part in the flight. Without one, the tiles of
    // items are left out and the rest still fly.
    popupRewardsAnimator->PlayRewardsFlight(items ? _rewards->Tiles() : TilesWithoutItems(*_rewards, *_configs), items)
        .Forget();
}

// The index counts from 0 and must lie within the chain, or at() throws. In a chain of 5, index 0
// gives CurrentIndex 1 with a next item but no previous one, and index 4 gives CurrentIndex 5 with
// a previous item but no next one, so the text for the last find is chosen.
void ExploredMainChainEntityViewModel::Init(const std::vector<std::string>& chain, int index,
                                            const LiveOpsIslandRewardConfig& reward, ShownWallet::Withheld paid) {
    LiveOpsIslandProcessor* island = FindIsland("");
    if (!island) return;
    TotalCount = static_cast<int>(chain.size());
    CurrentIndex = index + 1;
    HasPrevious = index > 0;
    HasNext = CurrentIndex < TotalCount;
    Words = HasNext ? "island_find_text"_text : "island_find_last_text"_text;
    if (HasPrevious) PreviousRewardIcon = IconPathOf(*_configs, chain.at(index - 1));
    CurrentRewardIcon = IconPathOf(*_configs, chain.at(index));
    ShowRewards(reward, island->ChainHandler().RewardObject, std::move(paid));
    Dress(island->ExpeditionConfig().LevelId);
    // These are plain fields, so the bindings learn of them through this call, which has to follow
    // the last assignment.
    OnPropertyChanged("CurrentIndex", "TotalCount", "HasPrevious", "HasNext", "PreviousRewardIcon", "CurrentRewardIcon",
                      "Words");
}

void ExploredMainChainEntityViewModel::Release(LiveOpsIslandProcessor& island) {
    island.ChainHandler().ResetRewardObject();
}

void NewAreaOpenedViewModel::Init(const LiveOpsIslandRewardConfig& reward, ShownWallet::Withheld paid) {
    LiveOpsIslandProcessor* island = FindIsland();
    if (!island) return;
    // The items come from the area lockers' handler, the same one that Release resets.
    ShowRewards(reward, island->AreaLockersHandler().RewardObject, std::move(paid));
    AreaLockerIcon = IconPathOf(*_configs, reward.EntityID);
    Dress(island->ExpeditionConfig().LevelId);
}

void NewAreaOpenedViewModel::Release(LiveOpsIslandProcessor& island) {
    island.AreaLockersHandler().ResetRewardObject();
}

void ChainFinishedEntityViewModel::SetData(const LiveOpsIslandRewardConfig& reward) {
    LiveOpsIslandProcessor* island = FindIsland();
    if (!island) return;
    // The first reward id is taken as the decoration, so the list mustn't be empty. An id that
    // isn't a decoration leaves the icon path empty.
    const auto* souvenir = _configs->Get<DecorationConfig>(reward.RewardIDs.at(0));
    RewardIcon = souvenir ? souvenir->PreviewIconPath : std::string();
    OnPropertyChanged("RewardIcon");
    // This window has no reward list, so the object goes straight to the controller, which spawns
    // it in OnWindowClose.
    rewardObjectUIController->TryCacheRewardObject(island->ChainHandler().FinalRewardObject);
    Dress(island->ExpeditionConfig().LevelId);
}

// Resets the final reward object and leaves the one for ordinary finds alone.
void ChainFinishedEntityViewModel::Release(LiveOpsIslandProcessor& island) {
    island.ChainHandler().ResetFinalRewardObject();
}

}  // namespace game
