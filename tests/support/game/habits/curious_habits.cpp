#include <algorithm>
#include <iterator>

#include "simulation/entities/game_entity.h"
#include "support/game/casual_player.h"
#include "tutorial/running/tutorial_service.h"

using namespace engine;
using namespace game;

namespace {

bool IsLearning(CasualPlayer& player) { return !player.Run.Get<TutorialService>().ActiveTutorials().empty(); }

bool LooksInto(CasualPlayer& player, const char* button) {
    return player.Hands.Sees(button) && player.IsNews(button) && player.Press({button});
}

}  // namespace

// Once for each window, he reads its help before he does anything there. Once he also asks for the price of more room
// and new goods.
HABIT(Window, "a look at the small print") {
    if (IsLearning(player)) return false;
    const std::string panel = player.Hands.TopPanel();
    for (const char* button : {"Info", "Help", "TicketInfo", "RankHelp", "Sign/House", "Buttons/Combinations", "Book",
                               "Room/AddSlots", "Refresh/Now"}) {
        const std::string matter = panel + "/" + button;
        if (!player.Hands.SeesOnTop(button) || !player.IsNews(matter)) continue;
        player.Press({button});
        player.Run.Wait(0.5f);
        // No window opens while the reels turn.
        if (player.Hands.TopPanel() == panel && player.IsNews(matter + ", again")) player.Forget(matter);
        return true;
    }
    return false;
}

// He also taps everything on the board once, and houses that aren't built yet.
HABIT(Goal, "what is this?") {
    if (IsLearning(player)) return false;
    Entities around = player.Usable();
    std::ranges::copy_if(player.Asleep(), std::back_inserter(around),
                         [](const EntityPtr& entity) { return entity->Type == EntityType::House; });
    for (const EntityPtr& entity : around) {
        switch (entity->Type) {
            case EntityType::House:
            case EntityType::Character:
            case EntityType::UniversalMerge:
            case EntityType::EnergyGenerator:
            case EntityType::Aviary:
                if (player.IsNews(entity->Id() + (entity->IsActive ? "" : " to be"))) return player.Tap(*entity), true;
                break;
            default: break;
        }
    }
    return false;
}

HABIT(Goal, "gem jar") { return !IsLearning(player) && LooksInto(player, "Hard/More"); }

// Opens the portraits and the languages, then goes back to the game.
HABIT(Goal, "settings") {
    constexpr const char* kStrokes[] = {"Portrait", "avatar_bruno", "Avatars/Panel/Close", "Language",
                                        "Languages/Panel/Close"};
    if (IsLearning(player) || !LooksInto(player, "Player")) return false;
    for (const char* stroke : kStrokes) {
        player.Press({stroke});
        player.Run.Wait(1);
    }
    return player.Press({"Settings/Panel/Close"});
}

// Now and then, he undoes a merge as if it had been a mistake.
HABIT(Merge, "a merge undone") {
    constexpr int kMergesForASlip = 200;
    return player.Hands.Sees("Undo") && player.Whim.Below(0, kMergesForASlip) == 0 && player.Press({"Undo"}) &&
           player.Press({"Confirm"});
}
