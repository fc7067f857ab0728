#include "liveops/events/mini/listeners/board_listeners.h"

#include <algorithm>
#include <stdexcept>

#include "board/merging/merge.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/events/mini/mini_live_ops_progress_calculator.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/live_ops_configs.h"
#include "save/config/world/chain_configs.h"
#include "save/constants.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

namespace {

constexpr int kItemsOfABigMerge = 5;
constexpr std::string_view kFirstCoin = "Soft_1";

}  // namespace

void MergeMiniLiveOpsProgressListener::Subscribe(IEventRouter& events) {
    events.Get<MergeEvent>()
        .Subscribe([this](const Merge& merge) {
            merge.UntilUndone(*_calculator, [this](const Entities&) { return OnMerge(); });
        })
        .AddTo(_subscriptions);
}

int MergeMiniLiveOpsProgressListener::OnMerge() const {
    int count = static_cast<int>(_state.EntitiesToMerge.size());
    int fives = count / kItemsOfABigMerge;
    if (fives == 0) return 0;
    int points = static_cast<int>(PointsPerAction(0) * static_cast<float>(fives));
    LogInfo(Format("[MiniLiveOps] Add progress by merge5. entitiesCount: {0}, progress: {1}", count, points));
    return _calculator->AddProgress(points);
}

void IngredientsCollectingMiniLiveOpsProgressListener::Subscribe(IEventRouter& events) {
    events.Get<AutoCollectablesClaimedEvent>()
        .Subscribe(
            [this](const Entities& items) { AddProgress(PointsPerAction(0) * static_cast<float>(items.size())); })
        .AddTo(_subscriptions);
}

MergeAndClaimSoftCurrencyMiniLiveOpsProgressListener::MergeAndClaimSoftCurrencyMiniLiveOpsProgressListener(
    IEventRouter& events, IConfigManager& configs)
    : MiniLiveOpsProgressListener(events) {
    auto chains = configs.Get<EntityChainConfig>();
    auto coins = std::ranges::find_if(chains, [](const EntityChainConfig* chain) {
        return chain->Type == EntityType::Collectable && std::ranges::count(chain->Entities, kFirstCoin) > 0;
    });
    if (coins == chains.end()) throw std::invalid_argument(Format("No chain of collectables holds {0}", kFirstCoin));
    _softChain = *coins;
}

void MergeAndClaimSoftCurrencyMiniLiveOpsProgressListener::Subscribe(IEventRouter& events) {
    events.Get<EntitiesCollectedEvent>()
        .Subscribe([this](const Entities& collected) {
            for (const EntityPtr& entity : collected) Count(*entity);
        })
        .AddTo(_subscriptions);
    events.Get<MergeEvent>()
        .Subscribe([this](const Merge& merge) {
            merge.UntilUndone(*_calculator, [this](const Entities& results) {
                return results.empty() ? 0 : Count(*results.front());
            });
        })
        .AddTo(_subscriptions);
}

std::optional<size_t> MergeAndClaimSoftCurrencyMiniLiveOpsProgressListener::StepOf(const GameEntity& entity) const {
    auto found = std::ranges::find(_softChain->Entities, entity.Id());
    if (found == _softChain->Entities.end() || !dynamic_cast<const CollectableConfig*>(entity.Config))
        return std::nullopt;
    return found - _softChain->Entities.begin();
}

int MergeAndClaimSoftCurrencyMiniLiveOpsProgressListener::Count(const GameEntity& entity) const {
    std::optional<size_t> step = StepOf(entity);
    if (!step || static_cast<const CollectableConfig*>(entity.Config)->ResourceID != Constants::kSoftCurrencyId)
        return 0;
    return AddProgress(PointsPerAction(0) * _config->ExtraData.at(*step));
}

}  // namespace game
