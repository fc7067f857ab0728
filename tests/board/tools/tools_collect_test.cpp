/*
 * Checks two effects of spending and earning: a tool that completes the price of an area opens
 * that area's panel, and a source that is used up turns into another item. Both tests set the
 * wallet directly and let the game run on before they look.
 */
#include "board/tools/tools_fixture.h"
#include "controllers/i_entity_controller.h"
#include "map/areas/area.h"
#include "map/areas/unlock_scheme_factory.h"
#include "save/config/world/map_configs.h"

namespace game {
namespace {

TEST_F(ToolsTest, TheToolThatCompletesAParksPriceLeadsThere) {
    TwistedLevelAreaConfig config;
    config.Index = 2;
    config.AreaUnlockType = AreaUnlockType::Twisted;
    config.UnlockResourcesIds = {{"tool_axe"}};
    config.UnlockResourcesValues = {2};
    auto park = std::make_shared<Area>(config, CreateUnlockScheme(Game.Services(), config), true, false);
    park->AreaView = Map().GetArea(2)->AreaView;  // borrowed, with its panel

    auto leadsAt = [&](int axes) {
        // The park is listed only while the wallet changes, so nothing else in the game meets it.
        State().Areas.push_back(park);
        Get<IWallet>().SetCurrency("tool_axe", axes);
        State().Areas.pop_back();
        Game.Wait(3);
        return Player.Sees("Unlock");
    };
    EXPECT_FALSE(leadsAt(1));
    EXPECT_TRUE(leadsAt(3));
    Player.TapCell({6, 6});
    // Two axes still cover the price of 2, but coming down from 3 they complete nothing.
    EXPECT_FALSE(leadsAt(2));
}

TEST_F(ToolsTest, TheSpringsLastUseLeavesItWoundInItsPlace) {
    Put("spring_great_1", {4, 4});
    for (const char* price : {"MainEnergy", "tool_shovel", "goods_pie", "tool_saw", "goods_butter", "tool_pliers",
                              "goods_scarf", "tool_hammer", "goods_musicbox"})
        SetCurrency(Game, price, 200);
    // Two hours pass on the clock between start and finish, so each of the nine uses is ready to
    // collect.
    for (int use = 0; use < 9; ++use) {
        Get<IEntityController>().StartProducing(4, 4).Forget();
        Game.Clock.Move(engine::TimeSpan::FromHours(2));
        Game.Frames(2);
        Get<IEntityController>().FinishProducing(4, 4).Forget();
        Game.Frames(2);
    }
    EXPECT_EQ(At({4, 4}), "spring_wound");
    // The new item covers {5, 5} as well as {4, 4}, so it fills the old footprint.
    EXPECT_EQ(At({5, 5}), "spring_wound");
}

}  // namespace
}  // namespace game
