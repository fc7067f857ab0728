/*
 * Collects items from the board. The type of the tapped entity decides between a sweep of that
 * whole type, a single item and a healing item. The first two wait for icons to fly to the HUD and
 * then meet in CollectAfterFlight, which checks what is still on the board, runs the command and
 * tells analytics. A healing item goes straight to the command.
 */
#include "controllers/entity/collect_actions.h"

#include <stdexcept>

#include "board/entities/entity_lists.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/commands/i_commands_processor.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "map/levels/map_level_service.h"
#include "save/config/entities/item_configs.h"
#include "save/config/entity_type.h"
#include "save/config/map_level_type.h"
#include "save/constants.h"
#include "services/analytics/analytics_service.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/i_added_resources_ui_manager.h"
#include "ui/hud/i_ui_animations_manager.h"

namespace game {

using namespace engine;

namespace {

// Seconds until a view goes.
constexpr float kSweepDelay = 0.1f;
constexpr float kSingleDelay = 0.2f;

// A flight is only a picture: the player must be paid even if it fails.
Task<> Despite(Task<> flight) {
    // A std::exception that comes out of the await is logged and goes no further, so the caller
    // carries on with the collecting.
    try {
        co_await flight;
    } catch (const std::exception&) {
        LogException(std::current_exception());
    }
}

}  // namespace

Task<> CollectActions::CollectEntities(int x, int y, bool force) {
    EntityPtr entity = _map.GetEntityOnCell({x, y});
    if (!entity) return DoneTask();
    switch (entity->Type) {
        case EntityType::AutoCollectable:
        case EntityType::Goods:
        case EntityType::Tool:
        case EntityType::AuxiliaryTool: return Sweep(entity, {x, y});
        case EntityType::TwistedHealingItem: return CollectHealingItem(entity, {x, y});
        case EntityType::Collectable:
            // A Collectable with a MergedID can still be merged, so a tap without force leaves it
            // alone. With an empty MergedID it is collected either way.
            return force || entity->Config->MergedID.empty() ? CollectOne(entity, {x, y}) : DoneTask();
        default: return DoneTask();
    }
}

Task<> CollectActions::Sweep(EntityPtr tapped, Vector2Int cell) {
    // Of the four types that reach this method, AuxiliaryTool is the one that clears
    // IsAutoCollectable.
    CollectEntitiesCommand collect{
        .Position = cell, .Delay = kSweepDelay, .IsAutoCollectable = tapped->Type != EntityType::AuxiliaryTool};
    for (const EntityPtr& entity : _state.Entities) {
        // The type is compared, not the id, so a tap on one of the Goods sweeps different kinds of
        // Goods together.
        if (entity->Type != tapped->Type) continue;
        const LevelCell& place = _map.GetCell(entity->Position());
        // Items in locked areas or under another object stay where they are. The tapped item has
        // to pass the same test.
        if (place.Area.IsUnlocked() && !place.IsBlockedByOtherObjects()) collect.Entities.push_back(entity);
    }
    // Sorted in the order in which they will leave the board.
    co_await Despite(SendSweepToUI(*tapped, SortedByDistance(collect.Entities, cell)));
    co_await CollectAfterFlight(std::move(collect));
}

Task<> CollectActions::SendSweepToUI(const GameEntity& tapped, const Entities& swept) {
    // Tools of both types fly to the same place on every level. The level matters only for Goods
    // and AutoCollectable.
    if (tapped.Type == EntityType::Tool) return _flights->SendToolsUI(swept);
    if (tapped.Type == EntityType::AuxiliaryTool) return _flights->SendAuxiliaryToolUI(swept);
    switch (MapLevelType level = _levels.GetLevelType()) {
        case MapLevelType::Main: return _flights->SendOrdersUI(swept);
        case MapLevelType::Zoo:
            // The tapped item decides for the whole sweep: if it is zoo food, all swept items take
            // the zoo food flight.
            return tapped.Id() == Constants::kZooFoodID ? _flights->SendZooFoodUI(swept)
                                                        : _flights->SendOrdersUI(swept);
        case MapLevelType::LiveOpsIsland: return _flights->SendLiveOpsIslandsResourceUI(swept);
        default:
            throw std::out_of_range(
                Format("A map level of type {0} has no place for {1} to fly to.", level, tapped.Id()));
    }
}

Task<> CollectActions::CollectOne(EntityPtr entity, Vector2Int cell) {
    // Shown at once, while the item is still on the board, and not after the flight.
    ShowGain(entity);
    co_await Despite(_flights->SendCurrencyToUI(entity, entity->ConfigAs<CollectableConfig>().ResourceID));
    CollectEntitiesCommand collect{.Entities = Entities(1, entity), .Position = cell, .Delay = kSingleDelay};
    co_await CollectAfterFlight(std::move(collect));
}

// For these, nothing flies and nothing is sent to analytics.
Task<> CollectActions::CollectHealingItem(EntityPtr entity, Vector2Int cell) {
    ShowGain(entity);
    // Nothing is awaited between finding the entity and this call, so the list isn't filtered
    // again as it is in CollectAfterFlight.
    return _commands.Execute(CollectEntitiesCommand{.Entities = {entity}, .Position = cell, .Delay = kSingleDelay});
}

Task<> CollectActions::CollectAfterFlight(CollectEntitiesCommand command) {
    // During the flight, a second tap or a merge may have used some of them.
    std::erase_if(command.Entities, [this](const EntityPtr& entity) { return !IsOnBoard(_state, entity); });
    // If 5 items were swept and 2 have gone since, 3 are collected. If all have gone, there is no
    // command and no report.
    if (command.Entities.empty()) co_return;
    // Copied before the command is moved away, because analytics needs the list afterwards.
    Entities collected = command.Entities;
    // Goes by what is left after the filter, so a sweep that ends up with one item plays the
    // animation too. An entity may have no view.
    if (collected.size() == 1 && collected[0]->View) collected[0]->View->Effects->PlayAnimation("Collect");
    co_await _commands.Execute(std::move(command));
    // Reached only if the command didn't throw, so a failed collect isn't reported.
    _analytics.EntitiesRemovedHandler(collected, "collectable_entity");
}

void CollectActions::ShowGain(const EntityPtr& entity) {
    // The entity's config has to be a CollectableConfig, as the gain is read from it.
    const auto& config = entity->ConfigAs<CollectableConfig>();
    _addedResources->ShowAddedResourceBubbleDefault(config.ResourceID, config.Count, entity);
}

}  // namespace game
