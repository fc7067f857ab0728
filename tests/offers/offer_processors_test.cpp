/*
 * Drives the processors of chain, double and piggy bank offers directly, without their windows.
 * SetUp loads small configs with round numbers, Launch starts one offer and returns its processor,
 * and the tests then feed it purchases, progress or board events. Results are read from the
 * wallet, the reward objects and the processor's own progress.
 */
#include "board/merging/merge.h"
#include "framework/events/catalogue/board_events.h"
#include "offers/offers_rig.h"
#include "offers/piggy_bank/piggy_bank_offer_processor.h"
#include "offers/processors/chain_offer_processor.h"
#include "offers/processors/double_offer_processor.h"
#include "simulation/rewards/reward_object.h"
#include "support/game/board_stage.h"

namespace game {
namespace {

class OfferProcessorsTest : public OffersRig {
protected:
    void SetUp() override {
        // The timing fields shared by the offers below. The piece has no closing brace, so that
        // each record can add more fields or end after it.
        const std::string timed = R"("IslandIds": ["Main"], "Duration": 3600, "MaxRepeatCount": -1, "Cooldown": 60)";
        const std::string piggy = R"({"$type": "PiggyBankOfferConfig", "Type": "PiggyBank", "SavingResourceID": "Wands",
            "MinResourceAmount": 100, "MaxResourceAmount": 500, "SavingTriggerResourceID": "Soft", "SavingCoefficient": 0.5,
            "TargetChainIds": ["DairyChain"], "CostsPerLevel": [1, 2, 4], "SpecificIds": ["house_dairy_2"], "SpecificCosts": [30], )" +
                                  timed;
        std::string records;
        // Four piggy banks that differ only in their Id and listener: "Merge" gets
        // "MergeProgressListener". Each record ends with a comma, so another one has to follow.
        for (std::string kind : {"Merge", "Activation", "GainCurrency", "SpendCurrency"})
            records +=
                piggy + R"(, "Id": ")" + kind + R"(", "ProgressListenerClass": ")" + kind + R"(ProgressListener"},)";
        Load(records + R"(
            {"$type": "OfferConcreteConfig", "Id": "berry", "ProductId": "p", "ContentIds": ["berry_1"], "ContentAmount": [1]},
            {"$type": "OfferConcreteConfig", "Id": "flower", "ProductId": "p", "ContentIds": ["flower_1"], "ContentAmount": [2]},
            {"$type": "OfferConcreteConfig", "Id": "bonus", "ContentIds": ["Hard"], "ContentAmount": [7]},
            {"$type": "OfferCommonConfig", "Id": "double", "Type": "Double", "ConcreteOfferIds": ["berry", "flower", "bonus"], )" +
             timed + R"(},
            {"$type": "OfferChainConfig", "Id": "chain", "Type": "Chain", "ConcreteOfferIds": ["berry", "flower", "berry"],
             "MaxScores": 30, "StepScores": 10, "RewardIds": ["Hard", "Hard"], "RewardAmount": [1, 10], "RewardScoresCost": [10, 20],
             "MainRewardIds": ["Hard"], "MainRewardAmount": [100], )" +
             timed + "}");
        // Rewards are paid in Hard, so from zero the amount held is exactly what has been paid.
        SetCurrency(Game, "Hard", 0);
    }

    template <class T>
    T& Launch(const char* id) {
        Machine().Launch(id);
        // Drops the windows that the launch has opened, so that the next TakeWindows tells only of
        // later ones.
        TakeWindows();
        return *Machine().TryGetProcessor<T>(id);
    }
    const OfferConcreteConfig& Variant(const char* id) { return *Get<IConfigManager>().Get<OfferConcreteConfig>(id); }
};

TEST_F(OfferProcessorsTest, AChainIssuesARewardOnlyBeyondItsCostAndPaysEachOnce) {
    auto& chain = Launch<ChainOfferProcessor>("chain");
    // Each purchase adds 10 points and the rewards cost 10 and 20. Points must exceed the cost: 10
    // issue nothing, 20 issue the first reward and 30 both. The claims before each purchase come
    // too early and must pay nothing.
    for (size_t issued : {0, 1, 2}) {
        chain.ClaimReward(1);
        chain.ClaimMainReward();
        EXPECT_EQ(Held("Hard"), 0);
        chain.ProcessPurchase(Variant(issued == 1 ? "flower" : "berry"));
        EXPECT_EQ(chain.Data().IssuedRewardsIndices.size(), issued);
    }
    ASSERT_EQ(Get<GameState>().RewardObjects.size(), 1u);
    // Three purchases share one reward object, and the berry bought twice takes a single entry
    // beside the flower.
    EXPECT_EQ(Machine().CurrentRewardObject->Rewards.size(), 2u);
    // Each reward is claimed twice but paid once: 1 + 10, and 100 for the main one, make 111. The
    // chain is complete only after the main reward.
    for (int index : {0, 0, 1, 1}) chain.ClaimReward(index);
    EXPECT_FALSE(chain.CheckCompleteness());
    chain.ClaimMainReward();
    chain.ClaimMainReward();
    EXPECT_EQ(Held("Hard"), 111);
    EXPECT_TRUE(chain.CheckCompleteness());
}

TEST_F(OfferProcessorsTest, TheBonusOfADoubleIsDueOnceWhenTheOthersAreTaken) {
    auto& twins = Launch<DoubleOfferProcessor>("double");
    twins.ProcessPurchase(Variant("flower"));
    // Only one of the two sold variants is taken, so this claim must pay nothing.
    twins.ClaimUncollectedRewards({});
    EXPECT_FALSE(twins.CanBeShowedOnFinish());
    twins.ProcessPurchase(Variant("berry"));
    EXPECT_TRUE(twins.CanBeShowedOnFinish());
    // The bonus of 7 is paid by the first claim, and the second adds nothing.
    twins.ClaimUncollectedRewards({});
    twins.ClaimUncollectedRewards({});
    EXPECT_EQ(Held("Hard"), 7);
    EXPECT_FALSE(twins.CanBeShowedOnFinish());
}

TEST_F(OfferProcessorsTest, APiggyBankCallsAtItsLeastAndItsMostAndPaysWhatItHolds) {
    auto& piggy = Launch<PiggyBankOfferProcessor>("Merge");
    struct Deposit {
        int Amount, Holds;
        const char* Windows;
    };
    // A window opens when the least amount of 100 is passed and when the most of 500 is reached,
    // not in between or afterwards. 110 + 400 would be 510, but the bank stops at 500. AddProgress
    // takes the amount as it is, without the coefficient of 0.5.
    for (Deposit deposit : {Deposit{90, 90, ""}, {20, 110, "Merge"}, {1, 111, ""}, {400, 500, "Merge"}, {5, 500, ""}}) {
        piggy.AddProgress(deposit.Amount);
        EXPECT_EQ(piggy.GetProgress(), deposit.Holds);
        EXPECT_EQ(TakeWindows(), deposit.Windows);
    }
    // SetUp doesn't clear Wands, so the payment is measured as a difference.
    int wands = Held("Wands");
    piggy.ProcessPurchase(Variant("bonus"));
    EXPECT_EQ(Held("Wands") - wands, 500);
    EXPECT_EQ(Held("Hard"), 7);
    // The purchase has started the cooldown. Progress is set to a known zero, and the 200 added
    // during the rest must not count.
    piggy.SetProgress(0);
    piggy.AddProgress(200);
    EXPECT_EQ(piggy.GetProgress(), 0) << "it rests";
}

TEST_F(OfferProcessorsTest, EachListenerCountsItsOwnKindOfPlay) {
    const char* kinds[] = {"Merge", "Activation", "GainCurrency", "SpendCurrency"};
    for (const char* kind : kinds) Machine().Launch(kind);
    ClearBoard(Game);
    // By cost the first counts 30 as a specific id and the second 4, the last level cost. The
    // third is outside DairyChain and counts nothing.
    Entities made = {PutEntity(Game, {4, 5}, "house_dairy_2"), PutEntity(Game, {4, 6}, "house_dairy_4"),
                     PutEntity(Game, {4, 7}, "berry_2")};
    Get<IEventRouter>().Trigger<MergeEvent>(Merge(made));
    Get<IEventRouter>().Trigger<EntityActivatedEvent>(made[1]);
    Get<IEventRouter>().Trigger<EntityActivatedEvent>(made[2]);
    Get<IWallet>().AddCurrency("Soft", 21);
    Get<IWallet>().AddCurrency("Soft", 10);
    // Lowers what was gained but isn't spending: the gain listener ends at 21 coins and the
    // spending one sees only the 3 below.
    Get<IWallet>().TakeBack("Soft", 10);  // an undone merge
    Get<IWallet>().RemoveCurrency("Soft", 3);
    Get<IWallet>().AddCurrency("Hard", 50);

    std::vector<int> saved;
    for (const char* kind : kinds) saved.push_back(Machine().TryGetProcessor(kind)->GetProgress());
    // Merge has 30 + 4 and Activation only the 4 of house_dairy_4. Half of 21 coins is 10.5 and
    // half of 3 is 1.5, which are rounded up to 11 and 2. The 50 Hard count nowhere, since the
    // trigger is Soft.
    EXPECT_EQ(saved, (std::vector{34, 4, 11, 2}));
}

}  // namespace
}  // namespace game
