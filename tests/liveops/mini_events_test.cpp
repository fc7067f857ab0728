#include "engine/scene/scenes.h"
#include "engine/strings/strings.h"
#include "engine/ui/widgets/label.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/harbor_events.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_provider.h"
#include "liveops/events/mini/mini_live_ops_service.h"
#include "liveops/events/mini/ui/mini_live_ops_button_view_model.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/framework/machine/live_ops_calendar.h"
#include "offers/commands/remove_offers_command.h"
#include "offers/ui/rewards/rewards_popup_helper.h"
#include "save/config/config_manager.h"
#include "save/config/entities/building_configs.h"
#include "save/sections/harbor_data.h"
#include "save/sections/offers_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/timer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_creator.h"
#include "simulation/game_state.h"
#include "simulation/workers/worker.h"
#include "support/game_fixture.h"
#include "support/shipped_config.h"
#include "ui/counters/currency_view_model.h"
#include "ui/hud/currencies/currencies_panel_animator.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/sequence/announcements.h"
#include "ui/sequence/i_game_sequence_service.h"

namespace game {
namespace {

using namespace engine;

class MiniEventsTest : public GameTest {
protected:
    // Three levels: coins at 100 points, a booster at 200, a chest at 300.
    MiniLiveOpsProcessor& Launch(std::string_view kind, std::string_view pointsPerAction = "1") {
        Get<ConfigManager>().Load(ShippedConfigWith(
            "[{" +
            Format(
                R"("$type": "MiniLiveOpsConfig", "ProgressListenerClass": "{0}MiniLiveOpsProgressListener", "PointsPerAction": [{1}],)",
                kind, pointsPerAction) +
            R"("Id": "test", "Type": "MiniLiveOps", "DecorationId": "ship", "Duration": 1000, "Cooldown": 1000,
            "TitleLocalizationKey": "mini_6_name", "DescriptionLocalizationKey": "mini_6_text",
            "MaxRepeatCount": -1, "IslandIds": ["Main"], "LiveOpsParams": ["IgnoreShowOnStart", "ShowOnFinish"],
            "ProductId": "hat", "FinalRewardIDs": ["Hard"], "FinalRewardCounts": [50],
            "OfferRewardsIds": ["Soft"], "OfferRewardsCounts": [5], "Levels": ["m1", "m2", "m3"]},
            {"$type": "MiniLiveOpsLevelConfig", "Id": "m1", "ScoresToReachLevel": 100, "Reward": "Soft", "RewardAmount": 7},
            {"$type": "MiniLiveOpsLevelConfig", "Id": "m2", "ScoresToReachLevel": 200, "Reward": "boost_can", "RewardAmount": 1},
            {"$type": "MiniLiveOpsLevelConfig", "Id": "m3", "ScoresToReachLevel": 300, "Reward": "chest_1", "RewardAmount": 1}])"));
        Get<LiveOpsCalendar>().LoadConfigs();
        Game.Wait(2);  // until everything that was finished while the player was away has been counted
        Get<ILiveOpsesService>().Activate("test");
        Game.Wait(1);
        return *(Event = Get<MiniLiveOpsService>().TryGetProcessor("test"));
    }
    int Earned() { return std::exchange(Event->Data().CurrentProgress, 0); }
    static int BadgesOnButton() {
        return static_cast<int>(std::ranges::count_if(Scenes::Current().AllComponents<Label>(), [](const Label* label) {
            return label->Text == "!" && label->Owner().GetAbove<MiniLiveOpsButtonViewModel>();
        }));
    }
    void LetAnnouncementWait() {
        struct ManyWindows : GameAction {
            int CountWindows() const override { return 9; }
        };
        auto announcement = std::make_shared<ManyWindows>();
        announcement->Priority = 400;
        announcement->Haste = Haste::Whenever;
        announcement->Topic = "test";
        Get<IGameSequenceService>().Schedule(announcement);
        Game.Wait(1);
    }
    void Tap(std::string_view name) {
        Player.Tap(Player.Find(name));
        Game.Wait(2);
    }
    void Pass(int seconds) {
        Game.Clock.Move(TimeSpan::FromSeconds(seconds));
        Game.Wait(2);  // first, everything that was finished meanwhile is counted
    }

    MiniLiveOpsProcessor* Event = nullptr;
};

TEST_F(MiniEventsTest, WorkersEarnByTheTimeThatTheyWorked) {
    Launch("WorkerAssigning", "1, 2, 0.5");
    struct Case {
        float Total, Spent;
        int Points;
    };
    for (Case task : {Case{0.5f, 0.5f, 1}, {60, 30, 17}, {3, 9, 4}}) {
        auto worker = std::make_shared<Worker>();
        worker->CompletedTaskData = {task.Total, task.Spent, nullptr};
        Get<IEventProvider>().Trigger<WorkerStatusChangedEvent>(worker);
        EXPECT_EQ(Earned(), task.Points) << task.Total;
    }
    EntityPtr beaver = Get<IEntityCreator>().Create("SuperWorker", 7, 7);
    beaver->Get<SuperWorkerComponent>().CompletedTaskData = {10, 10, nullptr};
    Get<IEventProvider>().Trigger<SuperWorkerFinishedEvent>(beaver);
    EXPECT_EQ(Earned(), 7);
}

TEST_F(MiniEventsTest, AShipsToolsAreRoundedDownOneKindAtATime) {
    Launch("ToolsCollecting", "0.5");
    HarborShipData ship;
    ship.Rewards = {{"tool_axe", 3}, {"tool_saw", 5}};
    Get<IEventProvider>().Trigger<HarborShipRewardCollectedEvent>(ship);
    EXPECT_EQ(Earned(), 3);
}

TEST_F(MiniEventsTest, GoodsEarnByTheirPlaceInTheirHouseAndTheShippedEventPricesThemAll) {
    Launch("Manufacturing", "5, 8");
    Get<IEventProvider>().Trigger<ManufacturingCompletedEvent>("goods_cheese");
    EXPECT_EQ(Earned(), 8);
    Get<IEventProvider>().Trigger<ManufacturingCompletedEvent>("berry_1");
    EXPECT_EQ(std::exchange(Game.Errors, {}), std::vector<std::string>{"House with goods with id berry_1 not found!"});

    const IConfigManager& configs = Get<IConfigManager>();
    for (const HouseConfig* house : configs.Get<HouseConfig>())
        EXPECT_LE(house->Goods.size(), configs.Get<MiniLiveOpsConfig>("mini_4")->PointsPerAction.size());
}

TEST_F(MiniEventsTest, AnUnclaimedFinalRewardIsPaidAtTheEndAndTheNextRunStartsClean) {
    MiniLiveOpsProcessor& event = Launch("OrdersCompleting");
    event.ProgressCalculator.AddProgress(650);
    Game.Wait(2);
    Tap("BoosterReward/Panel/Content/Collect");
    Tap("RewardWindow/Panel/Content/Collect");
    Game.Wait(1);
    Tap("Instruction/Go");
    Tap("MiniEvent/Panel/Close");
    EXPECT_EQ(Held("Soft"), 7);
    EXPECT_EQ(Get<GameState>().RewardObjects.size(), 1u);
    EXPECT_EQ(Get<GameState>().SpawnedRewards.size(), 1u);
    EXPECT_EQ(BadgesOnButton(), 1);
    LetAnnouncementWait();
    EXPECT_TRUE(Get<IGameSequenceService>().Announcements().Has("test"));
    EXPECT_EQ(BadgesOnButton(), 1);

    int gems = Held("Hard");
    Pass(1001);
    event.Init();  // as after a restart
    Get<IEventProvider>().Trigger<CharacterProductionCompleteEvent>(nullptr);
    Tap("MiniEvent/Panel/Close");
    Tap("RewardWindow/Panel/Content/Collect");
    EXPECT_EQ(Held("Hard"), gems + 50);
    EXPECT_EQ(event.Data().Status, LiveOpsStatus::Cooldown);

    Pass(1000);
    Get<IEventProvider>().Trigger<CharacterProductionCompleteEvent>(nullptr);
    Tap("MiniEventButton");
    Tap("Instruction/Go");
    EXPECT_TRUE(Player.Reads("1/100"));
    EXPECT_FALSE(Player.Sees("Prize/Check") || Player.Sees("Final/Check"));
}

TEST_F(MiniEventsTest, LevelsThatWereSavedUnpaidArePaidByATapOrElseAtTheEnd) {
    MiniLiveOpsProcessor& event = Launch("OrdersCompleting");
    event.Data().CurrentLevelIndex = 1;
    event.Data().CollectedLevelsRewards = {2};
    event.Init();
    Tap("MiniEventButton");
    Tap("Instruction/Go");
    Tap("Prize/Badge");
    EXPECT_EQ(Held("Soft"), 7);
    EXPECT_FALSE(event.RewardController.TryGetReward(1) || event.RewardController.TryGetReward(4) ||
                 event.RewardController.TryGetFinalReward());
    EXPECT_EQ(std::exchange(Game.Errors, {}).size(), 3u);
    Tap("MiniEvent/Panel/Close");

    event.Data().CollectedLevelsRewards = {2};
    event.Init();
    Pass(1001);
    EXPECT_EQ(Held("Soft"), 14);
}

TEST_F(MiniEventsTest, ItsOfferIsTakenOnceDoublesPointsAndIsReported) {
    MiniLiveOpsProcessor& event = Launch("OrdersCompleting");
    Tap("MiniEventButton");
    Tap("Instruction/Go");
    Tap("LuckyHat");
    Tap("LuckyHatOffer/Panel/Content/PutOn");
    event.ProgressCalculator.AddProgress(7);
    EXPECT_EQ(Earned(), 14);
    std::vector<std::string> reports = EventsOf(Game, "paid_offer");
    ASSERT_EQ(reports.size(), 2u);
    EXPECT_TRUE(Contains(reports[0], R"("id":"test_offer","offer_type":"Standard","trigger":"tap","result":"show")"));
    EXPECT_TRUE(Contains(reports[1], R"("result":"buy","purchase_id":"hat")"));
}

TEST_F(MiniEventsTest, RewardWindowsComeOneAtATimeTheMainOneFirst) {
    auto& windows = Get<RewardsPopupHelper>();
    int closings = 0;
    windows.ShowRegularReward("Soft", 11, {});
    windows.ShowRegularReward("Soft", 22, {});
    windows.ShowMainReward({{"Hard", 33}}, {});
    windows.AddCloseCallback([&closings](UiWindowBase&) { ++closings; });
    Game.Wait(1);
    EXPECT_EQ(Player.CountSeen("Panel"), 1);
    Tap("RewardBox/Panel/Content/Collect");
    Tap("RewardBox/Panel/Content/Collect");
    for (int i = 0; i < 2; ++i) {
        EXPECT_NE(Player.Reads("×11"), Player.Reads("×22"));
        EXPECT_FALSE(windows.IsQueueEmpty());
        Tap("RewardWindow/Panel/Content/Collect");
    }
    EXPECT_TRUE(windows.IsQueueEmpty());
    EXPECT_EQ(closings, 1);
}

TEST_F(MiniEventsTest, EachCounterRisesWhenItsIconArrives) {
    const RewardEntries rewards{{"Hard", 5}, {"Soft", 60}, {"MainEnergy", 7}, {"Wands", 8}};
    const CurrenciesPanelViewModel& panel = Get<GameUIViewModel>().CurrenciesPanel().MainPanel();
    auto shown = [&] { return Format("{0} {1}", panel.CounterOf("Hard")->Value(), panel.CounterOf("Wands")->Value()); };
    for (const RewardEntry& reward : rewards) SetCurrency(Game, reward.ResourceID, reward.Amount);
    Get<RewardsPopupHelper>().ShowRegularReward(rewards, {});
    Game.Wait(1);
    EXPECT_EQ(shown(), "0 0");
    Player.Tap(Player.Find("RewardWindow/Panel/Content/Collect"));
    Game.Wait(1.3f);
    EXPECT_EQ(shown(), "5 0");
    Game.Wait(2);
    EXPECT_EQ(shown(), "5 8");
}

TEST_F(MiniEventsTest, RemovedOffersAreNeitherActiveNorCompleted) {
    OffersData& offers = *Get<OffersDataProvider>().Data;
    offers.ActiveOffers.clear();
    for (const char* id : {"a", "b", "a"}) offers.ActiveOffers.emplace_back(std::make_shared<BaseOfferData>())->ID = id;
    offers.CompletedOffers = {"a", "c"};
    Get<ICommandsProcessor>().Execute(RemoveOffersCommand{{"a"}}).Forget();
    ASSERT_EQ(offers.ActiveOffers.size(), 1u);
    EXPECT_EQ(offers.ActiveOffers[0]->ID, "b");
    EXPECT_EQ(offers.CompletedOffers, std::vector<std::string>{"c"});
}

}  // namespace
}  // namespace game
