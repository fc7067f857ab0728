/*
 * Puts rewards on the board and makes sure that none are lost on the way. TryToDropRewards looks
 * for cells and either leaves a full drop to its caller or creates the part that fits at once.
 * CreateRewards carries out both kinds, and when it fails, KeepUncreated works out what is missing
 * and stores it in a reward object. LeaveProduct uses the same steps for a source that is gone,
 * where no second tap is possible. Entity indexes tell new entities from old ones throughout.
 */
#include <algorithm>

#include "economy/reward_objects/gifts.h"
#include "economy/reward_objects/i_reward_object_service.h"
#include "engine/collections/ordered_map.h"
#include "features/production/producing_helper.h"
#include "framework/commands/i_commands_processor.h"
#include "map/i_entity_map.h"
#include "map/positioning_utility.h"
#include "map/search/i_entity_search_service.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/entities/entity_dirty_collection.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/requests/view_update_methods.h"
#include "simulation/rewards/reward_view_type.h"
#include "ui/hud/toasts/i_toasts.h"

namespace game {

using namespace engine;

namespace {

// Moves the units that have a cell out of the list. The reservations are in the same order.
RewardEntries TakeReserved(RewardEntries& rewards, const std::deque<ReservePositioning>& reservations) {
    // With 3 of A and 2 of B in the list and cells for A, A, A, B, this returns 3 of A and 1 of B,
    // and leaves 1 of B in the list.
    RewardEntries taken;
    auto next = reservations.begin();
    for (RewardEntry& entry : rewards) {
        int count = 0;
        // Stops at the first cell meant for another id, so an entry without cells counts 0 and
        // next stays put for the entry after it. This works because both lists have the same
        // order.
        for (; count < entry.Amount && next != reservations.end() && next->EntityID == entry.ResourceID; ++next)
            ++count;
        if (count > 0) taken.emplace_back(entry.ResourceID, count);
        entry.Amount -= count;
    }
    // Done after the loop, since erasing inside it would invalidate its iterators.
    std::erase_if(rewards, [](const RewardEntry& entry) { return entry.Amount <= 0; });
    return taken;
}

}  // namespace

void ProducingHelper::TellOfFullBoard() {
    if (!_state.IsInRemovingMode) _search->SearchRoom();  // with the broom in hand the player is making room already
    _toasts->ShowNotEnoughSpaceBubble();
}

Task<DropRequest> ProducingHelper::TryToDropRewards(RewardEntries& rewards, EntityPtr entity,
                                                    CreateEntitiesBehaviour createMethod, std::string analyticsAction,
                                                    std::string analyticsSource, std::optional<Vector2> pos) {
    // Without a position this is the entity's cell. The search for room starts from it.
    Vector2Int cell = DefaultCellOf(entity, pos);
    RewardPlacement placement = TryPlaceReward(rewards, _configs, _map, cell, createMethod);
    // A list of unknown ids only counts as dropped, or its source could never be collected.
    if (rewards.empty() || (placement.Reservations.empty() && !placement.IsComplete)) {
        TellOfFullBoard();
        // The default result is NoPlace. The caller's list hasn't been touched, so the same
        // rewards can be tried again later.
        co_return DropRequest{};
    }
    // Entries without a config would otherwise stay in the caller's list after a partial drop.
    std::erase_if(rewards,
                  [this](const RewardEntry& entry) { return !_configs.Get<GameEntityConfig>(entry.ResourceID); });
    if (placement.IsComplete)
        co_return DropRequest{.Result = DropResult::CanDropAll, .Reservation = std::move(placement.Reservations)};

    // The entity's list is about to shrink while the entity itself stays, so its new state has to
    // be marked for an update. There may be no entity at all.
    if (entity) _state.DirtyStates.Add(entity, EntityDirtyState::Update);
    DropRequest drop{.Result = DropResult::DroppedSome,
                     .PartialRewards = TakeReserved(rewards, placement.Reservations)};
    // The source stays after a partial drop, so the variant with a custom last item gives way to
    // the plain one.
    bool hasCustomLast = createMethod == CreateEntitiesBehaviour::EjectFromSourceWithCustomLast;
    CreateEntitiesCommand create{
        .Rewards = drop.PartialRewards,
        .ReservePlacements = std::move(placement.Reservations),
        .Position = cell,
        .RewardSourceData = {.Action = analyticsAction, .Source = analyticsSource},
        .AnimationBehaviour = hasCustomLast ? CreateEntitiesBehaviour::EjectFromSource : createMethod,
    };
    // These units have already left the caller's list. If creating them fails, CreateRewards keeps
    // the missing ones in a reward object.
    co_await CreateRewards(std::move(create));
    co_return drop;
}

Vector2Int ProducingHelper::DefaultCellOf(const EntityPtr& entity, std::optional<Vector2> pos) const {
    if (!pos) return entity ? entity->Position() : Vector2Int{};
    // A position for which the map has no cell falls back to the zero cell, as does a missing
    // entity above.
    return _map.GetCellIndexByWorldPosition({pos->X, pos->Y, 0}, false).value_or(Vector2Int{});
}

Task<> ProducingHelper::CreateRewards(CreateEntitiesCommand command) {
    // The command is moved away below, so whatever is needed after it is copied first.
    RewardEntries rewards = command.Rewards;
    std::string action = command.RewardSourceData.Action;
    // Entities created from here on have this index or a higher one, which is how both the failure
    // path and the camera find them.
    int firstEntityIndex = _state.EntityIndex;
    const bool isFollowed = command.IsFollowed;
    try {
        co_await _commands.Execute(std::move(command));
    } catch (...) {
        // C++ allows no co_await inside a handler, so this step has to be synchronous. The
        // exception then goes on to the caller.
        KeepUncreated(std::move(rewards), firstEntityIndex, action);
        throw;
    }
    // The first item lies nearest to the source.
    auto first = std::ranges::find(_state.Entities, firstEntityIndex, &GameEntity::Index);
    if (isFollowed && first != _state.Entities.end() && !LiesBesideItsLike(**first))
        _state.ViewsToUpdate.push_back({*first, MoveCameraUpdateMethod{}});
}

Task<> ProducingHelper::LeaveProduct(EntityPtr gone) {
    constexpr char kAction[] = "lifetime_end";
    const RewardEntries& product = gone->Get<IHasRewards>().Rewards;
    if (product.empty()) co_return;
    RewardPlacement placement =
        TryPlaceReward(product, _configs, _map, gone->Position(), CreateEntitiesBehaviour::EjectFromSource);
    // Unlike a tap, this places nothing when just a part fits: the whole product goes into a
    // reward object. No entity has reached the current index yet, so nothing is subtracted.
    if (!placement.IsComplete) co_return KeepUncreated(product, _state.EntityIndex, kAction);
    CreateEntitiesCommand create{.Rewards = product,
                                 .ReservePlacements = std::move(placement.Reservations),
                                 .Position = gone->Position(),
                                 .RewardSourceData = {.Action = kAction},
                                 .AnimationBehaviour = CreateEntitiesBehaviour::EjectFromSource};
    co_await CreateRewards(std::move(create));
}

// The camera doesn't follow an item that lands beside others of its kind: the player will look there anyway.
bool ProducingHelper::LiesBesideItsLike(const GameEntity& dropped) const {
    constexpr int kCells = 2;
    return std::ranges::any_of(_state.Entities, [&dropped](const EntityPtr& other) {
        const Vector2Int way = other->Position() - dropped.Position();
        // The lower index leaves out the item itself and those created after it in the same drop.
        // An offset of 2 and -1 cells counts as beside, one of 3 and 0 doesn't.
        return other->Index < dropped.Index && other->Id() == dropped.Id() && std::abs(way.X) <= kCells &&
               std::abs(way.Y) <= kCells;
    });
}

void ProducingHelper::KeepUncreated(RewardEntries rewards, int firstEntityIndex, std::string_view analyticsAction) {
    for (const EntityPtr& entity : _state.Entities) {
        // Entities from before the attempt don't count as delivered.
        if (entity->Index < firstEntityIndex) continue;
        // If 3 of an id were owed and 2 new entities have it, 1 is left. Entries already at 0 are
        // passed over, so a second entry of the same id is counted down next.
        auto entry = std::ranges::find_if(
            rewards, [&](const RewardEntry& owed) { return owed.Amount > 0 && owed.ResourceID == entity->Id(); });
        if (entry != rewards.end()) --entry->Amount;
    }
    std::erase_if(rewards, [](const RewardEntry& entry) { return entry.Amount <= 0; });
    // Set before the early return, so the state is marked even when nothing is missing.
    _state.IsDirty = true;
    if (rewards.empty()) return;

    auto object = _rewardObjects->Create(std::move(rewards), analyticsAction, RewardViewType::UFO);
    _state.RewardObjects.push_back(object);
    ShowGift(_state, object);
}

}  // namespace game
