/*
 * Shortens long waits, with the beaver or with gems. Both habits read the time left from
 * IUpdatableEntity, but the beaver looks among usable entities and takes the longest wait, while
 * gems go to the first sleeping house that qualifies.
 */
#include <algorithm>

#include "economy/currencies/currency_service.h"
#include "features/buildings/workers/worker_service.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

// He sends the beaver to what takes longest.
HABIT(Goal, "beaver") {
    constexpr float kWorthABeaver = 60;  // seconds
    Entities usable = player.Usable();
    auto beaver = std::ranges::find(usable, EntityType::Builder, &GameEntity::Type);
    if (beaver == usable.end()) return false;
    auto timeLeft = [](const EntityPtr& entity) { return entity->Get<IUpdatableEntity>().TimeLeft; };
    EntityPtr slowest;
    for (const EntityPtr& entity : usable) {
        // TakesSuperWorker is asked first, so the timer is read only on entities that accept the
        // beaver.
        if (!player.Run.Get<WorkerService>().TakesSuperWorker(*entity) || timeLeft(entity) < kWorthABeaver) continue;
        // With 45, 90 and 200 seconds left, 45 is too short and 200 wins. Of equal times the first
        // stays.
        if (!slowest || timeLeft(entity) > timeLeft(slowest)) slowest = entity;
    }
    return slowest && (player.Drag((*beaver)->Position(), slowest->Position()), true);
}

// If he has enough gems, he doesn't wait for a house or its parts: a tap asks for the price.
HABIT(Goal, "hurry") {
    constexpr float kWorthGems = 300;  // seconds
    const int gems = player.Run.Get<IWallet>().GetCurrencyAmount(Constants::kHardCurrencyId);
    for (const EntityPtr& entity : player.Asleep()) {
        const auto* timer = entity->Find<IUpdatableEntity>();
        if (!timer || !timer->IsActive || timer->TimeLeft < kWorthGems || !entity->Id().starts_with("house_")) continue;
        // The price may take up half of his gems at most: a price of 20 needs 40. A house that is
        // too dear doesn't end the search, since another may be cheaper.
        if (player.Run.Get<CurrencyService>().GetProcessCompletePrice(timer->TimeLeft, true) * 2 > gems) continue;
        return player.Tap(*entity), true;
    }
    return false;
}
