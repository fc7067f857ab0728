/*
 * Holds what the obedient player does only after a window has taught it. Knows guards both habits,
 * so until then they return false and leave the move to others.
 */
#include "liveops/framework/i_obsolete_entities_service.h"
#include "simulation/entities/game_entity.h"
#include "support/game/casual_player.h"
#include "support/game/habits/house_habits.h"
#include "support/game/habits/obedient_habits.h"

using namespace game;

// Once a window has told the obedient player to do this, he always does it.

HABIT_OF(Obedient, Goal, "parts onto houses") {
    // Waking a part is tried only if no part could be dragged onto a house.
    return player.Knows(kPartsOntoHouses) && (DragPartOntoHouse(player) || WakePartForHouse(player));
}

HABIT_OF(Obedient, Claim, "what a fair has left") {
    if (!player.Knows(kWhatAFairLeaves)) return false;
    for (const EntityPtr& thing : player.Usable()) {
        if (!player.Run.Get<IObsoleteEntitiesService>().IsEntityObsolete(*thing)) continue;
        player.Diary("trades in " + thing->Id());
        return player.Tap(*thing), true;
    }
    return false;
}
