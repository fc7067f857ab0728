#include <random>

#include "engine/strings/format.h"
#include "liveops/framework/machine/activateable_utils.h"
#include "liveops/live_ops_rig.h"
#include "simulation/game_state.h"

namespace game {
namespace {

using namespace engine;

constexpr int kHour = 3600;
constexpr int kDay = 24 * kHour;

// The whole calendar, as docs/how/live_ops.md has it. A row stands in for its event until that is shipped.
struct PlannedEvent {
    std::string Id;
    int FirstDay, Run, Cycle;  // in January 2022; days
    std::string Group, Maps, Params, Bound = {};
};

std::vector<PlannedEvent> PlannedCalendar() {
    const std::string home = R"("Main")", island = R"("LiveOpsIsland")", lastChance = R"("NeedLastChance")";
    std::vector<PlannedEvent> rows;
    for (int day = 3; std::string name : {"tour", "sweets", "sand"}) {
        rows.push_back({"event_" + name, day, 7, 21, "main", home, lastChance, "\"pass_" + name + '"'});
        rows.push_back({"pass_" + name, std::exchange(day, day + 7), 7, 21, "pass", home, lastChance});
    }
    for (int day = 3; std::string name : {"cloud", "reef"}) {
        rows.push_back(
            {"island_" + name, day, 7, 28, "island", home + "," + island, lastChance, "\"pass_" + name + '"'});
        rows.push_back({"pass_" + name, std::exchange(day, day + 14), 7, 28, "", island, lastChance});
    }
    rows.push_back({"park_dew", 10, 7, 28, "park", home, lastChance});
    rows.push_back({"park_dusk", 24, 7, 28, "park", home, lastChance});
    rows.push_back({"pass_post", 3, 14, 28, "season", home, R"("ShowOnFinish")"});
    rows.push_back({"pass_picnic", 17, 14, 28, "season", home, R"("ShowOnFinish")"});
    for (int i = 1; i <= 7; ++i)
        rows.push_back({Format("mini_{0}", i), 1 + 2 * i, 2, 14, "mini", home, R"("ShowOnFinish")"});
    return rows;
}

std::string UnshippedRecords() {
    ConfigRecords shipped = ShippedConfigWith("[]");
    std::vector<std::string> records;
    for (const PlannedEvent& row : PlannedCalendar()) {
        if (std::ranges::count(shipped, row.Id, &EntityWithId::Id) > 0) continue;
        records.push_back("{" +
                          Format(R"("$type": "LiveOpsConfig", "Id": "{0}", "Type": "MiniLiveOps", "MaxRepeatCount": -1,
            "ActivationTriggers": ["StartTime", "PlayerLevel"], "ActivationTriggersParams": ["04:00 {1:00}.01.2022", "14"],
            "Duration": {2}, "Cooldown": {3}, "LiveOpsGroup": "{4}", "IslandIds": [{5}], "LiveOpsParams": [{6}],
            "BindedActivatables": [{7}], "LastChanceDuration": 600)",
                                 row.Id, row.FirstDay, row.Run * kDay, (row.Cycle - row.Run) * kDay, row.Group,
                                 row.Maps, row.Params, row.Bound) +
                          "}");
    }
    records.push_back(R"({"$type": "MetaConfig", "Id": "calendar_test"})");
    return Join(records, ",");
}

bool IsScheduled(const LiveOpsConfig& config, DateTime now) {
    return ActivateableUtils::CanLaunchNow(config, {}, now).CanLaunch;
}

// What must hold whenever a player of the top level is at home, with no closing window open.
void ExpectSoundAtHome(const LiveOpsCalendar& calendar, const ILiveOpsesService& machine, DateTime now) {
    std::map<std::string, int> runningInGroup;
    for (const auto& [id, config] : calendar.Entries()) {
        const BaseLiveOpsProcessor* liveOp = machine.TryGetProcessor(id);
        if (!liveOp || !liveOp->IsRunning()) continue;
        EXPECT_TRUE(config->LiveOpsGroup.empty() || ++runningInGroup[config->LiveOpsGroup] == 1) << "collision: " << id;
        // One of another map waits there with its last chance, until its carrier ends.
        if (!liveOp->IsCurrentMapValid()) continue;
        EXPECT_TRUE(liveOp->IsPlayable() && liveOp->GetRemainingTime() >= 0) << "overdue: " << id;
        EXPECT_LE(liveOp->GetRemainingTime(), config->Duration) << "endless: " << id;
        for (const std::string& bound : config->BindedActivatables) {
            const BaseLiveOpsProcessor* pass = machine.TryGetProcessor(bound);
            if (pass && pass->IsCurrentMapValid() && liveOp->Data().Status == LiveOpsStatus::Active) {
                EXPECT_TRUE(pass->IsRunning()) << id << " without " << bound;
            }
        }
    }
    for (const auto& [id, config] : calendar.Entries()) {
        if (!IsScheduled(*config, now) || std::ranges::count(config->IslandIds, MapLevelType::Main) == 0) continue;
        const BaseLiveOpsProcessor* liveOp = machine.TryGetProcessor(id);
        EXPECT_TRUE((liveOp && liveOp->IsRunning()) || runningInGroup[config->LiveOpsGroup] > 0) << "gap: " << id;
    }
}

class CalendarTest : public LiveOpsRig {
protected:
    void SetUp() override { Load(UnshippedRecords()); }

    void BuildTriggers() {
        std::vector<const ActivateableConfig*> configs;
        for (const auto& [id, config] : Get<LiveOpsCalendar>().Entries()) configs.push_back(config);
        Get<TriggersProcessor>().AddTriggers(Get<TriggersBuilderService>().Build(ActivateableType::LiveOps, configs));
        Get<TriggersProcessor>().ProcessTriggers("StartTime");
    }
    void CloseClosingWindows() {
        for (const auto& record : std::vector(Section.Data->LiveOpsesData)) {
            if (record->Status == Status::WaitingLastShow) CloseWindowOf(record->ID);
        }
    }
};

TEST_F(CalendarTest, EachFamilyCoversItsCycleAndEachPassHasTheDatesOfItsEvent) {
    const LiveOpsCalendar& calendar = Get<LiveOpsCalendar>();
    DateTime now = DateTime::FromDate(2026, 1, 1);
    for (int hour = 0; hour < 84 * 24 && !HasFailure(); ++hour, now += TimeSpan::FromHours(1)) {
        std::map<std::string, int> scheduled;
        for (const auto& [id, config] : calendar.Entries()) {
            scheduled[config->LiveOpsGroup == "park" ? "island" : config->LiveOpsGroup] += IsScheduled(*config, now);
            for (const std::string& bound : config->BindedActivatables) {
                const LiveOpsConfig* pass = calendar.Find(bound);
                EXPECT_TRUE(!pass || IsScheduled(*pass, now) == IsScheduled(*config, now)) << bound;
            }
        }
        for (const char* family : {"main", "pass", "season", "mini", "island"})
            EXPECT_EQ(scheduled[family], 1) << family << " at " << ToText(now);
    }
}

TEST_F(CalendarTest, YearsOfVisitsTravelsAndAbsencesLeaveNoCollisionNoGapAndNothingEndless) {
    Get<MapLevelDataProvider>().Data->Level = 25;
    BuildTriggers();
    std::mt19937 chance(24);
    const DateTime end = Get<ITimeService>().Current() + TimeSpan::FromDays(5 * 365);
    while (Get<ITimeService>().Current() < end && !HasFailure()) {
        SCOPED_TRACE(ToText(Get<ITimeService>().Current()));
        if (chance() % 4 == 0) Travel(chance() % 2 ? "rig_zoo" : "rig_island");
        if (chance() % 3 == 0) {
            Game.Clock.Move(TimeSpan::FromSeconds(chance() % (chance() % 40 == 0 ? 60 * kDay : kDay)));
            Restart();
            BuildTriggers();
        }
        Pass(chance() % (chance() % 2 ? kHour : 10 * kHour));
        Travel("MainLevel");
        CloseClosingWindows();
        ExpectSoundAtHome(Get<LiveOpsCalendar>(), Machine(), Get<ITimeService>().Current());
    }
    for (const auto& [id, config] : Get<LiveOpsCalendar>().Entries()) {
        auto launches = std::ranges::count(Story, id + ".Activated");
        EXPECT_GT(launches, 15) << id;
        EXPECT_EQ(launches - std::ranges::count(Story, id + ".Deactivated"), Machine().TryGetProcessor(id)->IsRunning())
            << id;
    }
}

using ShippedCalendarTest = GameTest;

// The same with the real events, saves and windows.
TEST_F(ShippedCalendarTest, AYearOfTheRealGame) {
    Get<MapLevelDataProvider>().Data->Level = 25;
    Get<GameState>().IsDirty = true;
    Game.Wait(1);
    std::mt19937 chance(24);
    const DateTime end = Get<ITimeService>().Current() + TimeSpan::FromDays(365);
    for (int visit = 0; Get<ITimeService>().Current() < end && !HasFailure(); ++visit) {
        Game.Clock.Move(TimeSpan::FromSeconds(chance() % (visit % 30 == 29 ? 30 * kDay : 5 * kDay)));
        if (visit % 8 == 0) Game.Restart();
        SCOPED_TRACE(ToText(Get<ITimeService>().Current()));
        Game.Wait(3);  // until the next window has come
        for (int windows = 0; windows < 20; ++windows) {
            const char* way = Player.Sees("Close") ? "Close" : "Help/Panel/Content/Next";
            if (!Player.Sees(way)) break;
            Game.Wait(0.5f);
            Player.Tap(Player.Find(way));
            Game.Wait(0.5f);
        }
        ExpectSoundAtHome(Get<LiveOpsCalendar>(), Get<ILiveOpsesService>(), Get<ITimeService>().Current());
    }
    EXPECT_GT(Get<ILiveOpsesService>().TryGetProcessor("timer_penny")->Data().LaunchesCount, 8);
}

}  // namespace

}  // namespace game
