#include <random>

#include "engine/strings/format.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_provider.h"
#include "liveops/framework/machine/activateable_utils.h"
#include "liveops/live_ops_rig.h"
#include "simulation/game_state.h"

namespace game {
namespace {

using namespace engine;

constexpr int kHour = 3600;
constexpr int kDay = 24 * kHour;

bool IsScheduled(const LiveOpsConfig& config, DateTime now) {
    return ActivateableUtils::CanLaunchNow(config, {}, now).CanLaunch;
}

// Checks what must always be true while a player of the highest level is at home and no window is closing.
void ExpectSoundAtHome(const LiveOpsCalendar& calendar, const ILiveOpsesService& machine, DateTime now) {
    std::map<std::string, int> runningInGroup;
    for (const auto& [id, config] : calendar.Entries()) {
        const BaseLiveOpsProcessor* liveOp = machine.TryGetProcessor(id);
        if (!liveOp || !liveOp->IsRunning()) continue;
        EXPECT_TRUE(config->LiveOpsGroup.empty() || ++runningInGroup[config->LiveOpsGroup] == 1) << "collision: " << id;
        // An event of another map waits there in its last chance, until the event to which it belongs ends.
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
    void SetUp() override { Load(); }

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

class ShippedCalendarTest : public GameTest {
protected:
    // Automatic windows wait for this many moves.
    void PlayOn() {
        const Entities moved{Get<GameState>().Entities.front()};
        for (int move = 0; move < 5; ++move) Get<IEventProvider>().Trigger<MoveEvent>(moved);
        Game.Wait(1.5f);
    }
};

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
            constexpr const char* kWays[] = {"Close", "Help/Panel/Content/Next", "Dialogue/Next"};
            auto isOpen = [this](const char* way) { return Player.Sees(way); };
            if (std::ranges::none_of(kWays, isOpen)) PlayOn();
            const auto* way = std::ranges::find_if(kWays, isOpen);
            if (way == std::end(kWays)) break;
            Game.Wait(0.5f);
            Player.Tap(Player.Find(*way));
            Game.Wait(0.5f);
        }
        ExpectSoundAtHome(Get<LiveOpsCalendar>(), Get<ILiveOpsesService>(), Get<ITimeService>().Current());
    }
    EXPECT_GT(Get<ILiveOpsesService>().TryGetProcessor("timer_penny")->Data().LaunchesCount, 8);
}

}  // namespace

}  // namespace game
