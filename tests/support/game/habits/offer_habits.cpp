/*
 * Habits that answer offers and hire workers. An offer is handled only while its panel is the sole
 * one in sight, so that another window on top isn't pressed by mistake. The goal at the end
 * presses the worker counter on the main map, and a separate window habit accepts the extra
 * worker.
 */
#include "features/buildings/workers/worker_service.h"
#include "map/levels/map_level_service.h"
#include "simulation/game_state.h"
#include "simulation/workers/worker_group.h"
#include "support/game/casual_player.h"

using namespace game;

namespace {

bool IsOnlyWindow(CasualPlayer& player, const std::string& name) {
    return player.Hands.Sees(name + "/Panel") && player.Hands.CountSeen("Panel") == 1;
}

}  // namespace

// He takes every present, and leaves what has a price on the board.

HABIT(Window, "present") {
    for (const char* window :
         {"GeneralOffer", "EnergyOfferWindow", "GemsOffer", "ProgressOffer", "HouseOffer", "ZooOffer", "ChooseOffer",
          "BasketsOffer", "DoubleOffer", "GeneratorOffer", "ChainOffer", "PiggyBank"}) {
        if (!IsOnlyWindow(player, window)) continue;
        // At most one name can match, because only one panel is showing, so a failed press ends
        // the search.
        if (!player.Press({"Take", "Call"})) return false;
        player.Run.Wait(1.5f);
        return true;
    }
    return false;
}

HABIT(Window, "keep a present") { return player.Hands.Sees("LeaveOffer/Panel") && player.Press({"Buttons/Confirm"}); }

HABIT(Window, "extra worker") { return IsOnlyWindow(player, "ExtraWorker") && player.Press({"Call/Take"}); }

// He hires another worker when many things wait for one.
HABIT(Goal, "extra worker") {
    constexpr int kMuch = 5;
    const auto& workers = player.Run.Get<GameState>().WorkerGroup;
    // The null check on the group must come before GetFreeWorker. With four things asleep he
    // doesn't hire; with five he may.
    return player.Run.Get<MapLevelService>().GetLevelType() == MapLevelType::Main && workers &&
           !workers->GetFreeWorker() && !player.Run.Get<WorkerService>().ExtraWorkerActive &&
           std::ssize(player.Asleep()) >= kMuch && player.Hands.Sees("WorkerCount") && player.Press({"WorkerCount"});
}
