#include "support/game/habits/merge_habits.h"

#include <algorithm>
#include <map>
#include <optional>
#include <tuple>

#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "save/config/entities/item_configs.h"
#include "simulation/entities/game_entity.h"

using namespace engine;
using namespace game;

namespace {

// Those that lie together.
Entities LargestGroup(CasualPlayer& player, const Entities& alike) {
    Entities largest;
    for (const EntityPtr& item : alike) {
        Entities group = player.Run.Get<IEntityMap>().GetAdjacentEntities(item->Position());
        if (group.size() > largest.size()) largest = std::move(group);
    }
    return largest;
}

// The number of items that must be together before one more merges them. Five give more, but when nothing else fits on
// the board, three make room sooner.
size_t GroupToMerge(const CasualPlayer& player, const Entities& alike) {
    return alike.size() >= 5 && !player.IsSwamped() ? 4 : 2;
}

bool MakesWay(const GameEntity& entity) {
    return dynamic_cast<const CollectableConfig*>(entity.Config) || entity.Type == EntityType::Animal ||
           entity.Type == EntityType::Stub;
}

// A free cell, or one whose item can be moved away.
std::optional<Vector2Int> SpotBeside(const IEntityMap& map, const Entities& group, const GameEntity& moved) {
    std::optional<Vector2Int> taken;
    for (const EntityPtr& member : group) {
        for (Vector2Int step : {Vector2Int{1, 0}, {0, 1}, {-1, 0}, {0, -1}}) {
            const Vector2Int cell = member->Position() + step;
            if (!map.IsCellExist(cell) || !map.GetCell(cell).IsOpen()) continue;
            const EntityPtr there = map.GetEntityOnCell(cell);
            if (!there) return cell;
            if (!taken && MakesWay(*there) && there->Id() != moved.Id()) taken = cell;
        }
    }
    return taken;
}

bool Gather(CasualPlayer& player, const Entities& alike) {
    // Three bushes give more than one better bush, which helps a player with little energy.
    size_t fewest = alike.front()->Type == EntityType::ResourceSource && !player.HasPlentyOfEnergy() ? 5 : 3;
    return alike.size() >= fewest && BringTogether(player, alike, GroupToMerge(player, alike));
}

using Heaps = std::map<std::string, Entities>;  // by the things' id

Heaps HeapsWithinReach(CasualPlayer& player) {
    constexpr int kMostGrabs = 3;
    Heaps heaps;
    for (const EntityPtr& entity : player.Usable()) {
        const bool isWithinReach = player.Grabs[entity->Index] < kMostGrabs;
        if (isWithinReach && !entity->Config->MergedID.empty() && !player.IsBusy(entity))
            heaps[entity->Id()].push_back(entity);
    }
    return heaps;
}

// The least effort is for a group that is nearly complete, then for the largest one.
auto EffortOf(CasualPlayer& player, const Entities& alike) {
    const size_t together = LargestGroup(player, alike).size(), wanted = GroupToMerge(player, alike);
    return std::tuple(alike.size() < 3, wanted - std::min(wanted, together), -std::ssize(alike));
}

// How urgent it is to merge these things of a fair or the garden, which count only in its week. Five of the simple ones
// are enough, and three of the better ones.
size_t WorthInFair(const Entities& alike) {
    const GameEntityConfig& thing = *alike.front()->Config;
    if (alike.size() < 3 || !thing.ReplaceObsoleteReward.starts_with("u_fair_leftover")) return 0;
    const size_t worth = thing.Experience < 3 ? alike.size() : alike.size() * 5;
    return worth >= 5 ? worth : 0;
}

}  // namespace

bool BringTogether(CasualPlayer& player, const Entities& alike, size_t groupToMerge) {
    const Entities group = LargestGroup(player, alike);
    auto stray = std::ranges::find_if(alike, [&](const EntityPtr& item) { return !std::ranges::count(group, item); });
    const bool canDoWithout = player.HasJustMissed && group.size() >= 3;
    // The last item of a group is at its edge: the others stay connected without it.
    const GameEntity& moved = stray == alike.end() || canDoWithout ? *group.back() : **stray;
    ++player.Grabs[moved.Index];

    if (group.size() >= groupToMerge) {
        player.Drag(moved.Position(), group.front()->Position());
        return true;
    }
    const std::optional<Vector2Int> spot = SpotBeside(player.Run.Get<IEntityMap>(), group, moved);
    if (spot) player.Drag(moved.Position(), *spot);
    return spot.has_value();
}

bool DropOnPair(CasualPlayer& player, const GameEntity& star) {
    EntityPtr best;
    for (const EntityPtr& item : player.Usable()) {
        if (item->Config->MergedID.empty() || player.IsBusy(item)) continue;
        if (player.Run.Get<IEntityMap>().GetAdjacentEntities(item->Position()).size() < 2) continue;
        if (!best || item->Config->Experience > best->Config->Experience) best = item;
    }
    return best && (player.Drag(star.Position(), best->Position()), true);
}

HABIT(Merge, "merge") {
    const Heaps heaps = HeapsWithinReach(player);
    if (heaps.empty()) return false;
    auto gather = [&](const auto& heap) { return Gather(player, heap.second); };
    auto first = std::next(heaps.begin(), player.Whim.Below(0, static_cast<int>(heaps.size())));
    // With many kinds of items, he finishes what he has begun. Now and then he takes any of them, since a house may
    // hide an item.
    constexpr size_t kManyKinds = 25;
    if (heaps.size() >= kManyKinds && player.Whim.Below(0, 3) > 0)
        first = std::ranges::min_element(heaps, {}, [&](const auto& heap) { return EffortOf(player, heap.second); });
    // The story needs a neighbour whose pieces are on the board.
    auto isNeighbour = [](const auto& heap) { return heap.first.starts_with("char_"); };
    if (player.Whim.Below(0, 3) == 0 &&
        std::ranges::any_of(heaps, [&](const auto& heap) { return isNeighbour(heap) && gather(heap); }))
        return true;
    auto worth = [](const auto& heap) { return WorthInFair(heap.second); };
    const auto& ofFair = *std::ranges::max_element(heaps, {}, worth);
    if (player.Whim.Below(0, 2) == 0 && worth(ofFair) > 0 && gather(ofFair)) return true;
    return std::any_of(first, heaps.end(), gather) || std::any_of(heaps.begin(), first, gather);
}
