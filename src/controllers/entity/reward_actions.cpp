/*
 * Pays out the rewards of collections, of reward objects and of floating gifts. The first two
 * follow one pattern: ask for a drop, stop if it is already finished, else remove the source and
 * create the rewards with the reservation from the drop. The source goes first and its rewards
 * come second. After an early stop the source remains and its view is refreshed, so the player can
 * try again. A floating gift takes no such steps and is left to a single command.
 */
#include "controllers/entity/reward_actions.h"

#include <algorithm>

#include "board/entities/create_entities_behaviour.h"
#include "board/entities/create_entities_command.h"
#include "economy/commands/calculate_rewards_commands.h"
#include "economy/commands/open_collection_command.h"
#include "economy/reward_objects/gifts.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "features/floating/create_resource_from_floating_gift_command.h"
#include "features/floating/floating_gifts_settings.h"
#include "features/production/drop_request.h"
#include "features/production/producing_helper.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/rewards/reward_entry.h"
#include "map/i_entity_map.h"
#include "map/i_map_limiter.h"
#include "save/config/entity_type.h"
#include "save/sections/map_level_data_provider.h"
#include "services/analytics/data/analytics_data_provider.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/collection_types.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/requests/view_update_methods.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/views/rewards/reward_object_view_base.h"
#include "simulation/views/visual_of.h"

namespace game {

using namespace engine;

namespace {

// The same action name goes with the drop, the rewards set aside and the rewards created, so all
// rewards of one opening are reported alike.
constexpr char kOpenCollectionAction[] = "open_collection";

// The chest shakes before its lid flies off.
constexpr float kLidTime = 0.25f;

// These types already hold their rewards, so OpenCollection must not run the draw for them.
bool HasFixedRewards(EntityType type) {
    return type == EntityType::FixedCollection || type == EntityType::SelectionCollection;
}

// On a full board, some of the rewards may have been taken before.
void ForgetSourcesOfTakenRewards(RewardSourceData& source, const RewardEntries& left) {
    // Cuts each amount down to what is left. With sources of 5 wood and 2 coins and only 3 wood
    // left, wood becomes 3, and coins become 0 and are erased below.
    for (RewardEntrySourceData& other : source.OverridenSources) {
        auto reward = std::ranges::find(left, other.RewardID, &RewardEntry::ResourceID);
        other.Amount = reward == left.end() ? 0 : std::min(other.Amount, reward->Amount);
    }
    std::erase_if(source.OverridenSources, [](const RewardEntrySourceData& other) { return other.Amount == 0; });
}

}  // namespace

Task<> RewardActions::OpenCollection(int x, int y) {
    EntityPtr entity = _map.GetEntityOnCell({x, y});
    if (!entity || !IsCollection(entity->Type)) co_return;
    if (!HasFixedRewards(entity->Type)) {
        CalculateEntityRewardsCommand draw{entity};
        co_await _commands.ExecuteWithoutSave(std::move(draw));
    }

    // The last reward appears on the collection's cell, unless the tutorial has chosen a cell for each reward.
    bool hasCustomLast = !_limiter.ArePositionsOverriden();
    // The flag also decides about setting rewards aside and moving the camera. With positions
    // chosen by the tutorial, neither happens.
    auto behaviour = hasCustomLast ? CreateEntitiesBehaviour::EjectFromSourceWithCustomLast
                                   : CreateEntitiesBehaviour::EjectFromSource;
    // A reference, so that setting rewards aside changes the list of the collection itself. It is
    // taken after the draw, which has to come first for collections without fixed rewards.
    RewardEntries& rewards = entity->Get<IHasRewards>().Rewards;
    // In a full zoo only opening parcels can make room, so they can be opened there, too.
    const bool setsAside =
        hasCustomLast && entity->Type == EntityType::AnimalsCollection && _map.GetEmptyCellCount() == 0;
    // One single reward is kept, because with no empty cell there is just the collection's own
    // cell to put it on.
    if (setsAside) co_await SetAsideAllButOne(rewards, entity->Id());
    DropRequest drop =
        co_await _drops.TryToDropRewards(rewards, entity, behaviour, kOpenCollectionAction, entity->Id());
    // The collection stays on the board, and its visual is brought up to date with what it holds
    // now.
    if (drop.DropFinished()) {
        RefreshVisual(*entity);
        co_return;
    }

    // Position and source are read from the entity here, before the command below opens it.
    CreateEntitiesCommand create{.Rewards = rewards,
                                 .ReservePlacements = std::move(drop.Reservation),
                                 .Position = entity->Position(),
                                 .RewardSourceData = {.Action = kOpenCollectionAction, .Source = entity->Id()},
                                 .AnimationBehaviour = behaviour,
                                 .Delay = kLidTime,
                                 .IsFollowed = false};
    // The view and the creation of the rewards get the same time, so the rewards wait until the
    // lid is off.
    _state.ViewsToUpdate.push_back({entity, OpenUpdateMethod{kLidTime}});
    OpenCollectionCommand open{entity};
    co_await _commands.ExecuteWithoutSave(std::move(open));
    co_await _drops.CreateRewards(std::move(create));
    // The camera follows the last reward. Rewards that were set aside are in sight, and stay there.
    if (hasCustomLast && !setsAside && !_state.Entities.empty())
        _state.ViewsToUpdate.push_back({_state.Entities.back(), MoveCameraUpdateMethod{}});
}

// Not a coroutine: the list is already cut down when this returns, and only the granting is left
// to the task.
Task<> RewardActions::SetAsideAllButOne(RewardEntries& rewards, const std::string& source) {
    if (rewards.empty()) return DoneTask();
    // One unit of the last reward stays and the rest moves to others. From 3 wood and 2 coins, 1
    // coin stays, and 3 wood and 1 coin are set aside. With 1 coin at the end, its entry falls to
    // 0 and is removed. A lone single reward leaves nothing to grant.
    RewardEntries others = std::exchange(rewards, {{rewards.back().ResourceID, 1}});
    if (--others.back().Amount == 0) others.pop_back();
    if (others.empty()) return DoneTask();
    AddRewardsCommand grant(std::move(others), {true, source, kOpenCollectionAction, source});
    return GrantAndShow(_commands, _state, std::move(grant), GrantSave::Later);
}

Task<> RewardActions::SpawnWorldRewards(int rewardIndex) {
    Ref<RewardObjectViewBase> view = _state.SpawnedRewards.at(rewardIndex);
    // This pointer keeps the object alive after it is erased from the game state, as its rewards
    // are still read below.
    std::shared_ptr<RewardObject> object = view->Object;
    // An object that has been emptied keeps its view until the end of the frame.
    if (std::ranges::count(_state.RewardObjects, object) == 0) co_return;

    RewardSourceData source = SourceOf(*object);
    Vector2 position = object->Position();
    // There is no source entity here, so the drop gets the object's position in the world instead.
    DropRequest drop = co_await _drops.TryToDropRewards(
        object->Rewards, nullptr, CreateEntitiesBehaviour::FlyToPosition, source.Action, "", position);
    // The object stays, and its view is set up again from the rewards it still holds.
    if (drop.DropFinished()) {
        co_await view->Init(object);
        co_return;
    }

    // Before the rewards are created, because a delivery looks for its courier in the request.
    std::erase(_state.RewardObjects, object);
    _state.RewardsToRemove.push_back({view});
    // The stored source goes together with the object. It was read above, because after this line
    // it can't be found any more.
    _analyticsData.Data->RewardSourcesOf(_mapLevel.Data->LevelId).Remove(object->Index);
    ForgetSourcesOfTakenRewards(source, object->Rewards);
    CreateEntitiesCommand create{.Rewards = object->Rewards,
                                 .ReservePlacements = std::move(drop.Reservation),
                                 .WorldPosition = position,
                                 .RewardSourceData = std::move(source),
                                 .AnimationBehaviour = view->CreateBehaviour()};
    co_await _drops.CreateRewards(std::move(create));
}

RewardSourceData RewardActions::SourceOf(const RewardObject& object) const {
    // A missing record is logged but doesn't stop the payout: the rewards are then created with an
    // unknown action.
    if (auto* source = _analyticsData.Data->FindRewardSource(_mapLevel.Data->LevelId, object.Index)) return *source;
    std::vector<std::string> rewards;
    for (const RewardEntry& reward : object.Rewards) rewards.push_back(reward.ToText());
    LogError(Format("Can't find source for reward object with index {0} and rewards: {1}", object.Index,
                    Join(rewards, ", ")));
    return {.Action = "unknown"};
}

Task<> RewardActions::CreateResourceFromFloatingGift(std::string resourceId, int x, int y, float delay) {
    // The caller chooses the delay, while the time for the resource to appear comes from the
    // settings.
    return _commands.Execute(
        CreateResourceFromFloatingGiftCommand{std::move(resourceId), {x, y}, delay, _gifts.ResourceAppearTime});
}

}  // namespace game
