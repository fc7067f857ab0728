/*
 * Checks what the player gets to see of the park: the ground, glowing borders, the camera, bubbles
 * and the park window. Areas are cleared and healed through the service, and the views are then
 * read after fixed waits, so the checks depend on how long the animations take. The save keeps
 * what has been healed apart from what the window has already shown, and the window catches up on
 * the difference when it opens. Other tests let events end or the player travel in the middle of
 * this, and check that rewards are paid once and nothing stays blocked or open.
 */
#include <algorithm>

#include "engine/animation/animator.h"
#include "engine/scene/object.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/twisted_park/healing/park_healing_live_ops_service.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "liveops/twisted_park/i_twisted_park_presenter.h"
#include "liveops/twisted_park/map/twisted_island_border_controller.h"
#include "liveops/twisted_park/map/twisted_island_visual.h"
#include "liveops/twisted_park/ui/daily/twisted_park_daily_reward_view_model.h"
#include "liveops/twisted_park/ui/daily/twisted_park_daily_rewards_view_model.h"
#include "liveops/twisted_park/ui/event/park_healing_progress_bar.h"
#include "liveops/twisted_park/ui/park_map/twisted_park_map_elements.h"
#include "liveops/twisted_park/ui/twisted_park_popup_view_model.h"
#include "map/areas/area.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_root.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "map/levels/i_map_loading_queue_service.h"
#include "map/view/areas/level_area_view.h"
#include "map/view/level_cell_view.h"
#include "map/view/map_visual_controller.h"
#include "map/view/twisted_cell_view.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/twisted_park_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "support/game_fixture.h"
#include "ui/entity/areas/level_area_locked_bubble_view_model.h"
#include "ui/windows/i_ui_manager.h"

namespace game {
namespace {

using namespace engine;

// At level 14, while a park event runs.
class TwistedParkViewTest : public GameTest {
protected:
    // Windows that open by themselves after the restart would cover what the tests look at, so
    // they are closed last.
    void SetUp() override {
        GameTest::SetUp();
        Get<MapLevelDataProvider>().Data->Level = 14;
        Get<GameState>().IsDirty = true;
        Game.Frames(1);
        Game.Clock.Move(TimeSpan::FromDays(5));
        Game.Restart();
        CloseWindows();
    }

    // Closes all windows, also those of events, in any order.
    void CloseWindows() {
        // Ends after three seconds without a button to tap. The "continue" still runs the loop's
        // step, so a second passes either way. A tap sets the count to 0 and the step makes it 1,
        // so two more quiet passes end the loop. Waiting on matters because a closed window may be
        // followed by another.
        for (int quietSeconds = 0; quietSeconds < 3; ++quietSeconds, Game.Wait(1)) {
            const char* way = Player.Sees("Close")                     ? "Close"
                              : Player.Sees("Help/Panel/Content/Next") ? "Next"
                                                                       : nullptr;
            if (!way) continue;
            Player.Tap(Player.Find(way));
            quietSeconds = 0;
        }
    }

    ITwistedAreaServiceAdapter& Areas() { return Get<ITwistedAreaServiceAdapter>(); }
    TwistedParkData& Park() { return *Get<TwistedParkDataProvider>().Data; }
    std::shared_ptr<Area> AreaAt(int index) { return Get<IEntityMap>().GetArea(index); }
    // Looked up on each call, because a restart builds the level and its visuals again. It needs a
    // loaded level that has this visual.
    TwistedIslandVisual& Island() {
        return *Get<MapVisualController>().LevelView()->GetVisualElement<TwistedIslandVisual>();
    }
    // 0 means that the area has no colour yet, 1 that the colour has covered it.
    float RadiusOf(int area) { return Island().FindArea(area)->Material->Radius; }

    void Clear(int areas) {
        // One supply lasts for all the areas of a call. It isn't topped up in between.
        for (const char* tool : {"tool_axe", "tool_rake", "tool_shovel"}) SetCurrency(Game, tool, 20);
        for (int i = 0; i < areas; ++i) {
            Areas().UnlockNextArea();
            Game.Wait(3);  // the player looks at it
        }
    }
    void Heal(int areas) {
        // The 20 items are set on each call, and what is left stays for heals that a test starts
        // by itself.
        SetCurrency(Game, "HealingItemsCurrency", 20);
        for (int i = 0; i < areas; ++i) {
            // A failed assertion leaves only this helper. The test that called it goes on.
            ASSERT_TRUE(Areas().TryHealNextArea());
            // Nine seconds outlast the whole show of a heal, including the time in which the
            // camera is blocked. Windows that come with it are closed before the next one.
            Game.Wait(9);
            CloseWindows();
        }
    }
    // Whether glowing lines run from one area towards another.
    bool IsBorderLit(int from, int to) {
        // The first particle system stands for its whole group.
        for (const BorderParticlesGroup& group : *Island().FindArea(from)->BorderParticles) {
            if (group.AdjacentArea == to) return group.Particles.at(0)->IsActive();
        }
        // Without this failure a missing border would look like a dark one, and the checks that
        // expect darkness would pass.
        ADD_FAILURE() << "no border from " << from << " to " << to;
        return false;
    }

    TwistedParkPopupViewModel& Open(bool isMapSelected) {
        // The window is taken from the manager after two frames. Animations that start with the
        // window have hardly begun by then, which several tests rely on.
        Get<ITwistedParkPresenter>().OpenPark("park_dew", isMapSelected, ITwistedParkPresenter::kAtOnce);
        Game.Frames(2);
        return Get<IUiManager>().InstanceOf<TwistedParkPopupViewModel>();
    }
    // Both the object and its component must exist, as neither pointer is checked.
    template <class T>
    T& In(TwistedParkPopupViewModel& window, std::string_view name) {
        return *window.Owner().FindBelow(name)->Get<T>();
    }
};

TEST_F(TwistedParkViewTest, TheMapShowsHowFarTheParkIs) {
    // These references hold through clearing and healing, but not through the restart below, after
    // which the cells are looked up again.
    const LevelCell& cell = *AreaAt(1001)->Cells().front();
    const TwistedCellView& ground = *cell.CellView->TwistedCellView;
    EXPECT_TRUE(ground.ShowsCharm());
    EXPECT_TRUE(ground.ShowsThickets());
    EXPECT_FALSE(cell.CellView->ShowsHalfFog());

    Clear(1);
    Game.Wait(2);
    // Two layers lie on the ground. Clearing removes the thickets, and the charm stays until the
    // area is healed.
    EXPECT_TRUE(ground.ShowsCharm());
    EXPECT_FALSE(ground.ShowsThickets());

    EXPECT_EQ(RadiusOf(1001), 0);
    Heal(1);
    EXPECT_EQ(RadiusOf(1001), 1);
    EXPECT_EQ(RadiusOf(1002), 0);

    // When the level is built again, all this comes from the save.
    Game.Restart();
    EXPECT_FALSE(AreaAt(1001)->Cells().front()->CellView->TwistedCellView->ShowsCharm());
    EXPECT_TRUE(AreaAt(1002)->Cells().front()->CellView->TwistedCellView->ShowsThickets());
    EXPECT_EQ(RadiusOf(1001), 1);
}

TEST_F(TwistedParkViewTest, LightRunsAlongTheEdgeOfWhatIsHealed) {
    Clear(3);
    // A border glows between healed and unhealed land. With nothing healed, or between two
    // unhealed areas, it stays dark.
    EXPECT_FALSE(IsBorderLit(1001, 1002));
    Heal(1);
    EXPECT_TRUE(IsBorderLit(1001, 1002));
    EXPECT_FALSE(IsBorderLit(1002, 1003));

    // The old border goes out when the sun has landed. The new one lights up when the colour has reached it.
    ASSERT_TRUE(Areas().TryHealNextArea());
    // At 1.8 seconds the test looks into the gap between the two lights: the old one is out and
    // the new one not yet on. At 3.8 seconds the new one must glow.
    Game.Wait(1.8f);
    EXPECT_FALSE(IsBorderLit(1001, 1002));
    EXPECT_FALSE(IsBorderLit(1002, 1003));
    Game.Wait(2);
    EXPECT_TRUE(IsBorderLit(1002, 1003));
}

TEST_F(TwistedParkViewTest, TheCameraIsFreeAgainAfterAHealHoweverItEnds) {
    Clear(2);
    auto& input = *Get<CameraRoot>().InputProcessor;
    // Enough for both heals of this test, 1 item and then 3.
    SetCurrency(Game, "HealingItemsCurrency", 4);
    Areas().TryHealNextArea();
    // Half a second is in the middle of the show, and 8.5 seconds are past its end.
    Game.Wait(0.5f);
    EXPECT_TRUE(input.IsBlocked());
    Game.Wait(8);
    EXPECT_FALSE(input.IsBlocked());
    CloseWindows();

    Areas().TryHealNextArea();
    Game.Wait(0.5f);
    // Travelling interrupts the second heal, so its normal end never frees the camera on this map.
    // The camera root is looked up again afterwards, since the earlier reference was taken before
    // the journey.
    Get<IMapLoadingQueueService>().Load("ZooLevel").Forget();
    Game.Wait(5);
    EXPECT_FALSE(Get<CameraRoot>().InputProcessor->IsBlocked());
}

TEST_F(TwistedParkViewTest, TheBubbleCountsToolsOnlyForTheAreaWhoseTurnItIs) {
    // Gives null both when the area has no bubble and when its bubble is of another kind. It asks
    // again each time, because bubbles go away when an area is cleared.
    auto bubbleOf = [this](int index) {
        Object* bubble = AreaAt(index)->AreaView->CurrentBubble();
        return bubble ? bubble->Get<LevelAreaLockedBubbleViewModel>() : nullptr;
    };
    // Seven axes are more than enough, but one of each tool is needed. The bubble skips the axe
    // and shows the rake with 0 of 1.
    SetCurrency(Game, "tool_axe", 7);
    LevelAreaLockedBubbleViewModel* first = bubbleOf(1001);
    ASSERT_TRUE(first);
    EXPECT_TRUE(first->LockedByOrder);
    EXPECT_FALSE(first->CanUnlock);
    // Shows the first missing tool of an axe, a rake and a shovel.
    EXPECT_EQ(*first->ResourcesIcon, "items/tool_rake");
    EXPECT_EQ(first->ResourcesCurrent, 0);
    EXPECT_EQ(first->ResourcesTarget, 1);
    Clear(1);
    Game.Wait(2);
    EXPECT_FALSE(bubbleOf(1001));
    ASSERT_TRUE(bubbleOf(1002));
    // The flag is set for the area whose turn it is, first 1001 and now 1002. What differs is
    // CanUnlock, since the supply from Clear covers the next price.
    EXPECT_TRUE(bubbleOf(1002)->LockedByOrder);
    EXPECT_TRUE(bubbleOf(1002)->CanUnlock);
}

TEST_F(TwistedParkViewTest, TheGlasshouseIsOfferedDuringEventsAndOnceAllIsHealed) {
    auto& events = Get<IEventRouter>();
    auto& event = Get<ParkHealingLiveOpsService>().TryGetProcessor("park_dew")->Data();
    // The status is written directly, without moving the clock. The activation event merely makes
    // the game look at it again, even when the status is Cooldown.
    auto tellOf = [&](LiveOpsStatus status) {
        event.Status = status;
        events.Trigger<LiveOpsActivatedEvent>(std::string("park_dew"));
        Game.Frames(2);
        return AreaAt(1005)->IsRevealed();
    };
    EXPECT_TRUE(tellOf(LiveOpsStatus::Active));
    EXPECT_FALSE(tellOf(LiveOpsStatus::Cooldown));
    Areas().SetAllAreasHealed(true);
    // The same status that hid the area a moment ago now leaves it revealed, because everything is
    // healed.
    EXPECT_TRUE(tellOf(LiveOpsStatus::Cooldown));
}

TEST_F(TwistedParkViewTest, TheWindowShowsEachHealOnceAndWithoutWaitingWhenItIsLeft) {
    Clear(2);
    Heal(2);
    // Both heals are in the save, but the window hasn't shown any of them, so its own count is
    // still 0.
    EXPECT_EQ(Park().VisualData.HealedAreasCount, 0);

    TwistedParkPopupViewModel& window = Open(true);
    auto& gate = In<TwistedParkMapAreaViewModel>(window, "Gate");
    // Just after opening, the first area still looks unhealed. Its show ends within two seconds
    // and raises the count to 1.
    EXPECT_NE(gate.CurrentState(), TwistedParkAreaViewState::Healed);
    Game.Wait(2);
    EXPECT_EQ(gate.CurrentState(), TwistedParkAreaViewState::Healed);
    EXPECT_EQ(Park().VisualData.HealedAreasCount, 1);
    // Leaving the tab while the second heal is still to be shown completes it within three frames,
    // and it is recorded as shown.
    Player.Tap(Player.Find("EventTab"));
    Game.Frames(3);
    EXPECT_EQ(Park().VisualData.HealedAreasCount, 2);
    EXPECT_EQ(Park().VisualData.LastHealedIndex, 1002);

    // Five seconds would be enough for a replay to change the count. It stays at 2, and the third
    // area is now the current one.
    Player.Tap(Player.Find("MapTab"));
    Game.Wait(5);
    EXPECT_EQ(Park().VisualData.HealedAreasCount, 2);
    EXPECT_EQ(In<TwistedParkMapAreaViewModel>(window, "Pond").CurrentState(), TwistedParkAreaViewState::Current);
    EXPECT_EQ(In<TwistedParkDailyRewardViewModel>(window, "Current").AreaNumber(), 2);
    EXPECT_EQ(In<TwistedParkDailyRewardViewModel>(window, "Next").AreaNumber(), 3);
}

TEST_F(TwistedParkViewTest, TheWindowClosesWhenTheGameTravels) {
    Open(false);
    Get<IMapLoadingQueueService>().Load("ZooLevel").Forget();
    Game.Wait(3);
    // The manager still returns the instance after closing, so the test asks whether its object is
    // active.
    EXPECT_FALSE(Get<IUiManager>().InstanceOf<TwistedParkPopupViewModel>().Owner().IsActive());
}

// First its last chance waits for the player, then the rewards that he hasn't taken.
TEST_F(TwistedParkViewTest, AnEventThatEndsOnAnotherMapPaysAtHome) {
    ParkHealingLiveOpsProcessor& event = *Get<ParkHealingLiveOpsService>().GetActiveProcessor();
    // The exact cost of the first level, so one reward is waiting.
    event.AddProgress(event.Config().RewardScoresCost[0]);
    for (LiveOpsStatus stage : {LiveOpsStatus::Active, LiveOpsStatus::LastChance}) {
        // The second pass also proves that the first one worked: the event must have moved on to
        // its last chance at home.
        EXPECT_EQ(event.Data().Status, stage);
        Get<IMapLoadingQueueService>().Load("ZooLevel").Forget();
        Game.Wait(3);
        // One second past the end of the stage, while the player is away. The reward must still be
        // unclaimed then.
        Game.Clock.Move(TimeSpan::FromSeconds(event.GetRemainingTime() + 1));
        Game.Wait(1);
        EXPECT_TRUE(event.Data().HasUnclaimedRewards);
        Get<IMapLoadingQueueService>().Load("MainLevel").Forget();
        Game.Wait(3);
        CloseWindows();
    }
    EXPECT_FALSE(event.Data().HasUnclaimedRewards);
}

TEST_F(TwistedParkViewTest, AQuickSecondTapTakesNoSecondGift) {
    Clear(1);
    Heal(1);
    auto& gifts = In<TwistedParkDailyRewardsViewModel>(Open(true), "Gifts");
    const int energy = Get<IWallet>().GetCurrencyAmount("MainEnergy");
    // Both calls come without a frame between them, so the second one arrives before the window
    // could react to the first.
    for (int tap = 0; tap < 2; ++tap) gifts.TakeDailyReward().Forget();
    Game.Wait(1);
    EXPECT_EQ(Get<IWallet>().GetCurrencyAmount("MainEnergy"), energy + 10);
    EXPECT_GT(gifts.Timer(), TimeSpan());
}

TEST_F(TwistedParkViewTest, AGiftKeepsTheOrderOfItsPieces) {
    auto& slot = In<TwistedParkDailyRewardViewModel>(Open(true), "Next");
    for (const char* time : {"first", "again"}) {
        SCOPED_TRACE(time);
        // The slot is filled twice with the same gift. Pieces left over from the first time would
        // make the list longer than two, and pieces put in the wrong place would swap 10 and 60.
        slot.Init({{"MainEnergy", 10}, {"Soft", 60}}, 1);
        std::vector<int> amounts;
        for (auto* item : slot.Owner().AllBelow<TwistedParkRewardItemViewModel>(true))
            amounts.push_back(item->Amount());
        EXPECT_EQ(amounts, (std::vector{10, 60}));
    }
}

TEST_F(TwistedParkViewTest, TheBarFillsFromWhereItWasLastSeen) {
    ParkHealingLiveOpsProcessor& event = *Get<ParkHealingLiveOpsService>().GetActiveProcessor();
    const float levels = static_cast<float>(event.Config().RewardIds.size());
    // Fills one and a half levels. With costs of 30 and 60 that is 60 points. The bar gives each
    // level the same width whatever it costs, so it ends at 1.5 divided by the number of levels.
    event.AddProgress(event.Config().RewardScoresCost[0] + event.Config().RewardScoresCost[1] / 2);
    TwistedParkPopupViewModel& window = Open(false);
    auto& bar = In<ParkHealingProgressBarAnimator>(window, "Levels");
    EXPECT_EQ(bar.FillAmount(), 0);
    Game.Wait(2);
    EXPECT_NEAR(bar.FillAmount(), 1.5f / levels, 1e-3);
    window.Close();
    Game.Wait(1);

    event.AddProgress(1'000'000);
    // The bar found earlier is used again, because the same window instance opens a second time.
    // It must start near the 1.5 levels last seen and then run to the full width.
    Open(false);
    EXPECT_NEAR(bar.FillAmount(), 1.0f / levels + 0.5f / levels, 0.1f);
    Game.Wait(2);
    EXPECT_EQ(bar.FillAmount(), 1);
}

TEST_F(TwistedParkViewTest, AnEventThatEndsInItsWindowPaysWhatIsLeftOnce) {
    ParkHealingLiveOpsProcessor& event = *Get<ParkHealingLiveOpsService>().GetActiveProcessor();
    event.AddProgress(event.Config().RewardScoresCost[0]);
    const int energy = Get<IWallet>().GetCurrencyAmount("MainEnergy");
    Open(false);
    // The event reports its end twice while the window is open. The 15 energy of the first level
    // may be added once.
    for (int time = 0; time < 2; ++time) Get<IEventRouter>().Trigger<LiveOpsDeactivatedEvent>(std::string("park_dew"));
    Game.Wait(2);
    EXPECT_EQ(Get<IWallet>().GetCurrencyAmount("MainEnergy"), energy + 15);
    EXPECT_FALSE(event.Data().HasUnclaimedRewards);
}

TEST_F(TwistedParkViewTest, ASourceWakesWithTheNextEventWhileThePlayerIsThere) {
    Clear(1);
    Heal(1);
    // Moves the clock, gives the views time to react and reads the animation by the end of its
    // state name. An available source must exist, which is why an area is cleared first.
    auto inFlower = [this](TimeSpan later) {
        Game.Clock.Move(later);
        Game.Wait(3);
        CloseWindows();
        auto isSource = [](const EntityPtr& entity) {
            return entity->Type == EntityType::TwistedParkSource && entity->IsAvailable();
        };
        const EntityPtr source = *std::ranges::find_if(Get<GameState>().Entities, isSource);
        return source->View->Visual->Owner().Get<Animator>()->State().ends_with("to flowers");
    };
    // The moves add up without a restart: the start, 7 days, 11 minutes more, when the event is
    // over, and 8 days after that, when the next one runs.
    EXPECT_TRUE(inFlower(TimeSpan()));
    EXPECT_TRUE(inFlower(TimeSpan::FromDays(7)));  // the last chance
    EXPECT_FALSE(inFlower(TimeSpan::FromMinutes(11)));
    EXPECT_TRUE(inFlower(TimeSpan::FromDays(8)));
}

}  // namespace
}  // namespace game
