/*
 * Adds experience so that the game hands out gifts, and checks where these drift. They have to
 * come to rest away from each other and from the entities on the board, keep their places over a
 * restart, and stop when one is brought to the front.
 */
#include "economy/experience/player_experience_service.h"
#include "economy/reward_objects/reward_object_system_settings.h"
#include "map/i_entity_map.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/views/rewards/reward_object_view_base.h"
#include "support/game_fixture.h"

namespace game {
namespace {

using namespace engine;

class NewGifts : public GameTest {
protected:
    // Reads the gifts of the game state and not their views, so a drift shows up here only when it
    // has reached the data.
    std::vector<Vector2> Places() {
        std::vector<Vector2> places;
        for (const auto& gift : Get<GameState>().RewardObjects) places.push_back(gift->Position());
        return places;
    }
};

TEST_F(NewGifts, FloatClearOfEachOtherAndOfTheItemsAndAreSavedThere) {
    Get<PlayerExperienceService>().AddExperience(120);
    Game.Wait(2);
    const std::vector<Vector2> places = Places();
    ASSERT_EQ(places.size(), 3u);
    const float range = Get<RewardObjectSystemSettings>().DetectionRange;
    for (size_t i = 0; i < places.size(); ++i) {
        // j stays below i, so the three gifts give three pairs, each measured once.
        for (size_t j = 0; j < i; ++j) EXPECT_GT(Vector2::Distance(places[i], places[j]), 1.8f * range);
        for (const EntityPtr& item : Get<GameState>().Entities) {
            Vector2 foot = Get<IEntityMap>().GetWorldPositionByCellIndex(item->Position())->XY();
            EXPECT_GT(Vector2::Distance(places[i], foot), range) << item->ToText();
        }
    }

    Game.Restart();
    Game.Wait(2);
    EXPECT_EQ(Places(), places);
}

TEST_F(NewGifts, StopFloatingUnderAFinger) {
    Get<PlayerExperienceService>().AddExperience(15);
    // Three frames are enough to have a view but leave the gift little time to drift. After a
    // longer wait it could already be at rest, and standing still would prove nothing.
    Game.Frames(3);
    Get<GameState>().SpawnedRewards.at(0)->SetFront(true);
    const std::vector<Vector2> places = Places();
    Game.Wait(1);
    EXPECT_EQ(Places(), places);
}

}  // namespace
}  // namespace game
