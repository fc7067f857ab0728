/*
 * Checks the sweet event from the odds of its reels to the gifts on its track. One test draws
 * thousands of spins from the machine alone and compares the average yield with the balance. The
 * tests on SweetsTest go through the running event and the wallet: tokens pay for spins, spins
 * bring logs and free spins, logs reach the targets of the track, and spent energy brings new
 * tokens. The last test replaces the shipped reels with small made ones, to pin down how a symbol
 * may depend on those before it.
 */
#include <array>
#include <cstdio>
#include <limits>
#include <map>

#include "engine/random/random.h"
#include "engine/strings/format.h"
#include "liveops/events/sweets/dovoredo_varu_service.h"
#include "liveops/events/sweets/dovoredo_varu_slot_machine.h"
#include "liveops/framework/i_live_opses_service.h"
#include "save/config/config_manager.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/wallet/i_wallet.h"
#include "support/game/event_dates.h"
#include "support/game_fixture.h"
#include "support/shipped_config.h"

using namespace engine;
using namespace game;

namespace {

// The shipped sweet machine, running.
class SweetsTest : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        // The clock has to reach the event's dates before the activation.
        Game.Clock.Move(UntilFirstHourOf(Game, "event_sweets"));
        Get<ILiveOpsesService>().Activate("event_sweets");
    }

    // The processor is looked up on each call and dereferenced without a check, so this works only
    // while the event is running.
    DovoredoVaruProcessor& Luck() { return *Get<DovoredoVaruService>().TryGetProcessor("event_sweets"); }
    DovoredoVaruSlotMachineHandler& Machine() { return Luck().SlotMachine(); }
    void Set(const char* currency, int amount) { Get<IWallet>().SetCurrency(currency, amount); }
};

}  // namespace

// Checks the average rewards for a token against the values for which the event was balanced.
TEST_F(GameTest, TheSweetMachineReturnsWhatItShould) {
    constexpr int kSpins = 60'000;
    const auto& event = *Get<IConfigManager>().Get<DovoredoVaruConfig>("event_sweets");
    const DovoredoVaruSlotMachine machine(event.DefaultLinesConfigs, Get<IConfigManager>());
    // A fixed seed gives the same spins on each run, so the narrow bounds below cannot fail by
    // chance.
    Random::Shared().Seed(1);
    std::map<std::string, double> won;
    int combos = 0, freeSpins = 0;
    // The bound grows during the loop: free spins that are won are played after the paid ones, and
    // those won by free spins as well. It ends because a spin wins far less than one free spin on
    // average.
    for (int spin = 0; spin < kSpins + freeSpins; ++spin) {
        const bool isFree = spin >= kSpins;
        const SlotMachineResultRewards result = machine.RewardsOf(machine.Draw({}, isFree), 1);
        // Combinations are counted on paid spins only, since free spins draw from lines of their
        // own and would blur the rate.
        combos += result.IsCombo() && !isFree;
        for (const RewardEntry& reward : result.Rewards) {
            // The divisor is the number of paid spins, also for what free spins bring, so the sum
            // is the full worth of one token. For logs the last check below takes 24 * 5.5 = 132
            // tokens, which lets a token bring between 1.74 and 2.5.
            won[reward.ResourceID] += static_cast<double>(reward.Amount) / kSpins;
            if (reward.ResourceID == Constants::kDovoredoVaruFreeSpins) freeSpins += reward.Amount;
        }
    }
    std::printf("three alike: 1 spin of %.1f; a token brings\n", static_cast<double>(kSpins) / combos);
    for (const auto& [id, amount] : won) std::printf("  %.3f %s\n", amount, id.c_str());

    // One paid spin in about 8 should show three alike; 7.3 to 8.7 is accepted.
    EXPECT_NEAR(static_cast<double>(kSpins) / combos, 8, 0.7);
    EXPECT_LT(won["MainEnergy"], 4);
    EXPECT_LT(won["DovoredoVaruFreeSpins"], 0.2);
    // With 24 tokens a day and more from the pass, a casual player gets the last gift on the fifth or sixth day.
    EXPECT_NEAR(won["DovoredoVaruLogs"] * 24 * 5.5, 280, 50);
}

TEST_F(SweetsTest, ASpinPaysByItsSymbolsAndItsMultiplier) {
    struct Case {
        std::vector<std::string> Symbols;
        const char* Currency;
        int Won;
        std::vector<int> Counts;
    };
    // The amounts hold for the multiplier 2. Three alike pay one joint prize, hence a single
    // count, while otherwise each symbol has its own: 4 + 0 + 4 = 8, with nothing for the lone
    // star. The stars have to come last, because the free spins they bring would be used before
    // tokens and upset the count of tokens.
    const Case cases[] = {
        {{"symbol_cinnamon", "symbol_cinnamon", "symbol_cinnamon"}, "DovoredoVaruLogs", 24, {24}},
        {{"symbol_cinnamon", "symbol_star", "symbol_cinnamon"}, "DovoredoVaruLogs", 8, {4, 0, 4}},
        {{"symbol_star", "symbol_star", "symbol_star"}, "DovoredoVaruFreeSpins", 6, {6}},
    };
    Set("DovoredoVaruCurrency", 100);
    Machine().SwitchMultiplier();
    ASSERT_EQ(Machine().Multiplier(), 2);
    for (const Case& test : cases) {
        const int before = Held(test.Currency), tokens = Held("DovoredoVaruCurrency");
        Machine().OverrideUseResult(test.Symbols);
        const SlotMachineResult spin = Machine().Use();
        EXPECT_EQ(spin.Result, test.Symbols);
        EXPECT_EQ(spin.Reward.RewardVisualCounts, test.Counts);
        EXPECT_EQ(Held(test.Currency), before + test.Won);
        // The price of a spin is its multiplier in tokens.
        EXPECT_EQ(Held("DovoredoVaruCurrency"), tokens - 2);
    }
    // A free spin costs no token and pays as much.
    Machine().OverrideUseResult(cases[0].Symbols);
    const int sticks = Held("DovoredoVaruLogs"), tokens = Held("DovoredoVaruCurrency");
    EXPECT_TRUE(Machine().Use().IsSuccess);
    // A free spin uses up one of the six, not two, although it pays 24 as the first case did at
    // the multiplier 2.
    EXPECT_EQ(Held("DovoredoVaruFreeSpins"), 5);
    EXPECT_EQ(Held("DovoredoVaruCurrency"), tokens);
    EXPECT_EQ(Held("DovoredoVaruLogs"), sticks + 24);
    // Three paid spins and one free one: the counter knows neither the price nor the multiplier.
    EXPECT_EQ(Luck().Data().SpinsCounter, 4);
}

TEST_F(SweetsTest, TheMultiplierStaysWithinTheTokens) {
    Set("DovoredoVaruCurrency", 8);
    // With 8 tokens the switch goes from 1 over 2 to 5 and then back to 1.
    for (int expected : {2, 5, 1, 2, 5}) {
        Machine().SwitchMultiplier();
        EXPECT_EQ(Machine().Multiplier(), expected);
    }
    // This spin costs 5 of the 8 tokens. The multiplier 5 is then out of reach and drops by
    // itself, without a switch, and the saved id follows.
    Machine().OverrideUseResult({"symbol_star", "symbol_coin", "symbol_coin"});
    EXPECT_TRUE(Machine().Use().IsSuccess);
    EXPECT_EQ(Machine().Multiplier(), 2);  // three tokens are left
    EXPECT_EQ(Luck().Data().MultiplierID, "multiplier_2");
    // The three tokens last for one spin at 2 and one at 1. The next is refused and not counted.
    EXPECT_TRUE(Machine().Use().IsSuccess);
    EXPECT_TRUE(Machine().Use().IsSuccess);
    EXPECT_EQ(Machine().Use().ErrorReason, SlotMachineUseErrorReason::NoCurrency);
    EXPECT_EQ(Luck().Data().SpinsCounter, 3);
}

TEST_F(SweetsTest, TheTrackGoesOnForEver) {
    auto& track = Luck().AdditionalRewards();
    // Level -1 stands for the time before the first reward and needs a target of 0, as
    // ReceivedRewardLevel has to have a value before anything is taken.
    EXPECT_EQ(track.GetTargetForLevel(-1), 0);
    std::vector<int> targets;
    for (int level = 4; level < 10; ++level) targets.push_back(track.GetTargetForLevel(level));
    // From 300 on, the steps repeat as 100, 200, 100, 200, which is how the track goes on after
    // its fixed levels.
    EXPECT_EQ(targets, (std::vector{180, 300, 400, 600, 700, 900}));

    // 650 logs lie past level 7, at 600, and short of level 8, at 700. The target is the next
    // level not yet reached, even though no reward has been taken so far.
    Set("DovoredoVaruLogs", 650);
    EXPECT_EQ(track.GetAdditionalRewardTarget().Level, 8);
    EXPECT_EQ(track.GetAdditionalRewardTarget().Config->Id, "sweets_cycle_1");
    // Levels 0 to 7 are open, which makes eight rewards. The ninth attempt fails and ends the
    // loop.
    int paid = 0;
    while (track.TryTakeReward().IsSuccess) ++paid;
    EXPECT_EQ(paid, 8);
    EXPECT_EQ(Luck().Data().ReceivedRewardLevel, 7);
    // At this pace level 99 would need only 14,400 logs, so the search for a target has to stop by
    // itself instead of climbing through the whole range of int.
    Set("DovoredoVaruLogs", std::numeric_limits<int>::max());
    EXPECT_LT(track.GetAdditionalRewardTarget().Level, 100);
}

TEST_F(SweetsTest, EnergyBuysTokensInBatches) {
    Set("DovoredoVaruCurrency", 0);
    // 25 points buy 2 tokens, and the rest is carried into the next row: 24 buy nothing, 1 more
    // completes a batch, and 60 make two batches with 10 left over. The token column is the
    // running total, 0, 2, 2 + 4.
    for (auto [points, tokens, rest] : {std::array{24, 0, 24}, {1, 2, 0}, {60, 6, 10}}) {
        Luck().AddProgress(points);
        EXPECT_EQ(Held("DovoredoVaruCurrency"), tokens);
        EXPECT_EQ(Luck().Data().CurrentProgress, rest);
    }
}

TEST_F(GameTest, AReelMayDependOnThoseBefore) {
    // Describes a line that yields one symbol for certain. The number of entries in "before" tells
    // the reel: none for the first, one for the second, two for the third. "ANY" accepts each
    // symbol in its place.
    auto line = [](std::string id, std::string symbol, std::string before, bool isFree = false) {
        return Format(R"({{"$type": "DovoredoVaruLineConfig", "Id": "{0}", "RewardIds": ["{1}"], "RewardWeights": [1],
                          "AutoPrecondition": [{2}], "IsForFreeSpins": {3}}})",
                      id, symbol, before, isFree ? "true" : "false");
    };
    const std::string any = R"("ANY")", two = R"("ANY", "ANY")";
    const std::string common = line("a1", "x", "") + "," + line("a2", "y", any) + "," + line("a3", "z", two) + "," +
                               line("f1", "f", "", true) + "," + line("f2", "f", any, true) + "," +
                               line("f3", "f", two, true);
    const std::vector<std::string> reels{"a1", "a2", "a3", "f1", "f2", "f3"};
    auto& configs = Get<ConfigManager>();
    // The common lines are followed by a comma, so "more" must hold at least one line or the list
    // is not valid JSON.
    auto load = [&](const std::string& more) { configs.Load(ShippedConfigWith("[" + common + "," + more + "]")); };

    // These two lines are not named in the reels; the machine has to find them in the config
    // through their conditions.
    load(line("after_x", "x", R"("x")") + "," + line("after_xx", "x", R"("x", "x")"));
    const DovoredoVaruSlotMachine machine(reels, configs);
    using Symbols = std::vector<std::string>;
    // After "x" the exact condition goes before "ANY", so the second reel gives "x" and not "y",
    // and the third "x" and not "z".
    EXPECT_EQ(machine.Draw({}, false), (Symbols{"x", "x", "x"}));
    // Symbols passed in are kept as they are and only the missing reels are drawn. The pair "x",
    // "q" has no line of its own, so the general third line answers.
    EXPECT_EQ(machine.Draw({"x", "q"}, false), (Symbols{"x", "q", "z"}));
    EXPECT_EQ(machine.Draw({"q"}, false), (Symbols{"q", "y", "z"}));
    // A free spin uses free lines only: the line after "x" fits by its condition, but is meant for
    // paid spins.
    EXPECT_EQ(machine.Draw({"x"}, true), (Symbols{"x", "f", "f"}));

    // The first has a line for the second reel after "x" but none of its own for the third, the
    // second has a condition for a fourth reel, and the third has two lines with the same
    // condition.
    for (const std::string& faulty : {
             line("leads_nowhere", "x", R"("x")"),
             line("after_the_last", "x", R"("x", "x", "x")"),
             line("twice", "x", R"("ANY", "x")") + "," + line("again", "x", R"("ANY", "x")"),
         }) {
        load(faulty);
        EXPECT_THROW(DovoredoVaruSlotMachine(reels, configs), std::invalid_argument) << faulty;
    }
    // The added line only fills the list; what the two constructors refuse is their reels.
    load(line("unused", "x", ""));
    EXPECT_THROW(DovoredoVaruSlotMachine(Symbols({"a1", "a2", "a3", "f1"}), configs), std::invalid_argument);
    // These reels are incomplete too, but the unknown id is what gets reported, by its own type of
    // exception.
    EXPECT_THROW(DovoredoVaruSlotMachine(Symbols({"a1", "f1", "no line"}), configs), std::out_of_range);
}
