/*
 * Uses tools, boosters, wishing stars, magnets and the broom. Items are found among the usable
 * ones, and what opens a question ends in Confirm. The sweeping habits share Sweep, which takes up
 * the broom and puts it away again within one move. If the broom is still out at the start of a
 * move, "put the broom away" ends that.
 */
#include "support/game/habits/tool_habits.h"

#include <algorithm>

#include "board/removing/removing_mode_system.h"
#include "board/sorting/i_entity_sorting_service.h"
#include "map/i_entity_map.h"
#include "map/levels/map_level_service.h"
#include "save/config/entities/game_entity_config.h"
#include "simulation/boosters/booster.h"
#include "simulation/components/item_components.h"
#include "simulation/entities/game_entity.h"
#include "support/game/casual_player.h"
#include "support/game/habits/merge_habits.h"

using namespace engine;
using namespace game;

namespace {

constexpr int kWorthAMagnet = 6;  // scattered items of one kind

EntityPtr FirstOfType(CasualPlayer& player, EntityType type) {
    Entities usable = player.Usable();
    auto found = std::ranges::find(usable, type, &GameEntity::Type);
    return found == usable.end() ? nullptr : *found;
}

// Waits for the window to open, then confirms.
bool Confirm(CasualPlayer& player) {
    // The result isn't looked at, so callers count the move as made even when there was nothing to
    // confirm.
    player.Press({"Confirm"});
    player.Run.Wait(1.5f);
    return true;
}

bool IsOnEventIsland(CasualPlayer& player) {
    return player.Run.Get<MapLevelService>().GetLevelType() == MapLevelType::LiveOpsIsland;
}

}  // namespace

bool Sweep(CasualPlayer& player, Entities items, int count) {
    // Asks the system anew for every item, so a tap that changes what is removable is taken into
    // account for the next one.
    auto mayGo = [&player](const EntityPtr& item) {
        return std::ranges::count(player.Run.Get<RemovingModeSystem>().GetRemovableEntitiesIds(), item->Id()) > 0;
    };
    // Things without a MergedID move to the front, and otherwise the order stays. From a mergeable
    // A and unmergeable B and C comes B, C, A. Items is a copy, so the caller's list isn't
    // changed.
    std::ranges::stable_partition(items, [](const EntityPtr& item) { return item->Config->MergedID.empty(); });
    // Must come before the broom is pressed, or he would take it up for nothing.
    if (std::ranges::none_of(items, mayGo)) return false;
    player.Press({"Broom"});
    for (const EntityPtr& item : items) {
        if (count > 0 && mayGo(item)) player.Tap(*item), --count;
    }
    // The second press leaves the removing mode. Without it, his next tap on the board would still
    // be meant for the broom.
    return player.Press({"Broom"});
}

HABIT(Claim, "tool") {
    EntityPtr tool = FirstOfType(player, EntityType::Tool);
    // Auxiliary tools have their turn only when no ordinary tool is left.
    if (!tool) tool = FirstOfType(player, EntityType::AuxiliaryTool);
    return tool && (player.Tap(*tool), true);
}

HABIT(Goal, "booster") {
    for (const EntityPtr& item : player.Usable()) {
        const auto* component = item->Find<BoosterComponent>();
        if (!component) continue;
        auto aimed = std::dynamic_pointer_cast<TargetBooster>(component->Booster);
        // A tap on a booster that needs a target explains it. He does that once for each kind.
        if (!aimed || player.IsNews(item->Id())) return player.Tap(*item), Confirm(player);
        // A booster without a target is passed over, and the search goes on with the next item.
        if (Entities targets = aimed->FindTargets(); !targets.empty())
            return player.Drag(item->Position(), aimed->SelectEntity(targets)->Position()), Confirm(player);
    }
    return false;
}

HABIT(Goal, "wishing star") {
    EntityPtr star = FirstOfType(player, EntityType::UniversalMerge);
    return star && DropOnPair(player, *star) && Confirm(player);
}

HABIT(Merge, "magnet") {
    const auto& sorting = player.Run.Get<IEntitySortingService>();
    if (!player.Hands.Sees("ToolboxButton")) return false;
    Entities usable = player.Usable();
    for (const EntityPtr& item : usable) {
        if (item->Config->MergedID.empty() || !sorting.IsEntitySortable(*item)) continue;
        // Neighbours of the item already lie together, so they don't count as scattered. Of nine
        // equal items with three adjacent, six remain, just enough for a magnet; of eight, five
        // remain, and it isn't used.
        int together = static_cast<int>(player.Run.Get<IEntityMap>().GetAdjacentEntities(item->Position()).size());
        if (std::ranges::count(usable, item->Id(), &GameEntity::Id) - together < kWorthAMagnet) continue;
        // The small magnet is tried first, the big one only if the small one can't sort this item.
        for (auto [type, name] : {std::pair(SortType::Small, "SmallMagnet"), std::pair(SortType::Big, "BigMagnet")}) {
            if (sorting.CanSort(*item, type) != SortUseResult::Ok) continue;
            // Reach may move the view, so it comes before the magnet is looked up and dragged.
            Vector2 target = player.Hands.Reach(item->Position());
            // Pressing the button while the toolbox is open could close it, so he presses only if
            // the magnet isn't in sight.
            if (!player.Hands.Sees(name)) player.Press({"ToolboxButton"});
            player.Run.Wait(0.5f);
            if (!player.Hands.Sees(name)) return true;  // something has come between
            player.Hands.Drag(player.Hands.Find(name), target);
            return Confirm(player);
        }
    }
    return false;
}

// Comes after "collect", which also gives something.
HABIT(Room, "sweep") {
    if (player.FreeCells() >= CasualPlayer::kCrowded || IsOnEventIsland(player)) return false;
    // One item at a time: the next move checks again whether the board is still crowded.
    return player.Hands.Sees("Broom") && Sweep(player, player.Usable(), 1);
}

// An event island is small, and its cranes also need small things. So he uses the broom there only if he must, and then
// thoroughly.
HABIT(Goal, "sweep a full island") {
    return IsOnEventIsland(player) && player.FreeCells() == 0 && player.Hands.Sees("Broom") &&
           Sweep(player, player.Usable(), CasualPlayer::kCrowded);
}

// He has taken the broom by mistake.
HABIT(Window, "put the broom away") { return player.Hands.Sees("Line/Done") && player.Press({"Line/Done"}); }
