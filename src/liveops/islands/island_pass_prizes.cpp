#include "liveops/islands/island_pass_prizes.h"

#include <algorithm>

#include "economy/reward_objects/gifts.h"
#include "economy/rewards/reward_processor.h"
#include "features/progression/battle_pass/battle_pass_service.h"
#include "liveops/islands/live_ops_island_context.h"
#include "liveops/islands/live_ops_island_processor.h"
#include "map/levels/map_level_service.h"
#include "save/constants.h"

namespace game {

using namespace engine;

BattlePassProcessor* IslandPassPrizes::Pass() const {
    BattlePassProcessor* pass = _game.Passes->TryGetBoundPass(_island);
    if (!pass || pass->Data().LaunchesCount == 0) return nullptr;
    // If the pass was over when the game started, it hasn't been initialised yet.
    if (!pass->HasRuntimeData()) pass->Init();
    return pass;
}

RewardEntries IslandPassPrizes::Left() const {
    const BattlePassProcessor* pass = Pass();
    return pass ? WorthSomethingAtHome(pass->Unclaimed()) : RewardEntries();
}

void IslandPassPrizes::HandOver() const {
    BattlePassProcessor* pass = Pass();
    RewardEntries prizes = pass ? WorthSomethingAtHome(pass->TakeUnclaimed()) : RewardEntries();
    if (prizes.empty()) return;
    AddRewardsCommand grant(
        std::move(prizes),
        {.IsAdded = true, .ItemId = pass->Id(), .Action = "free_battle_pass", .Source = "live_ops_island_end_popup"});
    GrantAndShow(_game.Commands, _game.State, std::move(grant)).Forget();
}

RewardEntries IslandPassPrizes::WorthSomethingAtHome(RewardEntries prizes) const {
    const MapLevelConfig* island = _game.MapLevels.GetLevelConfig(_island.ExpeditionConfig().LevelId);
    std::erase_if(prizes, [&](const RewardEntry& prize) {
        std::span<const std::string> maps = _game.Rewards.GetEntityMaps(prize.ResourceID);
        return (!maps.empty() && std::ranges::count(maps, Constants::kMainMap) == 0) ||
               (island && std::ranges::count(island->StartingCurrencyIDs, prize.ResourceID) > 0);
    });
    return prizes;
}

}  // namespace game
