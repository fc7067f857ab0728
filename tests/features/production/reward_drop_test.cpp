/*
 * Checks where rewards go when they leave their source: onto free cells, back to the caller as a
 * remainder, or into a reward object when creation fails. TryToDropRewards edits the list it is
 * given, so tests read both its result and what is left in the list. CreateRewards works with
 * cells reserved beforehand. The last test follows the camera, which moves to the landing place
 * under certain conditions.
 */
#include "board/entities/create_entities_command.h"
#include "engine/input/input.h"
#include "engine/scene/object.h"
#include "features/production/producing_helper.h"
#include "map/camera/camera_root.h"
#include "simulation/rewards/reward_object.h"
#include "support/production_fixture.h"

namespace game {
namespace {

class RewardDrop : public ProductionTest {
protected:
    // Drops without a source entity, from the position of a cell. The list is passed by reference
    // because what was dropped is taken out of it.
    DropResult TryToDrop(RewardEntries& rewards) {
        return Get<ProducingHelper>()
            .TryToDropRewards(rewards, nullptr, CreateEntitiesBehaviour::EjectFromSource, "test", "",
                              Get<IEntityMap>().GetWorldPositionByCellIndex(kHere)->XY())
            .Result()
            .Result;
    }
};

TEST_F(RewardDrop, WhatIsTooLargeIsPassedOverAndLaterItemsStillDrop) {
    // Three cells stay free. The berries take two, the boulder doesn't fit into the last one and
    // is passed over, and one of the two flowers takes it.
    FillBoard(3);
    RewardEntries rewards{{"berry_1", 2}, {"boulder", 1}, {"flower_1", 2}};
    EXPECT_EQ(TryToDrop(rewards), DropResult::DroppedSome);
    EXPECT_EQ(Listed(rewards), "boulder 1, flower_1 1");
    EXPECT_EQ(Count("berry_1"), 2);
    EXPECT_EQ(Count("flower_1"), 1);
}

TEST_F(RewardDrop, AnEmptyListHasNoPlaceAndUnknownIdsHoldNothingUp) {
    RewardEntries rewards;
    // Nothing to drop gives the same answer as a full board, so a caller can't tell the two apart
    // by the result.
    EXPECT_EQ(TryToDrop(rewards), DropResult::NoPlace);

    rewards = {{"_3", 1}, {"berry_1", 2}};
    EXPECT_EQ(TryToDrop(rewards), DropResult::CanDropAll);
    EXPECT_EQ(Listed(rewards), "berry_1 2");
    // When everything fits, the call just says so and creates nothing. The berries stay in the
    // list for the caller to create; the unknown id has been struck out.
    EXPECT_EQ(Count("berry_1"), 0);

    rewards = {{"_3", 1}};
    EXPECT_EQ(TryToDrop(rewards), DropResult::CanDropAll);
    EXPECT_TRUE(TakeError("_3"));
}

TEST_F(RewardDrop, WhatAFailedCreationLeftOutWaitsInARewardObject) {
    // Occupies the cell reserved for the second berry, so creation fails halfway.
    Put("pebble", kThere);
    CreateEntitiesCommand create{.Rewards = {{"berry_1", 2}, {"flower_1", 1}},
                                 .ReservePlacements = {{"berry_1", kHere}, {"berry_1", kThere}, {"flower_1", {5, 5}}},
                                 .Position = kHere,
                                 .RewardSourceData = {.Action = "test"}};
    EXPECT_TRUE(Get<ProducingHelper>().CreateRewards(create).Failure());
    Game.Frames(1);
    EXPECT_TRUE(TakeError("cant add berry_1"));
    Game.Errors.clear();

    RestartAfter(0);
    EXPECT_EQ(Count("berry_1"), 1);
    ASSERT_EQ(State().RewardObjects.size(), 1u);
    // The flower is left over too, although its own cell was free: what follows the failed item
    // isn't tried. The restart shows that the remainder was saved.
    EXPECT_EQ(Listed(State().RewardObjects[0]->Rewards), "berry_1 1, flower_1 1");
}

TEST_F(RewardDrop, TheViewGoesWithWhatLandsOutOfSightOnceTheFingerRests) {
    const engine::Vector2 place = Get<IEntityMap>().GetWorldPositionByCellIndex(kThere)->XY();
    engine::Object& view = Get<CameraRoot>().Owner();
    struct Case {
        float Distance;
        bool IsDown, HasLike, Stays;
    };
    // Near the landing place the view stays. At 20 it stays while a finger is down and moves once
    // none is. At 15 it stays when a berry already lies beside the landing cell.
    for (auto [distance, isDown, hasLike, stays] :
         {Case{2, false, false, true}, {20, true, false, true}, {20, false, false, false}, {15, false, true, true}}) {
        // Clears away the berry of the case before, which would block the reserved cell.
        RemoveEntity(Game, kThere);
        if (hasLike) Put("berry_1", kThere + engine::Vector2Int{0, 1});
        Game.Wait(1);
        // The finger has to be down before the rewards are created, and it is lifted after the
        // check so that the next case starts without it.
        if (isDown) engine::Input::Current().Feed.FingerDown(0, {20, 20});
        const engine::Vector2 before = place + engine::Vector2{0, distance};
        view.SetPosition(before);
        Game.Frames(2);
        CreateEntitiesCommand create{.Rewards = {{"berry_1", 1}},
                                     .ReservePlacements = {{"berry_1", kThere}},
                                     .WorldPosition = before,
                                     .RewardSourceData = {.Action = "test"}};
        Get<ProducingHelper>().CreateRewards(create).Forget();
        Game.Wait(1);
        EXPECT_LT(engine::Vector2::Distance(view.Position().XY(), stays ? before : place), 0.1f) << distance << isDown;
        if (isDown) engine::Input::Current().Feed.FingerUp(0, {20, 20});
    }
}

}  // namespace
}  // namespace game
