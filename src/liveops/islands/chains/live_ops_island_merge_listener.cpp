#include "liveops/islands/chains/live_ops_island_merge_listener.h"

#include <algorithm>
#include <optional>

#include "board/chains/entity_chain_service.h"
#include "board/entities/create_entities_behaviour.h"
#include "board/entities/create_entities_command.h"
#include "board/merging/merge.h"
#include "features/production/producing_helper.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/islands/live_ops_island_context.h"
#include "map/i_map.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/world/chain_configs.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

void LiveOpsIslandMergeListener::Init() {
    _subscriptions.Dispose();
    _game.Events.Get<MergeEvent>()
        .Subscribe([this](const Merge& merge) {
            // no undo: the parts of the finished treasure become worthless
            if (CompletesTheTreasure(merge.ForGood())) return merge.Settle();
            if (!IsOfWorkingChain(merge.ForGood())) return;
            merge.Settle();  // no undo: what the merge brings can't be taken back
            DropFinds(merge.ForGood()).Forget();
        })
        .AddTo(_subscriptions);
}

bool LiveOpsIslandMergeListener::CompletesTheTreasure(const Entities& created) const {
    const EntityChain* treasure = _game.Chains.GetChain(_expedition.MainChainID);
    return treasure && !created.empty() && treasure->IsTop(created.front()->Id());
}

bool LiveOpsIslandMergeListener::IsOfWorkingChain(const Entities& created) const {
    const EntityChain* merged = created.empty() ? nullptr : _game.Chains.GetChainOfEntity(created.front()->Id());
    return merged && std::ranges::count(_expedition.SecondaryChainsIDs, merged->Config->Id) > 0;
}

Task<> LiveOpsIslandMergeListener::DropFinds(Entities created) {
    const EntityChain* mainChain = _game.Chains.GetChain(_expedition.MainChainID);
    if (!mainChain || _game.Chains.IsChainFinished(*mainChain)) co_return;

    constexpr auto kFly = CreateEntitiesBehaviour::FlyToPosition;
    ProducingHelper& producing = *_game.Producing;
    Vector2Int cell = created.front()->Position();
    RewardEntries finds(1, RewardEntry(mainChain->Config->Entities.front(), static_cast<int>(created.size())));
    // The items land beside the merge, where the player looks.
    std::optional<Vector3> place = _game.Map.GetWorldPositionByCellIndex(cell);
    const auto from = place ? std::optional(place->XY()) : std::nullopt;
    DropRequest drop = co_await producing.TryToDropRewards(finds, nullptr, kFly, "entities_merge", {}, from);
    if (drop.DropFinished()) co_return;
    CreateEntitiesCommand create{.Rewards = std::move(finds),
                                 .ReservePlacements = std::move(drop.Reservation),
                                 .Position = cell,
                                 .AnimationBehaviour = kFly,
                                 .IsFollowed = false};
    co_await producing.CreateRewards(std::move(create));
}

}  // namespace game
