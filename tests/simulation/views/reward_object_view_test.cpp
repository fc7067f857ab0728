/*
 * Checks the bubble of a gift: its icons and their places, the count, its order in a window, its
 * removal and the hand that points at it. The gifts are not earned but pushed into the list of
 * rewards to spawn, from which the next frame makes a view. Removal goes through a list as well,
 * so frames have to run before its result can be seen.
 */
#include "simulation/views/rewards/reward_object_view.h"

#include "economy/reward_objects/reward_object_system_settings.h"
#include "engine/ui/canvas.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/views/rewards/reward_container_view.h"
#include "simulation/views/rewards/reward_icon_view.h"
#include "tutorial/i_tutorial_helper.h"
#include "ui/rewards/reward_object_ui.h"
#include "view_fixture.h"

using namespace engine;
using namespace game;

namespace {

class RewardObjectViewTest : public ViewTest {
protected:
    using Icons = std::vector<std::pair<std::string, int>>;

    // The view is set on the gift while the frame runs, so it can be read only afterwards.
    Ref<RewardObjectViewBase> ShowGift(RewardEntries rewards) {
        auto gift = std::make_shared<RewardObject>();
        gift->Rewards = std::move(rewards);
        State().RewardsToSpawn.push_back({.Object = gift});
        Game.Frames(1);
        return gift->View;
    }
    // The icons in the order of the children: the picture, and its index among the positions of the settings (-1: the
    // position for a single one).
    Icons IconsOf(RewardEntries rewards) {
        const auto& places = Get<RewardObjectSystemSettings>().DefaultSettings[0].RewardPositions;
        Icons icons;
        for (const auto* icon : ShowGift(std::move(rewards))->Owner().AllBelow<RewardIconView>()) {
            // Compares the positions exactly, so an icon counts only if it sits right on a place
            // of the settings. Anything else, such as the spot for a single icon, becomes -1.
            auto place = std::find(places.begin(), places.end(), icon->Owner().LocalPosition().XY());
            icons.emplace_back(icon->Icon->Sprite.Name(), place == places.end() ? -1 : place - places.begin());
        }
        return icons;
    }
};

}  // namespace

TEST_F(RewardObjectViewTest, IconsTakeThePlacesInOrder) {
    const std::string a = "items/berry_1", b = "items/wand_1";
    EXPECT_EQ(IconsOf({{"berry_1", 1}}), (Icons{{a, -1}}));
    EXPECT_EQ(IconsOf({{"berry_1", 2}}), (Icons{{a, 0}, {a, 1}}));
    // The two berries take places 0 and 1, one icon each. The three wands share a single icon at
    // place 2, and it comes first among the children.
    EXPECT_EQ(IconsOf({{"berry_1", 2}, {"wand_1", 3}}), (Icons{{b, 2}, {a, 0}, {a, 1}}));
    // The joker has no picture; the other has no config.
    EXPECT_EQ(IconsOf({{"joker", 1}, {"berry_1", 1}}), (Icons{{a, 1}}));
    // An entry without a picture still uses up a place, so the berry above sits at 1. An entry
    // without a config uses none, and here the berry moves up to 0.
    EXPECT_EQ(IconsOf({{"_3", 1}, {"berry_1", 1}}), (Icons{{a, 0}}));
    EXPECT_TRUE(Game.HasLogged("Can't find reward with id _3"));
}

TEST_F(RewardObjectViewTest, IconTakesTheScaleOfTheLargestThresholdBelowItsSize) {
    auto& icon = *ShowGift({{"berry_1", 1}})->Owner().GetBelow<RewardIconView>();
    // The keys are sizes of the sprite. A size of 250 would lie above 0 and 200 but below 300, so
    // it would take the 0.6 that belongs to 200.
    icon.ScaleDictionary = {{0, 0.8f}, {200, 0.6f}, {300, 0.4f}};
    for (const auto& [sprite, scale] :
         {std::pair("items/berry_1", icon.DefaultScale), {"items/berry_3", 0.6f}, {"items/flower_7", 0.4f}}) {
        icon.SetSprite(SpriteRef(sprite));
        EXPECT_EQ(icon.ViewTransform->LocalScale().X, scale) << sprite;
    }
}

TEST_F(RewardObjectViewTest, CountsAllUnitsAndLeavesAfterItsAnimation) {
    Ref<RewardObjectViewBase> view = ShowGift({{"berry_1", 2}, {"wand_1", 15}});
    Game.Wait(0.5f);
    // The bubble shows units and not entries: 2 berries and 15 wands read 17.
    EXPECT_TRUE(Player.Reads("17"));

    State().RewardsToRemove.push_back({view});
    Game.Frames(2);
    // The view leaves the list at once, but its object lives on until the animation is over. The
    // reference turns false when the object is destroyed.
    EXPECT_TRUE(State().SpawnedRewards.empty());
    EXPECT_TRUE(view);
    Game.Wait(1);
    EXPECT_FALSE(view);
}

TEST_F(RewardObjectViewTest, InAWindowItTakesNoTaps) {
    Ref<RewardObjectViewBase> view = ShowGift({{"berry_1", 1}});
    // 0 stands for no order of its own, so the view falls back to SortingOrderIndexUI. The 5 below
    // is taken as it is.
    view->SetForUI(0);
    EXPECT_EQ(view->SortingGroup->Order, view->SortingOrderIndexUI);
    view->SetForUI(5);
    EXPECT_EQ(view->SortingGroup->Order, 5);
    EXPECT_FALSE(view->HandlerCanvas->IsWorking());
    EXPECT_EQ(view->Owner().GetBelow<RewardIconView>()->Icon->Owner().DrawLayer, Layer::UI);
}

TEST_F(RewardObjectViewTest, AHandPointsIntoTheBubble) {
    Object& gift = ShowGift({{"berry_1", 1}})->Owner();
    const auto hand = Get<ITutorialHelper>().ShowTempWorldMarker(gift, {0, 0.5f}, 0);
    // Measures the tip and not the middle of the hand. It has to end within 0.1 of the gift's
    // position.
    EXPECT_LT(Vector3::Distance(hand->Tip(), gift.Position()), 0.1f);
}
