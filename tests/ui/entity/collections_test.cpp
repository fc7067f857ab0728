/*
 * Covers chests that are added to the shipped config just for these tests. One test opens each
 * kind by its popup and expects a window that can be closed without using up the chest. The other
 * rebuilds a chest's UI with a service that calls every entity obsolete, and expects a bubble with
 * the replacement.
 */
#include "bubbles_fixture.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "save/config/config_manager.h"
#include "support/shipped_config.h"
#include "ui/entity/bubbles/resource_source_bubble_ready_view_model.h"
#include "ui/entity/entity_ui_services.h"
#include "ui/entity/hosts/view_ui_helper.h"

using namespace engine;
using namespace game;

namespace {

// The kinds of chests that the first island doesn't have, with the look of its own.
class ChestKindsTest : public BubblesTest {
protected:
    void SetUp() override {
        BubblesTest::SetUp();
        // Loaded after the base SetUp, which starts the game, and before any test puts one of
        // these chests on the board.
        Get<ConfigManager>().Load(ShippedConfigWith(R"([
{"$type": "RewardUnitConfig", "Id": "u_wand", "TotalCounts": [1], "TotalWeights": [1], "Items": ["wand_2"], "ItemWeights": [1]},
{"$type": "CollectionConfig", "Id": "old_1", "VisualPath": "Entities/chest_1", "RewardsConfigs": ["u_chest_1"],
 "ReplaceObsoleteReward": "u_wand"},
{"$type": "ChoiceCollectionConfig", "Id": "choice_1", "VisualPath": "Entities/chest_1", "RewardsConfigs": ["u_wand", "u_gift"]},
{"$type": "SelectionCollectionConcreteConfig", "Id": "selection_1", "VisualPath": "Entities/chest_1"}])"));
    }
};

TEST_F(ChestKindsTest, OneThatIsNotListedAsAutomaticAsksForItsWindow) {
    for (auto [id, window] : {std::pair("old_1", "CollectionWindow"),
                              {"choice_1", "ChoiceCollectionWindow"},
                              {"selection_1", "SelectionCollectionWindow"}}) {
        Open(Put(id));
        Game.Wait(1);
        EXPECT_TRUE(Player.Sees(window)) << id;
        Player.Tap(Player.Find("Close"));
        Game.Wait(0.5f);
        // Closing the window must leave the chest in its cell. The board is then cleared, as the
        // next kind goes into the same cell.
        EXPECT_EQ(EntityIdAt(Game, {6, 6}), id);
        ClearBoard(Game);
    }
}

TEST_F(ChestKindsTest, AnObsoleteOneShowsWhatReplacesIt) {
    struct AllObsolete : IObsoleteEntitiesService {
        bool IsEntityObsolete(const GameEntity&) const override { return true; }
        void Forget(const GameEntity&) override {}
    } obsolete;
    // A container on top of the game's services, in which only the obsolete check is replaced.
    Container scene(&Game.Services());
    scene.BindInstance<IObsoleteEntitiesService>(obsolete);
    auto services = scene.Build<EntityUIServices>();
    EntityPtr chest = Put("old_1");
    // Under the game's own service the same chest shows nothing, so the bubble below comes from
    // the replaced one.
    EXPECT_EQ(ShownOver(chest), "");

    ViewUIOf(chest).Construct(*services, Get<ViewUIHelper>());
    ViewUIOf(chest).UpdateUI();
    ASSERT_EQ(ShownOver(chest), "Ready");
    EXPECT_EQ(*Over<ResourceSourceBubbleReadyViewModel>(chest)->EntityID, "wand_2");
    // The chest's UI was constructed with services that live in this function. It has to be gone
    // before they are destroyed at the end of the scope.
    ClearBoard(Game);
    Game.Frames(2);
}

}  // namespace
