/*
 * Checks the window that sells an area, the odds it lists for a chest, and the payment that
 * unlocks the area. The fixture writes a config with one additional chest whose odds are easy to
 * compute. The first test goes through the real window by taps and visible text, while the other
 * two call the services behind the list directly.
 */
#include "economy/rewards/reward_processor.h"
#include "engine/strings/strings.h"
#include "map/areas/area.h"
#include "offers/paid_areas/paid_area_service.h"
#include "offers/paid_areas/ui/paid_area_rewards_info_popup_view_model.h"
#include "offers/paid_areas/ui/paid_area_view_model.h"
#include "save/config/config_serializer.h"
#include "save/config/world/map_configs.h"
#include "save/config/world/reward_configs.h"
#include "support/game/board_stage.h"
#include "support/game_fixture.h"
#include "support/shipped_config.h"
#include "ui/localization/localization_manager.h"
#include "ui/sequence/ui_service.h"

namespace game {
namespace {

using namespace engine;

class PaidAreasTest : public GameTest {
protected:
    PaidAreasTest() {
        // The item weights 3 and 8 give 3 / 11 = 27.3% for the first item, and the counts 4 and 5
        // give the range "4-5". The window test looks for both texts.
        Content.Write(std::string(kConfigBlobPath) + ".bin", ConfigSerializer::Serialize(ShippedConfigWith(R"([
{"$type": "CollectionConfig", "Id": "chest_odd", "VisualPath": "Entities/chest_2", "RewardsConfigs": ["u_odd"]},
{"$type": "RewardUnitConfig", "Id": "u_odd", "TotalCounts": [4, 5], "TotalWeights": [1, 1],
 "Items": ["berry_1", "wand_1"], "ItemWeights": [3, 8]}])")));
    }
};

TEST_F(PaidAreasTest, TheWindowShowsAnAreaAndStaysUntilItsPriceIsPaid) {
    std::shared_ptr<Area> area = Get<PaidAreaService>().GetArea("LevelArea_2");
    // `auto` makes a copy, so the new prices and rewards reach the window but leave the area's own
    // config alone. The cast throws if the area has a config of another type.
    auto config = dynamic_cast<const ResourcesLevelAreaConfig&>(*area->Config);
    config.UnlockResourcesIds = {"Wands", "Hard"};
    config.UnlockResourcesValues = {3, 40};
    config.RewardIds = {"chest_odd"};
    config.RewardValues = {2};
    RemoveEntity(Game, {7, 7});
    // The chest has to stand on the map, because one that is absent gets no content lines.
    PutEntity(Game, {7, 7}, "chest_odd");
    SetCurrency(Game, "Wands", 0);
    auto press = [this](const char* name) {
        Player.Tap(Player.Find(name));
        Game.Wait(1);
    };

    Get<UIService>().ShowWindow<PaidAreaViewModel>([&](auto& window) { window.SetArea(config); });
    Game.Wait(1);
    EXPECT_TRUE(Player.Reads(std::to_string(area->Cells().size()) + " cells"));
    EXPECT_TRUE(Player.Reads("40"));
    press("Panel/Info");
    EXPECT_TRUE(Player.Reads("×4-5") && Player.Reads("27.3%"));
    // The open popup must follow the change of language, here with a decimal comma.
    Get<LocalizationManager>().SetLocale("DE");
    Game.Wait(0.1f);
    EXPECT_TRUE(Player.Reads("27,3%"));
    press("AreaChests/Panel/Close");
    press("Pay");
    EXPECT_TRUE(Player.Sees("PaidArea/Panel"));
    SetCurrency(Game, "Wands", 99);
    press("Pay");
    EXPECT_TRUE(area->IsUnlocked());
    EXPECT_FALSE(Player.Sees("PaidArea/Panel"));
}

TEST_F(PaidAreasTest, APlaceholderSharesItsWeightAmongWhatItCanBecome) {
    RewardUnitConfig unit;
    unit.TotalCounts = {1, 3, 2};
    unit.Items = {"berry_1", "ToolsAny_0"};
    unit.ItemWeights = {3, 1};
    Get<RewardProcessor>().CalculatePrefixes(nullptr);
    ContentItemData draw = DescribeDraw(unit, Get<RewardProcessor>(), Get<IConfigManager>()).value();
    // Stops the test here if the placeholder gave fewer than two items, since the lines below
    // index the list and divide by its size minus one.
    ASSERT_GT(draw.WeightedItemsData.size(), 2u);
    EXPECT_FLOAT_EQ(draw.WeightedItemsData[0].Percents, 75);
    // The placeholder holds 1 of 4 weights, so its 25% is split evenly: with five possible items,
    // each would get 5%.
    EXPECT_FLOAT_EQ(draw.WeightedItemsData[1].Percents, 25.0f / (draw.WeightedItemsData.size() - 1));
    EXPECT_EQ(draw.ItemsAmountMax, 3);
}

TEST_F(PaidAreasTest, AChestThatIsNotOnTheMapHasNoLinesAndAnythingElseNoGroup) {
    auto groups = Get<PaidAreaChests>().GetRewardsInfo({{"berry_1", 1}, {"box_choice", 4}});
    ASSERT_EQ(groups.size(), 1u);
    EXPECT_EQ(groups[0].RewardAmount, 4);
    EXPECT_TRUE(groups[0].ContentItems.empty());
    EXPECT_EQ(std::exchange(Game.Errors, {}).size(), 2u);
}

}  // namespace
}  // namespace game
