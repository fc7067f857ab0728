/*
 * Runs the debug cheats for events, passes, quests and offers on the shipped content. Cheat
 * returns the errors that a call logs, and the results are read from the processor of the running
 * event or pass, from the wallet or from the log. Many cheats need their event to be running, so a
 * test often tries one without it first, then starts the event and goes on. Processors belong to a
 * session and are asked for again after a restart.
 */
#include <algorithm>

#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "features/floating/floating_service.h"
#include "features/progression/battle_pass/battle_pass_service.h"
#include "features/progression/quests/quest_service.h"
#include "liveops/events/sand/lottery_service.h"
#include "liveops/events/sweets/dovoredo_varu_service.h"
#include "liveops/events/tour/pelko_show_service.h"
#include "offers/board/entity_offer_service.h"
#include "save/config/world/quest_configs.h"
#include "save/wallet/i_wallet.h"
#include "simulation/game_state.h"
#include "simulation/time/i_time_service.h"
#include "support/game/cheats.h"
#include "support/game_fixture.h"

namespace game::event_cheats_test {

using namespace engine;

// Uses the shipped events, whose calendar doesn't matter here.
class EventCheatsTest : public GameTest {
protected:
    // The errors that it logs.
    std::string Cheat(std::string_view label, const std::vector<std::string>& values = {}) {
        RunCheat(Game, label, values);
        return Join(std::exchange(Game.Errors, {}), "\n");
    }
    // Gives null when no event of this service is running, which some checks rely on. Start the
    // event before using the result.
    template <class Service>
    auto* Running() {
        return Get<Service>().GetActiveProcessor();
    }
    // The id must belong to a pass that has a processor, since the result is dereferenced at once.
    BattlePassProcessor& Pass(std::string_view id) { return *Get<BattlePassService>().TryGetProcessor(id); }
};

TEST_F(EventCheatsTest, AnEventRunsWithItsPassForTheTimeAsked) {
    EXPECT_EQ(Cheat("Start Live Ops", {"event_none"}), "Failed to activate live ops service.");
    // The second value is the duration in seconds. Without it, the event gets the duration from
    // its config.
    EXPECT_EQ(Cheat("Start Live Ops", {"event_tour", "3600"}), "");
    PelkoShowProcessor& tour = *Running<PelkoShowService>();
    // The two seconds allow for the time that passes between the start and the check.
    EXPECT_NEAR(tour.GetRemainingTime(), 3600, 2);
    EXPECT_TRUE(Pass("pass_tour").IsRunning());
    EXPECT_EQ(tour.Data().LaunchesCount, 1);

    // Starting an event that is running keeps its progress but gives it its full time again.
    Cheat("Add PelkoShowCurrency", {"3"});
    int fuel = Held("PelkoShowCurrency");
    EXPECT_EQ(Cheat("Start Live Ops", {"event_tour"}), "");
    EXPECT_NEAR(tour.GetRemainingTime(), tour.Config().Duration, 2);
    EXPECT_EQ(Held("PelkoShowCurrency"), fuel);
    // Still 1, as extending a running event is no new launch.
    EXPECT_EQ(tour.Data().LaunchesCount, 1);

    // Another event of its kind replaces it, also after a restart.
    EXPECT_EQ(Cheat("Start Live Ops", {"event_sand"}), "");
    EXPECT_FALSE(tour.IsRunning() || Pass("pass_tour").IsRunning());
    // The tour and its pass are references into the old session, so everything below is looked up
    // anew.
    Game.Restart();
    EXPECT_TRUE(Running<LotteryService>() && Pass("pass_sand").IsRunning() && !Running<PelkoShowService>());

    EXPECT_EQ(Cheat("Get LiveOps Info", {"event_sand"}), "");
    EXPECT_TRUE(Game.HasLogged("LiveOps event_sand is active. Status = Active, "));
}

TEST_F(EventCheatsTest, DrawsThatOnlyCountLeaveTheWheelAsItIs) {
    // The simulation needs the data of a running lottery.
    EXPECT_EQ(Cheat("GetSpinRewards", {"5"}), "Lottery data not found");
    Cheat("Start Live Ops", {"event_sand"});
    LotteryProcessor& lottery = *Running<LotteryService>();
    // With the first two elements gone, the report must begin at index 2. It also gives the
    // simulation something that it could spoil: 500 draws have to leave both this list and the
    // tickets as they were.
    lottery.Data().RemovedElementsIndices = {0, 1};
    int tickets = lottery.TicketsCount();
    EXPECT_EQ(Cheat("GetSpinRewards", {"500"}), "");
    EXPECT_EQ(lottery.Data().RemovedElementsIndices, (std::vector{0, 1}));
    EXPECT_EQ(lottery.TicketsCount(), tickets);
    EXPECT_TRUE(Game.HasLogged("Lottery Reward Info for 500 spins:\nIndex: 2, Reward: "));
}

TEST_F(EventCheatsTest, TheReelsShowWhatWasChosen) {
    // Without its event this cheat throws instead of logging an error.
    EXPECT_THROW(Cheat("DovoredoVaruCheats/Add Tickets"), std::runtime_error);
    Cheat("Start Live Ops", {"event_sweets"});
    Cheat("DovoredoVaruCheats/Add Tickets");
    // The unknown id is dropped before the list is cut to three. That leaves star, star, star,
    // coin, so the coin is what falls away and the three reels all show stars.
    EXPECT_EQ(Cheat("Set as next result", {"symbol_star;nothing;symbol_star;symbol_star;symbol_coin"}),
              "There is no spin result with id nothing");
    EXPECT_TRUE(Game.HasLogged("Too much elements - use 3 first"));
    const SlotMachineResult result = Running<DovoredoVaruService>()->SlotMachine().Use();
    for (int reel = 0; reel < 3; ++reel) EXPECT_EQ(result.Result.at(reel), "symbol_star");
    Cheat("Remove All Tickets");
    EXPECT_EQ(Held("DovoredoVaruCurrency"), 0);
}

TEST_F(EventCheatsTest, PassesClimbLevelByLevelToTheirEnd) {
    EXPECT_EQ(Cheat("Start Battle Pass", {"pass_post"}), "");
    BattlePassProcessor& pass = Pass("pass_post");
    int level = pass.RuntimeData().CurrentLevel();
    Cheat("BattlePassCheats/Add level");
    EXPECT_EQ(pass.RuntimeData().CurrentLevel(), level + 1);
    Cheat("Open all levels");
    EXPECT_TRUE(pass.FinalLevelReached());
    // At the last level there is nothing to add, and that is no error.
    EXPECT_EQ(Cheat("BattlePassCheats/Add level"), "");
    Cheat("Reset all levels (temporary don't working)");
    // Whatever the label says, the pass is back at the level it started from.
    EXPECT_EQ(pass.RuntimeData().CurrentLevel(), level);
}

TEST_F(EventCheatsTest, AMadeUpQuestPaysAndIsForgottenWithTheRun) {
    // Made-up quests are known by the name in their config, which they share.
    auto fakes = [this] {
        return std::ranges::count_if(Get<QuestService>().ProgressQuests(),
                                     [](const QuestPtr& quest) { return quest->Config->Name == "Fake quest"; });
    };
    Cheat("Add fake P quest", {"MergeQuest", "2", ""});
    // The targets differ so that one step of progress tells them apart: the quest for 1 is done,
    // pays coins and leaves the list, while the quest for 2 stays at half.
    Cheat("Add fake P quest", {"MergeQuest", "1", ""});
    EXPECT_EQ(fakes(), 2);
    int coins = Held("Soft");
    Cheat("Add 1 quest progress (Progressive)");
    EXPECT_EQ(fakes(), 1);
    EXPECT_GT(Held("Soft"), coins);
    // The first value is a class name that is looked up while the game runs, so a wrong one shows
    // up as an error.
    EXPECT_TRUE(Contains(Cheat("Add fake P quest", {"NoSuchQuest", "1", ""}), "Class NoSuchQuest not found"));
    Game.Restart();
    EXPECT_EQ(fakes(), 0);
}

TEST_F(EventCheatsTest, OffersAnswerByTheirIds) {
    EXPECT_EQ(Cheat("Start offer", {"offer_none"}), "Offer config could not be found.");
    EXPECT_EQ(Cheat("GetOfferInfo", {"offer_welcome"}), "");
    EXPECT_TRUE(Game.HasLogged("Offer offer_welcome is not found in list of active offers.\n"));
    EXPECT_EQ(Cheat("Create offer", {"5", "5", "offer_none"}), "[CHEATS] Not found offer config with id offer_none");

    // The value is a sum of flags: 3 = 1 + 2 sets IgnoreAlreadySpawned and IgnoreSameTriggerDelay
    // and leaves the rest off.
    Cheat("Override offers flags", {"3"});
    using enum EntityOfferOverrideFlags;
    const auto& offers = Get<EntityOfferService>();
    EXPECT_TRUE(offers.HasOverrideFlag(IgnoreSameTriggerDelay) && !offers.HasOverrideFlag(IgnoreProbability));
    EXPECT_TRUE(Game.HasLogged("Possible overrides: IgnoreAlreadySpawned=1, IgnoreSameTriggerDelay=2, "));
    // -1 has every bit set, so it turns on all flags at once.
    Cheat("Override offers flags", {"-1"});
    EXPECT_TRUE(offers.HasOverrideFlag(IgnoreMissingCategory));
}

TEST_F(EventCheatsTest, AGiftAskedForIsOneOfItsWave) {
    Cheat("Get to level", {"6"});
    // Read after the level is reached, since the cheat before it may change the number.
    const int left = Get<FloatingService>().GiftsToSpawn();
    EXPECT_EQ(Cheat("Spawn floating gift"), "");
    // The gift is taken from those still to come, not added to them.
    EXPECT_EQ(Get<FloatingService>().GiftsToSpawn(), left - 1);
}

TEST_F(EventCheatsTest, FloatingTimeMovesTheClockToo) {
    DateTime before = Get<ITimeService>().Current();
    EXPECT_EQ(Cheat("FloatingCheats/Add seconds", {"600"}), "");
    // The game's clock itself must move, with two seconds allowed for the run.
    EXPECT_NEAR((Get<ITimeService>().Current() - before).TotalSeconds(), 600, 2);
}

}  // namespace game::event_cheats_test
