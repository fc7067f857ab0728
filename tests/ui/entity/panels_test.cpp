/*
 * Tests the panels and bubbles over sources, locked areas and totems one by one, apart from the
 * entities they usually belong to. Most are copied from their templates with the game's services,
 * filled by Init and then read through their observable fields. The parts that choose buttons and
 * count workers need no game, so they are created directly and checked against tables. Where a
 * price is involved, the board and the wallet are filled first, as the panel compares it with
 * both.
 */
#include "bubbles_fixture.h"
#include "engine/ui/layout/frame.h"
#include "liveops/islands/ui/totems/area_blocking_resource_source_bubbles.h"
#include "map/areas/area.h"
#include "map/areas/i_unlock_scheme.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/map_configs.h"
#include "save/wallet/i_wallet.h"
#include "save/wallet/lack.h"
#include "simulation/settings/visual_system_settings.h"
#include "ui/entity/areas/level_area_resources_bubble_unlock_on_tap_view_model.h"
#include "ui/entity/bubbles/resource_source_bubble_idle_view_model.h"
#include "ui/entity/panels/resource_source_bubble_idle_on_tap_view_model.h"
#include "ui/entity/widgets/progress_bar.h"

using namespace engine;
using namespace game;

namespace {

using PanelsTest = BubblesTest;
using StartPanel = ResourceSourceBubbleIdleOnTapViewModel;

TEST_F(PanelsTest, TheStartPanelSplitsAPriceIntoEnergyAndItemsOwnedAnywhere) {
    Put("berry_5");
    Put("berry_5", {7, 8});
    // Two on the board and one in the wallet make the 3 that the first item shows. Against the 2
    // required this is more than enough.
    SetCurrency(Game, "berry_5", 1);
    auto& panel = Make<StartPanel>("bubbles/panels/start");
    panel.WithResources = true;
    panel.Init(1, 4, {{"berry_5", 2}, {"MainEnergy", 3}, {"flower_6", 1}}, BubbleViewType::ToolsResourceSource);

    // Energy is taken out of the price and shown as a count of its own, so only two of the three
    // entries become items.
    EXPECT_EQ(*panel.CurrencyCount, 3);
    ASSERT_EQ(panel.Items.Count(), 2u);
    EXPECT_EQ(*panel.Items[0].CurrentResources, "3");
    EXPECT_EQ(*panel.Items[0].TextColor, TextColorState::MoreThanMax);
    EXPECT_EQ(*panel.Items[1].TextColor, TextColorState::NotEnough);

    const auto& colors = Get<VisualSystemSettings>().EnergyEntityBubble;
    // The colour follows the wallet without another Init. Exactly the price, 3 of 3, is enough; 2
    // is not.
    SetCurrency(Game, "MainEnergy", 3);
    EXPECT_EQ(*panel.EnergyColor, colors.EnoughColor);
    SetCurrency(Game, "MainEnergy", 2);
    EXPECT_EQ(*panel.EnergyColor, colors.NotEnoughColor);
}

TEST_F(PanelsTest, ASourceWithoutUsesShowsEmptyBarsAndAnUnknownLookIsRefused) {
    auto& panel = Make<StartPanel>("bubbles/panels/start");
    // Zero uses of zero would be 0/0 as a fraction. Both bars have to read 0 instead.
    panel.Init(0, 0, {}, BubbleViewType::ResourceSource);
    EXPECT_TRUE(panel.IsFree);
    EXPECT_EQ(*panel.UsageProgressCurrent, 0);
    EXPECT_EQ(*panel.UsageProgressNext, 0);
    EXPECT_THROW(panel.Init(0, 1, {}, BubbleViewType::None), std::out_of_range);
    // The refused look remains the panel's look, so a later update throws as well.
    EXPECT_THROW(panel.UpdateData(1, 1, false), std::out_of_range);
}

TEST(StartPanelParts, TheButtonFollowsTheLookAndTheWorkers) {
    using enum BubbleViewType;
    struct Case {
        BubbleViewType Type;
        bool LevelHasWorkers;
        int Required;
        std::string Buttons;
    };
    // A product source asks for energy only on a level with workers, a tools source for workers
    // only if it also requires some. Otherwise both fall back to the clear button.
    for (const Case& c : {Case{ResourceSource, false, 0, "energy"}, Case{ProductResourceSource, true, 1, "energy"},
                          Case{ProductResourceSource, false, 1, "clear"}, Case{ToolsResourceSource, true, 1, "workers"},
                          Case{ToolsResourceSource, true, 0, "clear"}, Case{ToolsResourceSource, false, 1, "clear"}}) {
        ResourceSourceBubbleIdleButtonsViewModel buttons;
        buttons.UpdateData(3, c.Required, c.LevelHasWorkers, c.Type);
        // The names are joined, so two buttons at once would give a text like "energyclear" and
        // fail.
        EXPECT_EQ(std::string(buttons.IsWithEnergyButton ? "energy" : "") + (buttons.IsWithClearButton ? "clear" : "") +
                      (buttons.IsWithWorkersButton ? "workers" : ""),
                  c.Buttons);
        // Three workers are free, but the count is capped at what is required: 1 of 1, or 0 of 0.
        EXPECT_EQ(buttons.FreeWorkers, c.Required);
    }
}

TEST(StartPanelParts, ASuperWorkerStandsInForTheSecondWorkerOnly) {
    struct Case {
        int Free, Required;
        bool HasSuper;
        int Available;
        bool Will, Wont;
    };
    // The super worker helps only with one free worker out of two required: 1 becomes 2. With none
    // free, 0 of 2 stays 0. Free workers are capped at the requirement, so 3 of 2 gives 2 and the
    // super worker isn't used.
    for (const Case& c :
         {Case{1, 2, true, 2, true, false}, Case{0, 2, true, 0, false, false}, Case{1, 2, false, 1, false, false},
          Case{3, 2, true, 2, false, true}, Case{0, 1, true, 0, false, true}}) {
        ResourceSourceBubbleIdleWorkersViewModel workers;
        workers.UpdateData(c.Free, c.Required, c.HasSuper);
        EXPECT_EQ(std::tuple(*workers.AvailableWorkers, *workers.WillUseSuperWorker, *workers.WontUseSuperWorker),
                  std::tuple(c.Available, c.Will, c.Wont));
    }
}

TEST_F(PanelsTest, ABarIsCutIntoEqualSegmentsAnewEachTime) {
    auto& bubble = Make<ResourceSourceBubbleIdleViewModel>("bubbles/source_idle");
    // Progress may arrive before the first Init.
    bubble.UpdateProgress(1, 4);
    bubble.Init(7);
    // Marks of the earlier Init must be removed: 4 segments need 3 marks, whereas leftovers from 7
    // segments would add 6 more.
    bubble.Init(4);
    Object& marks = *bubble.Owner().FindBelow("Marks");
    Rect bar = Frame::Of(marks).Area();
    ASSERT_EQ(marks.Children().size(), 3u);
    for (int k = 1; k <= 3; ++k) {
        // Mark k lies k quarters along the bar, with a tolerance of 2 units for its placement.
        EXPECT_NEAR(marks.Children()[k - 1]->LocalPosition().X, bar.Left() + bar.Width * k / 4, 2);
    }
    // One segment has no inner border, so no mark is left.
    bubble.Init(1);
    EXPECT_TRUE(marks.Children().empty());
}

TEST_F(PanelsTest, TheUnlockPanelPutsWandsBeforeKeysAndKeysBeforeTheList) {
    // A scheme that stays locked for want of wands, whatever the wallet holds.
    struct Closed : IUnlockScheme {
        AreaUnlockType UnlockType() const override { return AreaUnlockType::Resources; }
        std::optional<Reason> WhyLocked() const override { return LackOf("Wands"); }
        void Unlock() override {}
    };
    // The area keeps referring to this object, so the changes made below reach the panel at the
    // next Init. It must outlive the area.
    ResourcesLevelAreaConfig config;
    config.WandsToUnlock = 4;
    config.UnlockResourcesIds = {"Soft", "UniversalKeys"};
    // Amounts belong to the ids by position: 30 Soft, 2 UniversalKeys.
    config.UnlockResourcesValues = {30, 2};
    auto area = std::make_shared<Area>(config, std::make_unique<Closed>(), true, false);
    auto& panel = Make<LevelAreaResourcesBubbleUnlockOnTapViewModel>("bubbles/areas/unlock");
    auto shown = [&] {
        panel.Init(*area, Get<IConfigManager>(), Get<IWallet>());
        return std::tuple(*panel.IsWithWands, *panel.IsWithKeys, panel.Items.Count());
    };

    // Wands hide the rest of the price: neither the keys nor the list appears, though both are
    // configured.
    EXPECT_EQ(shown(), std::tuple(true, false, 0u));
    config.WandsToUnlock = 0;
    // Without wands the keys come next, and Soft still isn't listed.
    EXPECT_EQ(shown(), std::tuple(false, true, 0u));
    EXPECT_EQ(*panel.KeysToUnlock, 2);
    // Only the ids change, so the unknown one now costs 2. It still gets a row, and its colour
    // differs from that of Soft, which is covered with 30 of 30.
    config.UnlockResourcesIds = {"Soft", "no_such_thing"};
    SetCurrency(Game, "Soft", 30);
    EXPECT_EQ(shown(), std::tuple(false, false, 2u));
    EXPECT_EQ(*panel.Items[1].Icon, "");
    EXPECT_NE(*panel.Items[0].CurrentAmountColor, *panel.Items[1].CurrentAmountColor);
    // Destroyed here, while the area and the config it was filled from still exist.
    panel.Owner().Destroy();
}

TEST_F(PanelsTest, ATotemIsUsedOnlyWithAllItsItems) {
    auto& panel = Make<AreaBlockingResourceSourceBubbleOnTapViewModel>("bubbles/totems/panel");
    int uses = 0;
    std::string searched;
    panel.UseButtonClicked.Add([&] { ++uses; });
    panel.SearchButtonClicked.Add([&](const std::string& id) { searched = id; });
    // MainEnergy comes first in the price but is not among the items: the click on Items[0] below
    // asks for the berry.
    const RewardEntries required{{"MainEnergy", 999}, {"berry_5", 1}};

    panel.Init(2, 5, true, required);
    panel.UseButtonClick();
    EXPECT_EQ(uses, 0);
    panel.Items[0].OnClick();
    EXPECT_EQ(searched, "berry_5");

    Put("berry_5");
    // Init is repeated after the berry is put down, so that the panel compares the price with the
    // new board. Only then does a click reach the handler.
    panel.Init(2, 5, true, required);
    panel.UseButtonClick();
    EXPECT_EQ(uses, 1);
}

TEST_F(PanelsTest, AHidingTotemBubbleAnswersEveryCallerOnceHoweverItEnds) {
    // The three ways a hiding can end: its animation runs out, the bubble is switched off, or it
    // is destroyed midway.
    const std::function<void(Object&)> ends[] = {[this](Object&) { Game.Wait(0.5f); },
                                                 [](Object& bubble) { bubble.SetActive(false); },
                                                 [](Object& bubble) { bubble.Destroy(); }};
    for (const char* path : {"bubbles/totems/idle", "bubbles/totems/ready", "bubbles/totems/panel"}) {
        for (const auto& end : ends) {
            // Held by a Ref because the bubble may be destroyed during the round, and the callback
            // below has to be able to tell.
            Ref<AreaBlockingResourceSourceBubbleBaseViewModel> bubble =
                Make<AreaBlockingResourceSourceBubbleBaseViewModel>(path);
            int calls = 0;
            bubble->Show();
            bubble->Hide([&] { ++calls; });
            Game.Frames(2);
            // A second Hide during the first must neither replace the earlier callback nor start
            // it early. This one also destroys the bubble from inside the callback, unless the
            // chosen end has already done so.
            bubble->Hide([&, bubble] {
                ++calls;
                if (bubble) bubble->Owner().Destroy();
            });
            EXPECT_EQ(calls, 0) << path;
            end(bubble->Owner());
            // Two in all: each of the callers is answered, and neither of them twice.
            EXPECT_EQ(calls, 2) << path;
        }
    }
}

}  // namespace
