/*
 * Sends currency changes, created items, tour steps and performance samples through a running game
 * and compares the events that come out, mostly by fragments of their JSON text. EventsOf(Game,
 * name) gives the parameter texts of one event, oldest first, while RecordedReports.Sent keeps
 * different events together in the order of sending. A test that checks order or count clears Sent
 * first and holds it by reference, so that later events appear in it. The later tests cover totals
 * and launches that must outlive a restart, failed commands, and senders that fail while the game
 * plays or starts.
 */
#include "services/analytics/analytics_service.h"

#include "board/merging/merge_command.h"
#include "engine/device/device.h"
#include "engine/device/reports.h"
#include "engine/scene/template.h"
#include "engine/strings/strings.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_provider.h"
#include "save/config/config_manager.h"
#include "save/sections/player_data.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/currency_event_data.h"
#include "services/analytics/data/analytics_data_provider.h"
#include "services/analytics/errors/command_exception_service.h"
#include "services/analytics/i_fps_counter.h"
#include "services/analytics/info_panel_view.h"
#include "simulation/entities/game_entity.h"
#include "support/game_fixture.h"
#include "support/server/request_signing.h"
#include "support/shipped_config.h"

namespace game {
namespace {

class Analytics : public GameTest {
protected:
    // Compares the event's own parameters. The global ones come after them.
    void ExpectLast(std::string_view event, std::string_view parameters) {
        std::vector<std::string> sent = EventsOf(Game, event);
        // back() on an empty vector is undefined, so the check must stop here. ASSERT leaves this
        // helper only; the calling test goes on.
        ASSERT_FALSE(sent.empty()) << event;
        EXPECT_TRUE(engine::Contains(sent.back(), parameters)) << sent.back();
    }
};

TEST_F(Analytics, EachCurrencyHasItsOwnEvent) {
    const struct {
        const char* Currency;
        bool IsAdded;
        const char* Event;
        const char* Parameters;
    } cases[] = {
        {"Soft", true, "soft_currency", R"("category":"why","item_id":"thing","screen":"here","value":5)"},
        {"Hard", false, "hard_currency", R"("category":"why","item_id":"thing","screen":"here","value":-5)"},
        {"Wands", true, "wand_currency", R"("category":"why","item_id":"thing","screen":"here","value":5)"},
        {"MainEnergy", false, "energy", R"("category":"why","item_id":"thing","screen":"here","value":-5)"},
        {"LiveOpsIslandEnergy", true, "island_energy", R"("category":"why","item_id":"thing","value":5)"},
        {"BigSortTool", true, "help_item", R"("help_item_id":"big_magnet","value":5,"result":"get")"},
        {"HealingItemsCurrency", false, "item_flow",
         R"("item_id":"HealingItemsCurrency","is_activated":1,"action":"why","value":-5,"location":"MainLevel","box_name":"here")"},
    };
    // The amount passed is 5 in each row and the IsAdded flag gives it its sign: Hard with false
    // is reported as -5. The same three texts land under different keys: "why" is the category of
    // a currency but the action of an item_flow, where "here" becomes box_name. The island energy
    // has no screen, and BigSortTool is reported as big_magnet.
    for (const auto& one : cases) {
        Get<AnalyticsService>().SendCurrency(one.Currency, 5, {one.IsAdded, "thing", "why", "here"});
        ExpectLast(one.Event, one.Parameters);
    }
}

TEST_F(Analytics, SomeChangesAreNotReported) {
    // The whole recorded list is compared, so an event of any name would fail the test, not just a
    // currency event.
    engine::Json before = StateOf(Game).At("events");
    Get<AnalyticsService>().SendCurrency("Experience", 5, {.IsAdded = true});
    Get<AnalyticsService>().SendCurrency("SmallSortTool", 1, {.IsAdded = false});
    EXPECT_EQ(StateOf(Game).At("events"), before);
}

TEST_F(Analytics, ToolsShareOneEventAfterTheOtherCurrencies) {
    // Drops what was sent before this point; the size and the index below count from here.
    auto& sent = Get<engine::RecordedReports>().Sent;
    sent.clear();
    // Soft stands between the two tools in the list, yet its event is sent first. The tools follow
    // in one event, their ids and amounts joined by a slash in list order: 2 and 1, taken away,
    // become "-2/-1". The soft event writes the source as bush_berry_m_1_1, while the tools event
    // keeps the id as it was given.
    Get<AnalyticsService>().SendCurrency(RewardEntries{{"tool_saw", 2}, {"Soft", 5}, {"tool_axe", 1}},
                                         {false, "bush_berry_1_1", "why", "here"});
    ASSERT_EQ(sent.size(), 2u);
    EXPECT_EQ(sent[1].Name, "tools_currency");
    ExpectLast("soft_currency", R"("item_id":"bush_berry_m_1_1")");
    ExpectLast("tools_currency",
               R"({"tool":"tool_saw/tool_axe","category":"why","item_id":"bush_berry_1_1","screen":"here",)"
               R"("value":"-2/-1"})");
}

TEST_F(Analytics, ItemsAreGroupedByIdInTheOrderOfTheirFirstAppearance) {
    Entities items{PutEntity(Game, {4, 4}, "bush_berry_1_2"), PutEntity(Game, {4, 5}, "berry_1"),
                   PutEntity(Game, {4, 6}, "bush_berry_1_2")};
    // This is the second item of its pair. One inactive member is enough here for the group to be
    // reported with is_activated 0.
    items[2]->IsActive = false;
    auto& sent = Get<engine::RecordedReports>().Sent;
    sent.clear();
    // An empty reason sends nothing: the four events checked below come from the second call
    // alone.
    Get<AnalyticsService>().EntitiesCreatedHandler(items, "", "box");
    Get<AnalyticsService>().EntitiesCreatedHandler(items, "why", "box");
    std::string names;
    for (const auto& event : sent) names += event.Name + " ";
    // The pair of bushes comes first, as one item_flow with value 2 and then one generator_parts
    // for each of the two. The berry between them forms the second group and adds just an
    // item_flow.
    EXPECT_EQ(names, "item_flow generator_parts generator_parts item_flow ");
    EXPECT_EQ(EventsOf(Game, "item_flow").at(0),
              R"({"chain_name":"BushChain","item_id":"bush_berry_m_1_2","is_activated":0,"action":"why","value":2,)"
              R"("location":"MainLevel","box_name":"box"})");
    ExpectLast("generator_parts",
               R"({"generator_type":"ResourceSource","generator_id":"bush_berry_m_1_2","part_lvl":2,"source":"why"})");
}

TEST_F(Analytics, TheTourIsCountedFromItsFirstStep) {
    // Positions go in counted from zero and come out counted from one, so the 4 is reported as a
    // total of 5. The remaining time does not go below zero: -3 is reported as 0.
    Get<AnalyticsService>().SendPelkoShowAction("path_point", "step", 2, 0, 4, 1, -3, "tour", engine::DateTime());
    ExpectLast("pelko_show", R"("path_number":1,"path_points_total":5,"path_points":2,"time_left":0)");
}

TEST_F(Analytics, AnActivationIsAnItemFlow) {
    // Goes through the event provider instead of calling the service, so the test also covers the
    // subscription to the event.
    Get<IEventProvider>().Trigger<EntityActivatedEvent>(PutEntity(Game, {4, 4}, "berry_1"));
    ExpectLast("item_flow", R"("item_id":"berry_1","is_activated":1,"action":"entity_activation","value":1)");
}

TEST_F(Analytics, APerformanceSampleCountsTheActiveItemsInReach) {
    // Items already on the board would otherwise appear in the counted list.
    ClearBoard(Game);
    PutEntity(Game, {4, 4}, "berry_1");
    PutEntity(Game, {4, 5}, "flower_2");
    PutEntity(Game, {4, 6}, "berry_1");
    PutEntity(Game, {4, 7}, "berry_1")->IsActive = false;
    // The rates lose their fraction and are not rounded: 59.9 is reported as 59. Of the three
    // berries one is inactive, which leaves berry_1:2 beside flower_2:1.
    Get<IFpsCounter>().ReportReady(FpsReport{59.9f, 60.2f, 3, 120});
    ExpectLast("perfomance",
               R"({"avg_fps":59,"median_fps":60,"avg_ping":0,"spikes":3,"ram":120,"board":"berry_1:2/flower_2:1",)");
}

TEST_F(Analytics, WhatIsEarnedAndSpentAddsUpOverRestarts) {
    SetCurrency(Game, "Soft", 0);
    // A copy, because the totals go on changing while the game plays and across the restart. It is
    // taken after the balance was set to 0, so that this change is not part of the differences
    // below.
    PlayerData before = *Get<PlayerDataProvider>().Data;
    SetCurrency(Game, "Soft", 30);
    Game.Restart();
    // Going from 30 to 18 spends 12. The restart in between shows that the 30 earned earlier were
    // saved.
    SetCurrency(Game, "Soft", 18);
    Get<IWallet>().AddCurrency("Soft", 5);
    // Taking back is not spending: earned stays at 30 instead of 35, and spent at 12 instead of
    // 17.
    Get<IWallet>().TakeBack("Soft", 5);  // as an undone merge does
    const PlayerData& player = *Get<PlayerDataProvider>().Data;
    EXPECT_EQ(player.SoftEarned - before.SoftEarned, 30);
    EXPECT_EQ(player.SoftSpent - before.SoftSpent, 12);
    EXPECT_EQ(player.EnergyEarned, before.EnergyEarned);
}

TEST_F(Analytics, LaunchesAndPlayDaysFollowTheCalendar) {
    const struct {
        int HoursAway, PlayDay, Launches;
    } starts[] = {{1, 1, 2}, {1, 1, 3}, {72, 2, 1}, {1, 2, 2}};
    for (auto [hours, playDay, launches] : starts) {
        Game.Wait(2);
        // Neighbouring rows have different launch numbers (2, 3, 1, 2), so from the second row on
        // the balance really changes.
        SetCurrency(Game, "Soft", launches);  // for a save
        float playtime = Get<AnalyticsDataProvider>().Data->Playtime;
        Game.Quit();
        // The clock moves between quitting and restarting, so these hours must not show up in the
        // play time. The limit of 10 seconds leaves room for the start itself.
        Game.Clock.Move(engine::TimeSpan::FromSeconds(hours * 3600));
        Game.Restart();
        const AnalyticsData& data = Get<AnalyticsDataProvider>().Updated();
        EXPECT_EQ(data.PlayDay, playDay);
        EXPECT_EQ(data.LaunchesToday, launches);
        EXPECT_GE(playtime, 2);
        EXPECT_GE(data.Playtime, playtime);
        EXPECT_LT(data.Playtime, playtime + 10) << "the time away is no play time";
    }
}

TEST_F(Analytics, AFailedCommandIsReportedWithItsItems) {
    int failures = 0;
    Get<CommandExceptionService>().CommandFailed.Add(
        [&](const HeldCommand&, const std::exception_ptr&) { ++failures; });
    EntityPtr lonely = PutEntity(Game, {4, 4}, "berry_1");
    // One item is too few for a merge. The exception does not reach the caller; it comes back as a
    // failed result.
    EXPECT_TRUE(Get<ICommandsProcessor>().Execute(MergeCommand{{lonely}, {4, 4}}).Failure());
    Game.Errors.clear();

    EXPECT_EQ(failures, 1);
    EXPECT_FALSE(Get<CommandExceptionService>().CommandsValid());
    ASSERT_EQ(EventsOf(Game, "errors").size(), 1u);
    // Three pieces of the same event are checked, because the item's JSON between them is not
    // fixed here. In these raw strings \n is a backslash and an n, as it stands in the escaped
    // JSON text.
    ExpectLast("errors", R"({"type":"command_processing_error","place":"MergeCommand",)"
                         R"("error_name":"Serialized command:\nMergeList: )");
    ExpectLast("errors", R"(\n{\"MergeList\":[{)");
    ExpectLast("errors", R"(}\n\nException:\nstd::invalid_argument: 1 items are too few)");
}

TEST_F(Analytics, AFailingSenderDoesNotDisturbTheGame) {
    Get<engine::RecordedReports>().Fails = true;
    Player.DragCell({7, 5}, {7, 6});
    Game.Wait(1);
    ASSERT_FALSE(Game.Errors.empty());
    // Takes the errors out and leaves the list empty in one step. Each of them must come from
    // sending, so a failure in the merge itself would be noticed.
    for (const std::string& error : std::exchange(Game.Errors, {})) {
        EXPECT_TRUE(error.starts_with("[Analytics]: Cant send: [")) << error;
    }
    // A report that cannot be sent does not count as a failed command, and the merge is still
    // there after the restart.
    EXPECT_TRUE(Get<CommandExceptionService>().CommandsValid());
    Game.Restart();
    EXPECT_EQ(EntityIdAt(Game, {7, 6}), "Soft_2");
}

TEST_F(Analytics, ASenderThatCannotStartDoesNotHoldUpTheStart) {
    Game.Relaunch();
    // Set after the relaunch and before the load, so that the senders already fail while they
    // start.
    Get<engine::RecordedReports>().Fails = true;
    Game.Load();
    EXPECT_EQ(std::exchange(Game.Errors, {}).size(), 2u) << "the event analytics and the app analytics";
    Player.DragCell({7, 5}, {7, 6});
    EXPECT_EQ(EntityIdAt(Game, {7, 6}), "Soft_2");
}

TEST_F(Analytics, TheInfoPanelShowsTheDeviceId) {
    Content.Write("templates/info.xml", "<Object> <InfoPanelView/> </Object>");
    auto& panel = engine::TemplateRef("info")->CopyAs<InfoPanelView>({.Injector = &Game.Services()});
    // The panel gets its text during a frame. It shows the id turned into a UUID, not the device's
    // own id.
    Game.Frames(1);
    EXPECT_NE(*panel.DeviceId, "");
    EXPECT_EQ(*panel.DeviceId, ToUuid(engine::Device::Current().Id()));
}

}  // namespace
}  // namespace game
