#include "save/constants.h"
#include "save/game_state/i_game_state_loader.h"
#include "save/game_state/persistent_game_state_data.h"
#include "save/sections/player_data.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/time/i_time_service.h"
#include "support/game/casual_player.h"
#include "support/game/game_run.h"
#include "support/game/scripted_player.h"
#include "tutorial/running/tutorial_service.h"

using namespace engine;
using namespace game;

namespace {

bool IsAtHome(CasualPlayer& player) {
    return player.Run.Get<PlayerDataProvider>().Data->MapLevelId == Constants::kMainMap;
}

}  // namespace

// Goes there once a day, when its badge shows, but not in the middle of a lesson.
HABIT(Claim, "a day at the zoo") {
    const auto* lastSeen = player.Run.Get<IGameStateLoader>().GetLevelData(Constants::kZooMap);
    const bool wasThereToday =
        lastSeen && player.Run.Get<ITimeService>().Current() - DateTime(lastSeen->Tick) < TimeSpan::FromSeconds(72000);
    const bool isLearning = !player.Run.Get<TutorialService>().ActiveTutorials().empty();
    return IsAtHome(player) && !wasThereToday && !isLearning && player.Hands.Sees("TravelButton/Badge") &&
           player.Press({"TravelButton"});
}

// He follows a badge to another map, and sails home when nothing is left to do there.
HABIT(Refill, "travel") {
    return (!IsAtHome(player) || player.Hands.Sees("TravelButton/Badge")) && player.Press({"TravelButton"});
}

// He waits for things that take only a few seconds instead of going home.
HABIT(Produce, "watch") {
    if (IsAtHome(player)) return false;
    for (const EntityPtr& entity : player.Usable()) {
        const auto* timer = entity->Find<IUpdatableEntity>();
        if (!timer || !timer->IsActive || timer->TimeLeft > 3) continue;
        player.Run.Wait(timer->TimeLeft + 0.5f);
        if (timer->IsFinished) player.Tap(*entity);
        return true;
    }
    return false;
}

HABIT(Window, "travel window") {
    if (!player.Hands.IsOnTop("MapLevels") || !player.Press({"MainLevel/Words/Go", "ZooLevel/Words/Go"})) return false;
    player.Run.Wait(2);
    return true;
}

// He confirms: after the end of an event, its island closes when he leaves.
HABIT(Window, "leave for good") {
    constexpr float kCrossing = 3;
    return player.Hands.IsOnTop("LiveOpsEndConfirmation") && player.Press({"Buttons/Cancel"}) &&
           (player.Run.Wait(kCrossing), true);
}
