/*
 * Checks the frame loop of the simulation, the shifted clock and the save system, each built by
 * hand from its parts. In the first group, traced systems append their steps to one string, so a
 * whole frame can be compared at once: who ran, in which order and with how many seconds. In the
 * second, the fixture itself plays the saver, the profile service and the application state, and
 * counts saves and uploads. The tests move time themselves, through the clock or the loop.
 */
#include "simulation/systems/simulation_service.h"

#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "engine/time/world_clock.h"
#include "framework/updates/persistent_frame_object.h"
#include "framework/updates/update_services.h"
#include "save/sections/cheats_data.h"
#include "save/store/i_data_saver.h"
#include "save/timers/game_clock.h"
#include "simulation/systems/save_system.h"
#include "simulation/systems/tick_update_system.h"
#include "simulation/time/local_time_service.h"
#include "startup/i_application_state.h"
#include "startup/network/data_download_settings.h"
#include "startup/network/i_player_profile_service.h"
#include "support/engine_fixture.h"

namespace game {
namespace {

using engine::DateTime;
using engine::TimeSpan;

// Takes part in init, update, clean and fallback, so one trace shows the order across these
// phases. Init and update go through Step and can be made to fail. Clean and fallback write to the
// trace directly, so they neither fail nor use up a failure that is set.
struct TracedSystem : ISimulationSystem, IInitSystem, ICleanupSystem, IFallbackSystem {
    TracedSystem(std::string& trace, char name, int order, bool isRealtime)
        : Trace(trace), Name(name), Place(order), IsRealtime(isRealtime) {}

    int Order() const override { return Place; }
    bool RealtimeOnly() const override { return IsRealtime; }
    void DoInit() override { Step("init"); }
    void DoUpdate(float seconds) override { Step(engine::ToText(seconds)); }
    void DoClean() override { Trace += engine::Format("{0}:clean ", Name); }
    void Fallback() override { Trace += engine::Format("{0}:fallback ", Name); }
    void Step(std::string what) {
        // The flag is reset before the throw, so setting it once breaks exactly one step,
        // whichever of init and update comes next.
        if (std::exchange(FailsNext, false)) throw std::runtime_error("broken");
        Trace += engine::Format("{0}:{1} ", Name, what);
    }

    // The string belongs to the fixture and is shared by the traced systems, so it has to outlive
    // them.
    std::string& Trace;
    char Name;
    int Place;
    bool IsRealtime;
    bool FailsNext = false;
};

class Simulation : public EngineTest, IApplicationState {
protected:
    Simulation() {
        State.IsInitialized = true;
        // The tick starts at the present time, so the first frame has no time to catch up on and
        // hands out 0 seconds.
        State.TickTime = Time.Current();
    }
    bool IsInGame() const override { return InGame; }
    bool HasLoadingFailed() const override { return false; }
    // Empties the trace, so a call returns only what was written since the last one. If DoUpdate
    // throws, the exchange is not reached, and the text stays in front of the next frame's.
    std::string Frame() {
        Service.DoUpdate(0.5f);
        return std::exchange(Trace, {});
    }

    bool InGame = true;
    std::string Trace;
    // The members are built from top to bottom and the later ones take references to the earlier,
    // so their order matters and Service has to come last.
    engine::SetClock Clock{DateTime::FromDate(2024, 5, 17)};
    CheatsDataProvider Cheats;
    GameClock Saved;
    LocalTimeService Time{Saved, Cheats};
    GameState State;
    TickUpdateSystem Tick{State, Time};
    TracedSystem A{Trace, 'a', 0, false}, B{Trace, 'b', 0, true}, C{Trace, 'c', 9, false};
    GeneralUpdateService Updates{Scene.Add("Frames").Add<PersistentFrameObject>()};
    // The list is not in running order. C has order 9, A and B share 0, and the traces read a, b,
    // c: the service sorts by Order.
    SimulationService Service{Updates, {&C, &A, &B, &Tick}, Time, *this, State};
};

TEST_F(Simulation, InitSystemsRunOnceInGameAndTheOthersOnceTheLevelIsThere) {
    InGame = State.IsInitialized = false;
    EXPECT_EQ(Frame(), "");
    InGame = B.FailsNext = true;
    // a is initialized before b throws. The next frame starts the init round again from a, and the
    // trace kept from this one makes "a:init" appear twice.
    EXPECT_THROW(Frame(), std::runtime_error);
    EXPECT_EQ(Frame(), "a:init a:init b:init c:init ");
    State.IsInitialized = true;
    EXPECT_EQ(Frame(), "a:0 b:0.5 c:0 a:clean b:clean c:clean ");
}

TEST_F(Simulation, TimeAwayArrivesInOneFrameAndAClockSetBackAndRightAgainGivesNone) {
    Frame();
    Clock.Move(TimeSpan::FromHours(2));
    // Two hours are 7200 seconds, and they arrive in a single update. b is realtime only and gets
    // the 0.5 seconds of the frame instead.
    EXPECT_TRUE(Frame().starts_with("a:7200 b:0.5 c:7200 "));
    // The clock goes back two hours and forward again, then the same with 400 days. If the tick
    // time followed the clock back, the way forward would count as time away, for example as 7200
    // seconds.
    for (double hours : {-2, 2, -9600, 9600}) {
        Clock.Move(TimeSpan::FromHours(hours));
        EXPECT_TRUE(Frame().starts_with("a:0 b:0.5 c:0 "));
    }
}

TEST_F(Simulation, AFailingSystemEndsOnlyItsFrame) {
    Frame();
    B.FailsNext = true;
    // c gets no update, because b fails before its turn. Still, the fallback and the cleaning
    // reach all three systems, including a, which had already run.
    EXPECT_EQ(Frame(), "a:0 a:fallback b:fallback c:fallback a:clean b:clean c:clean ");
    EXPECT_EQ(Log.Take(), "error: Error in system 2 TracedSystem: std::runtime_error: broken\n");
    EXPECT_EQ(Frame(), "a:0 b:0.5 c:0 a:clean b:clean c:clean ");
}

TEST_F(Simulation, AnInitThatNeverStopsFailingIsLeftOutInTheEnd) {
    for (int frame = 0; frame < 60; ++frame) {
        B.FailsNext = true;
        ASSERT_THROW(Frame(), std::runtime_error);
    }
    // Each of the 60 failed frames has left its "a:init " in the trace.
    Trace.clear();
    B.FailsNext = true;
    // This is failure number 61. It is logged instead of thrown, c gets its init, and the updates
    // run in the same frame. The failure is used up by the init, so b updates normally.
    EXPECT_EQ(Frame(), "a:init c:init a:0 b:0.5 c:0 a:clean b:clean c:clean ");
    EXPECT_NE(Log.Take(), "");
}

TEST_F(Simulation, ASystemThatNeverStopsFailingLosesOnlyItsOwnTurn) {
    // Tells whether c still had its update although b failed before it.
    auto frameWithoutB = [this] {
        B.FailsNext = true;
        return engine::Contains(Frame(), "c:0 ");
    };
    Frame();
    // For 60 failures in a row b takes the rest of the frame with it. From the next one on only
    // its own turn is lost, and nothing is logged.
    for (int frame = 0; frame < 60; ++frame) ASSERT_FALSE(frameWithoutB()) << frame;
    Log.Take();
    for (int frame = 0; frame < 3; ++frame) EXPECT_TRUE(frameWithoutB());
    EXPECT_EQ(Log.Take(), "");

    // One good update starts the count anew, so the failure after it ends the frame again.
    EXPECT_EQ(Frame(), "a:0 b:0.5 c:0 a:clean b:clean c:clean ");
    EXPECT_FALSE(frameWithoutB());
    Log.Take();
}

TEST_F(Simulation, TheClockIsShiftedByTheSavedOffset) {
    Cheats.Data = CheatsData{3600};
    Time.Initialize();
    EXPECT_EQ(Time.Current() - engine::UtcNow(), TimeSpan::FromHours(1));
    // The offset is in seconds and adds up: 3600 saved and -3600 added leave 0.
    Time.AddTime(-3600);
    EXPECT_EQ(Time.Current(), engine::UtcNow());
    EXPECT_EQ(Cheats.Data->AdditionalTime, 0);
}

TEST(TimeService, DaysSinceTheOriginAreCutTowardZero) {
    EXPECT_EQ(ITimeService::DaySinceOrigin(DateTime::FromDate(2022, 1, 2)), 1);
    // Day 0 is January 1, 2022. Noon of the day before is half a day earlier, and -0.5 is cut to
    // 0, where rounding down would give -1.
    EXPECT_EQ(ITimeService::DaySinceOrigin(DateTime::FromDate(2021, 12, 31, 12)), 0);
    EXPECT_EQ(ITimeService::DaySinceOrigin(DateTime::FromDate(2021, 12, 31)), -1);
}

class Saving : public EngineTest, IDataSaver, IPlayerProfileService, IApplicationState {
protected:
    bool IsInGame() const override { return true; }
    bool HasLoadingFailed() const override { return IsHalfLoaded; }
    engine::Task<> LoadAsync() override { return engine::DoneTask(); }
    // Counts saves when they start, not when they end. If Slow is set, its task is returned and
    // the test decides when and how the save ends.
    engine::Task<> SaveAsync() override { return ++Saves, Slow ? Slow->Task() : engine::DoneTask(); }
    void AddProvider(ISaveDataProvider&) override {}
    void RemoveProvider(ISaveDataProvider&) override {}
    const std::string* Save() const override { return nullptr; }
    void LeaveSave() override {}
    int MailsCount() const override { return 0; }
    engine::Task<SetNameResponse> SetName() override { return engine::DoneTask(SetNameResponse()); }
    engine::Task<PlayerProfileLoadResponse> LoadPlayerProfile() override {
        return engine::DoneTask(PlayerProfileLoadResponse());
    }
    engine::Task<PlayerProfileSaveResponse> SavePlayerProfile() override {
        return ++Uploads, engine::DoneTask(PlayerProfileSaveResponse{true});
    }
    void ChangeAndUpdate() {
        State.IsDirty = true;
        System.DoUpdate(0);
    }

    bool IsHalfLoaded = false;
    int Saves = 0;
    int Uploads = 0;
    std::optional<engine::TaskSource<>> Slow;
    GameState State;
    DataDownloadSettings Settings{.UseRemoteSave = true, .SaveCooldown = 60};
    SaveSystem System{*this, State, Settings, *this, *this};
};

TEST_F(Saving, AChangeDuringASaveIsWrittenByTheNext) {
    Slow.emplace();
    ChangeAndUpdate();
    // The first save is still open here, so this change must not start a second one.
    ChangeAndUpdate();
    EXPECT_EQ(Saves, 1);
    Slow->TrySet();
    System.DoUpdate(0);
    // Gives the system a second turn, in case the first only takes note that the old save has
    // ended.
    System.DoUpdate(0);
    EXPECT_EQ(Saves, 2);
}

TEST_F(Saving, AnEntityThatIsMarkedAsChangedIsReasonEnough) {
    // IsDirty stays false, so the entry in the list of dirty states is the only reason to save.
    State.DirtyStates.Add(nullptr, EntityDirtyState::Update);
    System.DoUpdate(0);
    EXPECT_EQ(Saves, 1);
}

TEST_F(Saving, AFailedSaveIsLoggedAndTriedAgain) {
    Slow.emplace().TryFail(std::make_exception_ptr(std::runtime_error("disk full")));
    ChangeAndUpdate();
    EXPECT_NE(Log.Take().find("disk full"), std::string::npos);
    Slow.reset();
    // The next try does not come at once, so the count is still 1. It has come once 2.1 seconds
    // have passed.
    System.DoUpdate(0);
    EXPECT_EQ(Saves, 1);
    Loop.RunFrame(2.1f);
    System.DoUpdate(0);
    EXPECT_EQ(Saves, 2);
    EXPECT_FALSE(State.IsDirty);
}

TEST_F(Saving, AHalfLoadedLevelIsNotSaved) {
    IsHalfLoaded = true;
    // 500 seconds are far more than two cooldowns of 60, so time alone would not hold back an
    // upload, and the sum below covers both counters.
    Loop.RunFrame(500);
    ChangeAndUpdate();
    EXPECT_EQ(Saves + Uploads, 0);
}

TEST_F(Saving, TheFirstUploadWaitsTwoCooldownsAndLaterOnesOne) {
    // The steps add up to 119, 121, 180 and 182 seconds. The first upload is due after 120 and
    // happens at 121; the next is due 60 seconds later, at 181, so there is none at 180 and one at
    // 182.
    for (auto [seconds, uploads] : {std::pair{119, 0}, {2, 1}, {59, 1}, {2, 2}}) {
        Loop.RunFrame(seconds);
        ChangeAndUpdate();
        EXPECT_EQ(Uploads, uploads);
    }
}

}  // namespace
}  // namespace game
