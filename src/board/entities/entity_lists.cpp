/*
 * Searches, counts, sorts and prints entities for the commands. The searches go through the
 * board's list from front to back on each call, so their cost grows with the board, and the first
 * match wins.
 */
#include "board/entities/entity_lists.h"

#include <algorithm>
#include <ranges>

#include "engine/strings/strings.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

bool IsOnBoard(const GameState& state, const EntityPtr& entity) {
    // Compares pointers, so another entity with the same id doesn't count.
    return std::ranges::find(state.Entities, entity) != state.Entities.end();
}

EntityPtr StandingAt(const GameState& state, Vector2Int origin) {
    auto found = std::ranges::find_if(state.Entities, [origin](const EntityPtr& entity) {
        return entity->Position() == origin && entity->Availability() != ObjectAvailability::Obstructed;
    });
    return found == state.Entities.end() ? nullptr : *found;
}

EntityPtr FirstWithId(const GameState& state, std::string_view id) {
    auto found = std::ranges::find(state.Entities, id, &GameEntity::Id);
    return found == state.Entities.end() ? nullptr : *found;
}

EntityPtr FirstOfType(const GameState& state, EntityType type) {
    auto found = std::ranges::find(state.Entities, type, &GameEntity::Type);
    return found == state.Entities.end() ? nullptr : *found;
}

EntityPtr FirstWhere(const GameState& state, EntityFilter fits) {
    // The filter gets a reference, so the list must not hold null.
    auto found = std::ranges::find_if(state.Entities, [fits](const EntityPtr& entity) { return fits(*entity); });
    return found == state.Entities.end() ? nullptr : *found;
}

int CountOnBoard(const GameState& state, std::string_view id) {
    return static_cast<int>(std::ranges::count(state.Entities, id, &GameEntity::Id));
}

// Works on its own copy, so the caller's list keeps its order.
Entities SortedByDistance(Entities entities, Vector2Int cell) {
    std::ranges::stable_sort(entities, {}, [cell](const EntityPtr& entity) {
        Vector2Int way = entity->Position() - cell;
        // The squared distance gives the same order without a root: a way of (3, -4) counts as 25,
        // and one of (5, 1) as 26.
        return way.X * way.X + way.Y * way.Y;
    });
    return entities;
}

std::string ListEntities(const Entities& entities, std::string_view separator) {
    return Join(entities | std::views::transform(&GameEntity::ToText), separator);
}

}  // namespace game
