#include <algorithm>
#include <map>

#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "save/config/entities/item_configs.h"
#include "simulation/entities/game_entity.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

namespace {

// Merges them, or brings one more to their largest group.
bool Gather(CasualPlayer& player, const Entities& alike) {
    // Three bushes pick more than one better bush does, which is good for who has little energy.
    size_t fewest = alike.front()->Type == EntityType::ResourceSource && !player.HasPlentyOfEnergy() ? 5 : 3;
    if (alike.size() < fewest) return false;
    auto& map = player.Run.Get<IEntityMap>();
    Entities group;
    for (const EntityPtr& item : alike) {
        Entities around = map.GetAdjacentEntities(item->Position());
        if (around.size() > group.size()) group = around;
    }
    auto stray = std::ranges::find_if(alike, [&](const EntityPtr& item) { return !std::ranges::count(group, item); });
    const bool canDoWithout = player.HasJustMissed && group.size() >= 3;
    // The last of a group is a leaf: the others stay joined without it.
    const GameEntity& moved = stray == alike.end() || canDoWithout ? *group.back() : **stray;
    ++player.Grabs[moved.Index];

    if (alike.size() >= 5 ? group.size() >= 4 : group.size() >= 2) {
        player.Drag(moved.Position(), group.front()->Position());
        return true;
    }
    for (const EntityPtr& member : group) {
        for (Vector2Int step : {Vector2Int{1, 0}, {0, 1}, {-1, 0}, {0, -1}}) {
            Vector2Int cell = member->Position() + step;
            if (!map.IsCellExist(cell) || !map.GetCell(cell).IsOpen()) continue;
            EntityPtr there = map.GetEntityOnCell(cell);
            if (there && (!(dynamic_cast<const CollectableConfig*>(there->Config) ||
                            there->Type == EntityType::Animal || there->Type == EntityType::Stub) ||
                          there->Id() == moved.Id()))
                continue;
            player.Drag(moved.Position(), cell);
            return true;
        }
    }
    return false;
}

}  // namespace

HABIT(Merge, "merge") {
    constexpr int kMostGrabs = 3;
    std::map<std::string, Entities> byId;
    for (const EntityPtr& entity : player.Usable()) {
        const bool isWithinReach = player.Grabs[entity->Index] < kMostGrabs;
        if (isWithinReach && !entity->Config->MergedID.empty() && !player.IsBusy(entity))
            byId[entity->Id()].push_back(entity);
    }
    if (byId.empty()) return false;
    auto gather = [&](const auto& alike) { return Gather(player, alike.second); };
    // Where room runs short he begins with what lies about most. Else anywhere: a house may hide one of them.
    constexpr int kShortOfRoom = 40;
    auto first = std::next(byId.begin(), player.Whim.Below(0, static_cast<int>(byId.size())));
    if (player.FreeCells() < kShortOfRoom && player.Whim.Below(0, 3) > 0)
        first = std::ranges::max_element(byId, {}, [](const auto& alike) { return alike.second.size(); });
    // The story waits for a neighbour whose pieces lie about.
    auto isNeighbour = [](const auto& alike) { return alike.first.starts_with("char_"); };
    if (player.Whim.Below(0, 3) == 0 &&
        std::ranges::any_of(byId, [&](const auto& alike) { return isNeighbour(alike) && gather(alike); }))
        return true;
    // What a fair or the garden asks for counts only in its week: he lets no heap of it lie, and three of its best
    // least.
    auto heapOfEvent = [](const auto& alike) -> size_t {
        const GameEntityConfig& thing = *alike.second.front()->Config;
        if (!thing.ReplaceObsoleteReward.starts_with("u_fair_leftover")) return 0;
        const size_t worth = thing.Experience < 3 ? alike.second.size() : alike.second.size() * 5;
        return alike.second.size() >= 3 && worth >= 5 ? worth : 0;
    };
    const auto& heap = *std::ranges::max_element(byId, {}, heapOfEvent);
    if (player.Whim.Below(0, 2) == 0 && heapOfEvent(heap) > 0 && gather(heap)) return true;
    return std::any_of(first, byId.end(), gather) || std::any_of(byId.begin(), first, gather);
}
