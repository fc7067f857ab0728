#include <algorithm>

#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

namespace {

constexpr int kDearestUse = 3;  // energy

bool CanPay(CasualPlayer& player, const GameEntity& source) {
    const auto* cost = source.Find<IHasResourcesCost>();
    return !cost || std::ranges::all_of(cost->RequiredResources, [&](const RewardEntry& price) {
        return player.Run.Get<IWallet>().HasEnough(price.ResourceID, price.Amount);
    });
}

bool Harvest(CasualPlayer& player) {
    if (player.FreeCells() == 0) return false;
    for (const EntityPtr& entity : player.Usable()) {
        const auto* timer = entity->Find<IUpdatableEntity>();
        if (timer && timer->IsFinished) return player.Tap(*entity), true;
    }
    return false;
}

}  // namespace

HABIT(Harvest, "harvest") { return Harvest(player); }

// A bubble that stands in the way of a move goes with its harvest.
HABIT(Unblock, "harvest") { return player.HasJustMissed && Harvest(player); }

HABIT(Produce, "source") {
    bool hasEnergy = player.Run.Get<IWallet>().GetCurrencyAmount(Constants::kEnergyId) >= kDearestUse;
    Entities idle = player.Usable();
    std::erase_if(idle, [&](const EntityPtr& entity) {
        const auto* generator = entity->Find<SourceGeneratorComponent>();
        bool wantsRest = generator && generator->IsOnTimeout;
        return !entity->Has<IProducingComponent>() || CasualPlayer::IsBusy(entity) ||
               !((hasEnergy && CanPay(player, *entity)) || wantsRest);
    });
    if (idle.empty()) return false;
    player.Whim.Shuffle(idle);
    // What bars the way goes first.
    auto obstacle = std::ranges::find(idle, EntityType::StaticResourceSource, &GameEntity::Type);
    player.Tap(obstacle == idle.end() ? *idle.front() : **obstacle);
    player.Press({"Use", "Clear", "Start"});
    return true;
}
