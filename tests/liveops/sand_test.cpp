#include <cstdio>
#include <map>
#include <set>

#include "engine/random/random.h"
#include "features/progression/battle_pass/battle_pass_service.h"
#include "framework/utils/random_choice.h"
#include "liveops/events/sand/lottery_service.h"
#include "liveops/framework/i_live_opses_service.h"
#include "save/config/i_config_manager.h"
#include "save/wallet/i_wallet.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "support/game_fixture.h"

using namespace engine;
using namespace game;

namespace {

// The shipped shell wheel, running.
class SandTest : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        Get<ILiveOpsesService>().Activate("event_sand");
        Lottery().Data().Status = LiveOpsStatus::Active;  // whatever the calendar and the player's level say
        Lottery().Data().ExpirationTime = UtcNow() + TimeSpan::FromSeconds(1e6);
    }

    LotteryProcessor& Lottery() { return *Get<LotteryService>().TryGetProcessor("event_sand"); }
    void SetTickets(int amount) { Get<IWallet>().SetCurrency(Constants::kLotteryTickets, amount); }
};

std::vector<int> MainRewardSpins(const std::string& defaults, const std::string& cycle, int count) {
    std::vector<LotteryProgressConfig> configs;
    for (char step : defaults + cycle) {
        const bool isCycle = configs.size() >= defaults.size();
        LotteryProgressConfig& config = configs.emplace_back();
        config.ProgressType = isCycle ? LotteryProgressType::Cycle : LotteryProgressType::Default;
        if (step == 'x') config.MainRewardID = "mill";
    }
    std::vector<const LotteryProgressConfig*> steps;
    for (const LotteryProgressConfig& config : configs) steps.push_back(&config);
    const LotterySchedule schedule(steps);
    std::vector<int> spins{0};
    while (std::ssize(spins) <= count) {
        const auto next = schedule.NextMainReward(spins.back());
        if (!next) break;
        spins.push_back(next->Spin);
    }
    return {spins.begin() + 1, spins.end()};
}

}  // namespace

TEST(LotterySchedule, MainRewardsFollowTheDefaultStepsAndThenTheCycle) {
    EXPECT_EQ(MainRewardSpins("-x--x", "--x-", 5), (std::vector{2, 5, 8, 12, 16}));
    EXPECT_EQ(MainRewardSpins("-x---", "x-", 3), (std::vector{2, 3, 5}));  // counted from the last reward
    EXPECT_EQ(MainRewardSpins("--", "-xx", 4), (std::vector{2, 3, 5, 6}));
    EXPECT_TRUE(MainRewardSpins("--", "--", 1).empty());
    EXPECT_ANY_THROW(MainRewardSpins("-x", "", 1));
}

TEST_F(SandTest, EnergyIsMeasuredByTheStepInWhichItIsSpent) {
    SetTickets(0);
    Lottery().AddProgress(7);
    EXPECT_EQ(Lottery().TicketsCount(), 0);
    Lottery().AddProgress(40);  // 15 each, though the third step takes 20
    EXPECT_EQ(Lottery().TicketsCount(), 3);
    EXPECT_EQ(Lottery().Data().CurrentProgress, 2);
    EXPECT_EQ(Lottery().RequiredEnergy(), 20);
}

TEST_F(SandTest, EachWheelIsEmptiedBeforeTheNextAndTheLastNever) {
    SetTickets(50);
    for (int wheel = 0; wheel < 3; ++wheel) {
        std::set<int> won;
        for (int spin = 0; spin < 12; ++spin) {
            EXPECT_EQ(Lottery().Data().WheelLevel, wheel);
            won.insert(Lottery().TryUse().value().RewardIndex);
        }
        EXPECT_EQ(won.size(), 12u);
    }
    for (int spin = 0; spin < 14; ++spin) ASSERT_TRUE(Lottery().TryUse());
    EXPECT_FALSE(Lottery().TryUse());
    EXPECT_EQ(Lottery().Data().WheelLevel, 3);
    EXPECT_TRUE(Lottery().Data().RemovedElementsIndices.empty());
    EXPECT_EQ(Lottery().Data().TotalSpinCounter, 50);
}

TEST_F(SandTest, ALessonKeepsTheRareRewardsForLater) {
    const std::vector<int> rare = Lottery().RareRewards();
    ASSERT_EQ(rare.size(), 2u);
    for (int i = 0; i < 40; ++i) {
        SetTickets(1);
        Lottery().Data().RemovedElementsIndices.clear();
        Lottery().OverrideExcludedIndices(rare);
        EXPECT_FALSE(Lottery().TryUse()->RewardConfig->IsRewardRare);
    }
    // When everything is won, there is no spin and no payment.
    std::vector<int> all(12);
    for (int i = 0; i < 12; ++i) all[i] = i;
    Lottery().OverrideExcludedIndices(all);
    SetTickets(1);
    EXPECT_FALSE(Lottery().TryUse());
    EXPECT_EQ(Lottery().TicketsCount(), 1);
    EXPECT_EQ(std::exchange(Game.Errors, {}).size(), 1u);
    Lottery().ResetOverrideExcludedIndices();
    EXPECT_TRUE(Lottery().TryUse());
}

TEST_F(SandTest, ASpinIsInTheSaveBeforeItIsShown) {
    SetTickets(8);
    for (int spin = 0; spin < 8; ++spin) Lottery().TryUse();
    Game.Frames(1);
    auto gifts = [this] {
        std::map<std::string, int> items;
        for (const auto& gift : Get<GameState>().RewardObjects)
            for (const RewardEntry& item : gift->Rewards) items[item.ResourceID] += item.Amount;
        return items;
    };
    const auto won = gifts();
    EXPECT_EQ(won.at("sand_generator"), 2);
    const std::vector<int> taken = Lottery().Data().RemovedElementsIndices;
    Game.Restart();
    EXPECT_EQ(Lottery().Data().RemovedElementsIndices, taken);
    EXPECT_EQ(Lottery().TicketsCount(), 0);
    EXPECT_EQ(gifts(), won);
}

// The game was killed after the end of the pass and before that of the fair, which was waiting for its window to be
// closed.
TEST_F(SandTest, APassThatIsOverWhenTheGameStartsStillPays) {
    Get<ILiveOpsesService>().Activate("pass_sand");
    auto pass = [this]() -> BattlePassData& { return Get<BattlePassService>().TryGetProcessor("pass_sand")->Data(); };
    pass().CurrentLevel = 1;
    pass().Status = LiveOpsStatus::Cooldown;
    pass().ExpirationTime = Lottery().Data().ExpirationTime;
    Lottery().Data().Status = LiveOpsStatus::Rewards;
    Get<GameState>().IsDirty = true;
    Game.Frames(1);
    Game.Restart();
    Game.Wait(1);
    EXPECT_EQ(Lottery().Data().Status, LiveOpsStatus::Cooldown);
    EXPECT_EQ(pass().CollectedFreeRewards, (std::set{0, 1}));
    EXPECT_EQ(pass().CollectedPaidRewards, (std::set{0, 1}));
}

// The fair's sources are removed at its end, so a source from its pass would otherwise appear during the next fair.
TEST_F(SandTest, WhatThePassPaysAtTheEndHoldsNoSourceOfTheFair) {
    Get<ILiveOpsesService>().Activate("pass_sand");
    Game.Frames(1);
    Get<BattlePassService>().TryGetProcessor("pass_sand")->Data().CurrentLevel = 4;
    Lottery().Data().Status = LiveOpsStatus::Rewards;
    Get<ILiveOpsesService>().Process(LiveOpsProcessMode::Default);
    Game.Wait(1);
    ASSERT_EQ(Lottery().Data().Status, LiveOpsStatus::Cooldown);
    std::map<std::string, int> waiting;
    for (const auto& gift : Get<GameState>().RewardObjects) {
        for (const RewardEntry& reward : gift->Rewards) waiting[reward.ResourceID] += reward.Amount;
    }
    EXPECT_EQ(waiting, (std::map<std::string, int>{{"Soft_3", 1}}));
}

// Checks the average rewards for a shell on the last wheel. A shell costs 50 energy, which the player spends anyway.
TEST_F(SandTest, TheLastWheelReturnsWhatItShould) {
    constexpr int kSpins = 20'000;
    Lottery().Data().WheelLevel = 3;
    const LotteryWheels::Segments& segments = Lottery().GetCurrentLotteryRewards();
    Random::Shared().Seed(1);
    std::map<std::string, double> won;
    int rare = 0;
    for (int spin = 0; spin < kSpins; ++spin) {
        const int index = RandomElementByWeight(segments, &LotteryRewardsConfig::Weight);
        won[segments[index]->RewardItem] += static_cast<double>(segments[index]->RewardAmount) / kSpins;
        rare += segments[index]->IsRewardRare;
    }
    std::printf("golden: 1 spin of %.1f; a shell brings\n", static_cast<double>(kSpins) / rare);
    for (const auto& [id, amount] : won) std::printf("  %.3f %s\n", amount, id.c_str());
    EXPECT_NEAR(static_cast<double>(kSpins) / rare, 24, 5);
    // One energy is worth five coins or a fifth of a gem. Together it must be less than a quarter of the energy spent.
    EXPECT_LT(won["MainEnergy"] + won["Soft"] / 5 + won["Hard"] * 5, 12.5);
}
