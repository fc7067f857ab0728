/*
 * Plays the lives of live events against a moving clock: a test loads small configs, activates
 * events, then lets time pass, travels between islands or restarts the game. The outcome is read
 * from three places: the status of the event, its saved record in Section, and the story of
 * callbacks and windows, which TakeStory hands over and empties. Handlers in On make a chosen
 * callback throw, to show that one broken event harms neither its record nor its neighbours. Times
 * add up within a test, so each Pass has to be read as a point on the event's cycle.
 */
#include "liveops/live_ops_rig.h"
#include "save/sections/offers_data.h"
#include "simulation/game_state.h"
#include "tutorial/assets/tutorial_info.h"

namespace game {
namespace {

using namespace engine;

// Unless the fields say otherwise, the event runs for 100 seconds and pauses for 900, from its first launch on, at home
// and without an end.
std::string Event(const std::string& id, const std::string& fields = "{}") {
    // One cycle lasts 100 + 900 = 1000 seconds, so without other fields the second run begins 1000
    // seconds after the launch. The numbers given to Pass in the tests below rest on this sum.
    Json record = Json::Parse(R"({"$type": "LiveOpsConfig", "Type": "MiniLiveOps", "Duration": 100, "Cooldown": 900,
        "MaxRepeatCount": -1, "IslandIds": ["Main"], "LastChanceDuration": 50, "ReminderShowCountdown": 60})");
    record["Id"] = id;
    // The fields come without their outer braces, and the default "{}" is turned into nothing so
    // that the result is still one valid object. They are written last and therefore replace the
    // defaults, "$type" included.
    const Json changes = Json::Parse("{" + (fields == "{}" ? "" : fields) + "}");
    for (const auto& [name, value] : changes.AsObject()) record[name] = value;
    return record.ToText();
}

class StatusMachineTest : public LiveOpsRig {
protected:
    // The event "a", launched.
    void Begin(const std::string& fields = "{}") {
        Load(Event("a", fields));
        Machine().Activate("a");
        // What the launch itself told is dropped, so a test that uses Begin compares only what
        // follows.
        Story.clear();
    }
};

TEST_F(StatusMachineTest, AnEventRunsRestsRepeatsAndRetires) {
    Load(Event("a", R"("MaxRepeatCount": 2, "GroupTag": "t")") + "," + Event("b", R"("GroupTag": "t")"));
    Machine().Activate("a");
    // Activating a running event again, or an id without a config, must leave no trace in the
    // story.
    Machine().Activate("a");
    Machine().Activate("unknown");
    EXPECT_EQ(TakeStory(), "a.Init a.Activated a.Window");
    // Second 101 lies just past the end of the run. With 950 more the clock stands at 1051, which
    // is 51 seconds into the second run, so 49 remain. The last 50 lead to 1101, past the end of
    // that run, and as it was the second of two, the record goes instead of resting.
    Pass(101);
    EXPECT_EQ(StatusOf("a"), Status::Cooldown);
    Pass(950);
    EXPECT_EQ(Machine().TryGetProcessor("a")->GetRemainingTime(), 49);
    Pass(50);
    EXPECT_EQ(TakeStory(), "a.Deactivated a.Init a.Activated a.Window a.Deactivated");
    EXPECT_TRUE(Section.Data->LiveOpsesData.empty());

    Machine().Activate("b");
    EXPECT_EQ(TakeStory(), "") << "the tag stays taken until a restart";
    Restart();
    // The two runs of "a" stay used up over the restart although its record is gone, so only "b"
    // can take the tag.
    Machine().Activate("a");
    Machine().Activate("b");
    EXPECT_EQ(TakeStory(), "b.Init b.Activated b.Window");
}

TEST_F(StatusMachineTest, TheLastChanceBeginsAndEndsAtHomeAndComesOncePerRun) {
    Begin(R"("LiveOpsParams": ["NeedLastChance"])");
    // While the player is away, the run stays Active long after its 100 seconds. The last chance
    // starts on the return and then has its full 50 seconds.
    Travel("rig_zoo");
    Pass(500);
    EXPECT_EQ(StatusOf("a"), Status::Active);
    Travel("MainLevel");
    EXPECT_EQ(Machine().TryGetProcessor("a")->GetRemainingTime(), 50);
    Travel("rig_zoo");
    // These 60 seconds use up the last chance, but its end too waits for the return.
    Pass(60);
    EXPECT_EQ(StatusOf("a"), Status::LastChance);
    Travel("MainLevel");
    EXPECT_EQ(TakeStory(), "a.LastChance a.LastChanceOver a.Deactivated");
    // 500, 60 and 441 make 1001 seconds: the late end has not moved the cycle, and the second run
    // has begun at 1000. After 100 more, the new run gets a last chance of its own.
    Pass(441);
    Pass(100);
    EXPECT_EQ(StatusOf("a"), Status::LastChance);
}

TEST_F(StatusMachineTest, TheClosingWindowIsAwaitedUntilThePlayerHasClosedItAndPaysNothingTwice) {
    Begin(R"("LiveOpsParams": ["ShowOnFinish"])");
    // As long as rewards are being paid, the event is held in Rewards and may not go on to its
    // closing window.
    IsPayingOut = true;
    Pass(101);
    EXPECT_EQ(StatusOf("a"), Status::Rewards);
    IsPayingOut = false;
    TutorialInfo lastRewards;
    lastRewards.ID = "TPL";
    // The finished tutorial moves the event on by itself; no time passes between this call and the
    // expected window.
    Get<IEventRouter>().Trigger<TutorialFinishedEvent>(lastRewards);
    EXPECT_EQ(TakeStory(), "a.Deactivated a.Window");
    Restart();
    // The restart shows the window again, since it was not closed, but there is no second
    // Deactivated, the step at which the event ends.
    EXPECT_EQ(TakeStory(), "a.Init a.Window");
    Travel("rig_zoo");
    // A close that is reported while the player is elsewhere does not count as the player's own,
    // and neither does the close of another event's window below. Only the plain close of the
    // window of "a" at home lets it rest.
    CloseWindowOf("a", [] { return Presence::Elsewhere; });  // the travel has closed it
    Travel("MainLevel");
    CloseWindowOf("other");
    EXPECT_EQ(TakeStory(), "") << "the request waits in its queue";
    EXPECT_EQ(StatusOf("a"), Status::WaitingLastShow);
    CloseWindowOf("a");
    EXPECT_EQ(StatusOf("a"), Status::Cooldown);
}

TEST_F(StatusMachineTest, AnEventThatLacksSomethingRestsAndKeepsWhatWasEarned) {
    Begin();
    // The count of 7 marks the record, so that a fresh one put in its place would be noticed.
    RecordOf("a").LaunchesCount = 7;
    On["a.Init"] = [] { throw std::runtime_error("a row is gone"); };
    Restart();
    // An event whose Init failed at the start gets no processor, and a later activation does not
    // force one. Its record has to stay untouched meanwhile.
    Machine().Activate("a");
    EXPECT_FALSE(Machine().TryGetProcessor("a"));
    EXPECT_TRUE(Contains(TakeErrors(), "a row is gone"));

    On.clear();
    // With the cause gone, the same record is taken up again. No time has passed, so the run is
    // still Active.
    Restart();
    EXPECT_EQ(StatusOf("a"), Status::Active);
    EXPECT_EQ(RecordOf("a").LaunchesCount, 7);
    EXPECT_EQ(Section.Data->LiveOpsesData.size(), 1u);
}

TEST_F(StatusMachineTest, AnEventThatFailsAtItsEndStillEnds) {
    Begin();
    // The exception comes in the middle of the change to Cooldown. If it stopped that change, the
    // event would try to end again on later passes.
    On["a.Deactivated"] = [] { throw std::runtime_error("no such wheel"); };
    Pass(101);
    EXPECT_EQ(StatusOf("a"), Status::Cooldown);
    EXPECT_TRUE(Contains(TakeErrors(), "no such wheel"));
}

TEST_F(StatusMachineTest, AKindWithoutAClosingWindowNeverWaitsForOne) {
    Begin(R"("Type": "Lottery", "LiveOpsParams": ["ShowOnFinish"])");
    Pass(101);
    EXPECT_EQ(StatusOf("a"), Status::Cooldown);
    // A save may already hold one of the two states of waiting for a closing window. For a kind
    // that has none nothing would ever lead out of them, so the start has to move such a record on
    // to Cooldown.
    for (Status saved : {Status::LastShow, Status::WaitingLastShow}) {
        RecordOf("a").Status = saved;
        Restart();
        EXPECT_EQ(StatusOf("a"), Status::Cooldown);
    }
    EXPECT_FALSE(Contains(TakeStory(), "Window"));
}

TEST_F(StatusMachineTest, TheNextOfAGroupStartsInTheCallInWhichTheFirstEnds) {
    // "b" stands first in the config, yet "a" runs first because it was activated first. The order
    // of activation decides within a group.
    Load(Event("b", R"("LiveOpsGroup": "g")") + "," + Event("a", R"("LiveOpsGroup": "g")"));
    Machine().Activate("a");
    Machine().Activate("b");
    EXPECT_EQ(StatusOf("b"), Status::AwaitingStart);
    Pass(101);
    EXPECT_EQ(StatusOf("b"), Status::Active);
}

TEST_F(StatusMachineTest, OneThatStartsOnlyWithTheGameWaitsForItsIslandAndShowsOncePerStart) {
    Begin(R"("LiveOpsParams": ["ShowOnRestart", "ShowOnEveryStart"])");
    // With ShowOnRestart the activation only notes the event. The restart then finds the player on
    // the wrong island, so the start is put off once more until the travel home.
    EXPECT_EQ(StatusOf("a"), Status::AwaitingStart);
    Travel("rig_zoo");
    Restart();
    EXPECT_EQ(StatusOf("a"), Status::AwaitingIsland);
    Travel("MainLevel");
    // The second arrival at home must not show the window again. After the next restart it may
    // come once more, this time without Activated, as the run is already going.
    Travel("MainLevel");
    EXPECT_EQ(TakeStory(), "a.Init a.Activated a.Window");
    Restart();
    Travel("MainLevel");
    EXPECT_EQ(TakeStory(), "a.Init a.Window");
}

TEST_F(StatusMachineTest, AClockSetBackGivesNoRunTwice) {
    Begin();
    Pass(101);
    // The clock goes back into the run (to second 51), before the launch, and a whole day. Each
    // time it returns to second 101, so no round may add a launch; only the 900 seconds after the
    // loop lead to the second run, at 1001.
    for (double back : {50.0, 1000.0, 86'400.0}) {
        Pass(-back);
        Restart();
        Pass(back);
    }
    EXPECT_EQ(RecordOf("a").LaunchesCount, 1);
    Pass(900);
    EXPECT_EQ(RecordOf("a").LaunchesCount, 2);
}

TEST_F(StatusMachineTest, TheReminderComesOnceAndOnlyToWhoIsThere) {
    Begin(R"("LiveOpsParams": ["ShowFinishReminder", "IgnoreShowOnStart"])");
    // The reminder is due with 60 seconds left, which is second 40 of the run. At 39.5 it must not
    // come yet, and the pass to 40.5 must not repeat it.
    Pass(39.5);
    EXPECT_EQ(TakeStory(), "");
    // The flag is cleared just before the reminder, so it can only be the reminder that sets it
    // again.
    Get<GameState>().IsDirty = false;
    Pass(0.5);
    EXPECT_TRUE(Get<GameState>().IsDirty);
    Pass(0.5);
    EXPECT_EQ(TakeStory(), "a.Window");
    // This leads from 40.5 to 1000.5, into the second run. The next 70 seconds jump over the
    // reminder at 1040 and land with 29.5 left: it counts as shown, but no window opens for a
    // moment the player has missed.
    Pass(1000 - 40);
    Pass(70);
    EXPECT_TRUE(RecordOf("a").FinishReminderShowed);
    EXPECT_EQ(TakeStory(), "a.Deactivated a.Init a.Activated");
}

TEST_F(StatusMachineTest, AFailingEventStopsNeitherTheOthersNorLaterPasses) {
    Load(Event("a") + "," + Event("b"));
    Machine().Activate("a");
    Machine().Activate("b");
    // "a" fails in the same pass in which "b" has to end. At second 1001 "a" must start again as
    // if nothing had happened.
    On["a.Deactivated"] = [] { throw std::runtime_error("broken"); };
    Pass(101);
    EXPECT_TRUE(Contains(TakeErrors(), "broken"));
    EXPECT_EQ(StatusOf("b"), Status::Cooldown);
    On.clear();
    Pass(900);
    EXPECT_EQ(RecordOf("a").LaunchesCount, 2);
}

TEST_F(StatusMachineTest, RecordsThatRetireUnderTheWalkHideNoOther) {
    std::string once = R"("MaxRepeatCount": 1)";
    // At second 101 "a" and "b" have had their one run and leave the list, while "long" has
    // exactly 161 - 101 = 60 seconds left and needs its reminder. A walk that loses its place
    // after a removal would skip one of the three.
    Load(Event("long", R"("Duration": 161, "LiveOpsParams": ["ShowFinishReminder"])") + "," + Event("a", once) + "," +
         Event("b", once));
    for (const char* id : {"long", "a", "b"}) Machine().Activate(id);
    Pass(101);
    EXPECT_EQ(Section.Data->LiveOpsesData.size(), 1u);
    EXPECT_EQ(Story.back(), "long.Window");
}

TEST_F(StatusMachineTest, FaultyConfigsAndRecordsAreLeftOut) {
    // "endless" would have a cycle of 0 seconds and "adrift" names an expedition that does not
    // exist. Each costs one error on loading, and activating them later does nothing.
    Load(Event("a") + "," + Event("b") + "," + Event("endless", R"("Duration": 0, "Cooldown": 0)") + "," +
         Event("adrift", R"("$type": "LiveOpsIslandConfig", "Type": "Islands", "ExpeditionID": "nowhere")"));
    EXPECT_EQ(Game.Errors.size(), 2u);
    for (const char* id : {"endless", "adrift"}) Machine().Activate(id);
    EXPECT_EQ(TakeStory(), "");

    // Writes records straight into the save, past the checks of Activate, and adds to the list
    // without looking for the same id.
    auto save = [this](std::shared_ptr<BaseLiveOpsData> record, const char* id, int launches) {
        record->ID = id;
        record->LaunchesCount = launches;
        Section.Data->LiveOpsesData.push_back(record);
    };
    // Of these four only one may survive the restart. "gone" has no config, the record of "b" is
    // of the lottery's type while its config is a MiniLiveOps, and of the two for "a" the one with
    // 7 launches stays.
    save(std::make_shared<IslandData>(), "a", 1);
    save(std::make_shared<IslandData>(), "gone", 1);
    save(std::make_shared<LotteryData>(), "b", 1);
    save(std::make_shared<IslandData>(), "a", 7);
    Restart();
    ASSERT_EQ(Section.Data->LiveOpsesData.size(), 1u);
    EXPECT_EQ(RecordOf("a").LaunchesCount, 7);
    EXPECT_TRUE(Game.HasLogged("remove_duplicate"));
    EXPECT_TRUE(Contains(TakeErrors(), "LiveOps config with id gone not found"));
}

TEST_F(StatusMachineTest, WhatIsBoundStartsOutOfItsCooldownAndEndsWithItsCarrier) {
    Load(Event("a", R"("BindedActivatables": ["pass", "deal"])") + "," +
         Event("pass", R"("Duration": 300, "Cooldown": 5000)") + R"(, {"$type": "OfferCommonConfig", "Id": "deal"})");
    Machine().Activate("a");
    EXPECT_EQ(StatusOf("pass"), Status::Active);
    // The end of "a" at second 100 ends "pass" too, although that would have run for 300, and
    // stops the offer.
    Pass(101);
    EXPECT_EQ(StatusOf("pass"), Status::Cooldown);
    EXPECT_EQ(std::exchange(Offers.Calls, ""), "launch deal;stop deal;");

    // A one-time offer has no cycle to shift.
    auto deal = std::make_shared<BaseOfferData>();
    deal->ID = "deal";
    deal->Status = OfferStatus::Cooldown;
    Get<OffersDataProvider>().Data->ActiveOffers.push_back(deal);
    // At second 1001 "a" is in its second run. "pass" runs with it despite its cooldown of 5000,
    // and has 300 - 1 = 299 seconds left, counted from the start of "a" at 1000. The resting offer
    // gets that same moment as its expiration date, hence one second ago.
    Pass(900);
    EXPECT_EQ(StatusOf("pass"), Status::Active);
    EXPECT_EQ(Machine().TryGetProcessor("pass")->GetRemainingTime(), 299);
    EXPECT_EQ(Offers.Calls, "pass;");
    EXPECT_EQ(deal->ExpirationDate, Get<ITimeService>().Current() - TimeSpan::FromSeconds(1));
}

TEST_F(StatusMachineTest, OneThatRepeatsByTriggerWaitsForItAndStopsWhenDeactivated) {
    Begin(R"("RepeatingByTrigger": true, "ActivationTriggers": ["Date"], "ActivationTriggersParams": [""])");
    Pass(101);
    // An activation during the cooldown is lost: it neither starts a run nor is remembered when
    // the rest is over.
    Machine().Activate("a");
    Pass(2000);
    EXPECT_EQ(StatusOf("a"), Status::AwaitingTrigger);
    // After the cooldown the same call is the awaited trigger, and the run gets its full 100
    // seconds from now.
    Machine().Activate("a");
    EXPECT_EQ(Machine().TryGetProcessor("a")->GetRemainingTime(), 100);
    // Marking alone does not cut the run short, so Complete ends it. The next Process then files
    // the id as completed, where an unmarked event would go on to its next rest.
    Machine().MarkDeactivated("a");
    Machine().Complete("a");
    Machine().Process(LiveOpsProcessMode::Default);
    EXPECT_EQ(Section.Data->CompletedLiveOpses, std::vector<std::string>{"a"});
}

}  // namespace

}  // namespace game
