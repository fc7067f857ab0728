#include "engine/strings/format.h"
#include "features/harbor/harbor_service.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

namespace {

// He doesn't load what the next areas will cost.
bool CanSpare(CasualPlayer& player, const ShipCargoData& slot) {
    int inStore = player.Run.Get<IWallet>().GetCurrencyAmount(slot.ProductID);
    return inStore - MissingCount(slot) >= player.SetAside(slot.ProductID);
}

// A button of the harbor's window that is worth a tap; empty when there is none.
std::string HarborChore(CasualPlayer& player) {
    auto& harbor = player.Run.Get<HarborService>();
    for (const ShipPtr& ship : harbor.Ships()) {
        if (ship->State == ShipState::Closed && harbor.IsLevelReachedFor(*ship)) return ship->ID + "/New/Launch";
        for (int i = 0; i < std::ssize(ship->Cargo); ++i) {
            const ShipCargoData& slot = ship->Cargo[i];
            const bool canFill = ship->State == ShipState::Loading &&
                                 (slot.IsOpened ? harbor.CanAddCargo(slot, MissingCount(slot)) && CanSpare(player, slot)
                                                : harbor.IsHouseBuiltFor(slot));
            if (canFill || WaitingRewardOf(*ship, i)) return Format("{0}/Moored/Slots/Slot{1}", ship->ID, i);
        }
    }
    return {};
}

}  // namespace

// Once there he does all that can be done.
HABIT(Goal, "ships") {
    constexpr int kMostChores = 15;
    if (HarborChore(player).empty()) return false;
    for (const EntityPtr& entity : player.Usable()) {
        if (entity->Type != EntityType::Harbor) continue;
        player.Tap(*entity);
        player.Run.Wait(1.5f);  // a ship may be coming in
        for (int i = 0; i < kMostChores && player.Hands.CountSeen("Panel") == 1; ++i) {
            const std::string chore = HarborChore(player);
            if (chore.empty() || !player.Press({chore.c_str()})) break;
            player.Press({"LoadPanel/Body/Load"});
            player.Run.Wait(1);
        }
        if (player.Hands.CountSeen("Panel") == 1) player.Press({"Harbor/Panel/Close"});
        return true;
    }
    return false;
}

// The obedient player loads goods with a green plus, once he was led to the quay.
HABIT_OF(Obedient, Window, "a ship") {
    const std::string chore = player.Hands.IsOnTop("Harbor") ? HarborChore(player) : "";
    if (chore.empty() || !player.Press({chore.c_str()})) return false;
    player.Press({"LoadPanel/Body/Load"});
    return true;
}
