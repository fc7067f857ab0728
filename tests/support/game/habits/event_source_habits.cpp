#include <algorithm>

#include "liveops/twisted_park/i_park_healing_live_ops_service.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "liveops/twisted_park/views/twisted_generator_view_ui.h"
#include "save/config/entities/game_entity_config.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

namespace {

bool IsOfEvent(CasualPlayer& player, const GameEntity& source) {
    if (source.Type == EntityType::TwistedParkSource) {
        return IsTwistedSourceAwake(player.Run.Get<IParkHealingLiveOpsService>(),
                                    player.Run.Get<ITwistedAreaServiceAdapter>());
    }
    return source.Type == EntityType::LiveOpsResourceSource || source.Type == EntityType::LiveOpsSourceGenerator;
}

// The chest will be removed with its event.
bool IsChestOfEvent(const GameEntity& entity) {
    const bool isChest =
        entity.Type == EntityType::Collection || entity.Type == EntityType::TwistedHealingItemCollection;
    return isChest && !entity.Config->ReplaceObsoleteReward.empty();
}

// The last thing of its chain is ripe at once, before its first rest.
bool IsRipeCollection(const GameEntity& entity) {
    const auto* collection = entity.Find<CollectionSourceComponent>();
    return collection && collection->State == ProducingState::Ready;
}

bool CanAfford(CasualPlayer& player, const GameEntity& source) {
    return std::ranges::all_of(source.Get<IHasResourcesCost>().RequiredResources, [&player](const RewardEntry& price) {
        return player.Run.Get<IWallet>().HasEnough(price.ResourceID, price.Amount);
    });
}

}  // namespace

// An event's things are only there for its week, so every fourth move uses its sources, even if there is something to
// merge.
HABIT(Merge, "an event's source") {
    if (player.FreeCells() < CasualPlayer::kCrowded || player.Whim.Below(0, 4) > 0) return false;
    for (const EntityPtr& source : player.Usable()) {
        if (IsChestOfEvent(*source) || IsRipeCollection(*source)) return player.Tap(*source), true;
        if (!IsOfEvent(player, *source)) continue;
        const bool isReady = source->Get<IUpdatableEntity>().IsFinished;
        if (!isReady && (CasualPlayer::IsBusy(source) || !CanAfford(player, *source))) continue;
        player.Tap(*source);
        if (!isReady) player.Press({"Use", "Start"});
        return true;
    }
    return false;
}
