#include "board/chains/entity_chain_service.h"
#include "board/merging/merge.h"
#include "economy/energy/i_energy_service.h"
#include "features/progression/battle_pass/ui/base_battle_pass_view_model.h"
#include "features/progression/battle_pass/ui/battle_pass_view_model.h"
#include "features/progression/battle_pass/ui/cards/battle_pass_level_view_model.h"
#include "features/progression/pass_fixture.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_provider.h"
#include "liveops/framework/i_live_ops_indications.h"
#include "save/config/world/chain_configs.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_creator.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "ui/windows/i_ui_manager.h"

namespace game {
namespace {

using namespace engine;
using Errors = std::vector<std::string>;

class BattlePassTest : public PassTest {
protected:
    Entities Make(std::initializer_list<const char*> ids) {
        Entities made;
        for (const char* id : ids) made.push_back(Get<IEntityCreator>().Create(id, 7, 7));
        return made;
    }
    int InGifts(std::string_view id) {
        int count = 0;
        for (const auto& gift : Get<GameState>().RewardObjects) {
            for (const RewardEntry& reward : gift->Rewards) count += reward.ResourceID == id ? reward.Amount : 0;
        }
        return count;
    }
    void ClaimFree(int level) {
        auto& window = Get<IUiManager>().InstanceOf<MainBattlePassViewModel>();
        window.Content().Levels().at(level)->FreeRewardClicked(level);
    }
};

TEST_F(BattlePassTest, PointsClimbSeveralLevelsAndStopAtTheLast) {
    BattlePassProcessor& pass = Launch("");
    EXPECT_FALSE(pass.TryClaimFreeReward(1));
    pass.AddProgress(-5, nullptr, "test");
    pass.AddProgress(35, nullptr, "test");
    EXPECT_EQ(std::pair(pass.Data().CurrentLevel, pass.Data().CurrentProgress), std::pair(2, 5));
    pass.RemoveProgress(35);
    EXPECT_EQ(std::pair(pass.Data().CurrentLevel, pass.Progress()), std::pair(2, 0)) << "what is reached stays";
    pass.AddProgress(35, nullptr, "test");
    EXPECT_EQ(std::pair(pass.Data().CurrentLevel, pass.Progress()), std::pair(2, 5)) << "and isn't paid twice";
    pass.AddProgress(99, nullptr, "test");
    pass.AddProgress(1, nullptr, "test");
    EXPECT_EQ(std::pair(pass.Data().CurrentLevel, pass.Data().CurrentProgress), std::pair(3, 15));

    for (int level : {1, 1, 3, 4, -1}) pass.TryClaimPaidReward(level);
    EXPECT_EQ(InGifts("chest_1"), 2);
    EXPECT_EQ(Get<GameState>().RewardObjects.size(), 1u);
}

TEST_F(BattlePassTest, ALoadedPassDoesNotJumpToACheaperLevelFurtherOn) {
    BattlePassProcessor& pass = Launch("");
    pass.AddProgress(27, nullptr, "test");
    pass.TryClaimFreeReward(1);
    pass.Init();
    EXPECT_EQ(pass.RuntimeData().NextLevelIndex, 2);
    EXPECT_EQ(pass.RuntimeData().NextLevelPoints, 20);
    EXPECT_FALSE(pass.TryClaimFreeReward(1));
    EXPECT_FALSE(pass.TryClaimFreeReward(3));
    EXPECT_TRUE(pass.TryClaimPaidReward(1));
}

TEST_F(BattlePassTest, EachListenerCountsByItsOwnRowAndOnlyTheChosenChains) {
    std::string berries = Get<EntityChainService>().GetChainOfEntity("berry_1")->Config->Id;
    std::string chests = Get<EntityChainService>().GetChainOfEntity("chest_1")->Config->Id;
    BattlePassProcessor& pass = Launch(
        Format(R"("TargetChainIds": ["{0}", "{1}"], )", berries, chests) + R"("Levels": ["l0", "far"],
        "ProgressListenerClass": "EntitiesCreateProgressListener;EntitiesCollectedProgressListener;EntitiesActivationProgressListener;CollectionOpenedProgressListener",
        "CostsPerLevel": ["1,2,3", "10,20", "100", "1000,2000"], "SpecificIds": ["star_wish"], "SpecificCosts": [7])",
        R"(, {"$type": "BattlePassLevelConfig", "Id": "far", "ScoresToReachLevel": 99999, "FreeReward": "Soft", "PaidReward": "Soft"},
        {"$type": "FixedCollectionConfig", "Id": "fixed"})");
    auto& events = Get<IEventProvider>();
    auto earned = [&pass] { return std::exchange(pass.Data().CurrentProgress, 0); };

    events.Trigger<MergeEvent>(Merge(Make({"berry_2", "berry_6", "flower_2"})));
    EXPECT_EQ(earned(), 2 + 3);
    events.Trigger<EntitiesCreatedEvent>(Make({"star_wish", "berry_1", "flower_1"}));
    EXPECT_EQ(earned(), 1);
    events.Trigger<EntitiesCollectedEvent>(Make({"berry_3", "star_wish", "boost_can"}));
    EXPECT_EQ(earned(), 20 + 7 + 10);
    events.Trigger<EntityActivatedEvent>(Make({"berry_4"})[0]);
    EXPECT_EQ(earned(), 100);
    for (const EntityPtr& chest : Make({"chest_2", "fixed"})) events.Trigger<CollectionOpenedEvent>(chest);
    EXPECT_EQ(earned(), 2000);

    BattlePassIndication badge = Get<ILiveOpsIndications>().AnyBattlePass().value();
    EXPECT_TRUE(badge.IsEntityListenable("berry_1"));
    EXPECT_FALSE(badge.IsEntityListenable("flower_1"));

    Pass(1001);
    events.Trigger<MergeEvent>(Merge(Make({"berry_2"})));
    EXPECT_EQ(earned(), 0);
    EXPECT_FALSE(Get<ILiveOpsIndications>().AnyBattlePass());
}

TEST_F(BattlePassTest, FaultyNamesAreReportedAndThePassStillLaunches) {
    BattlePassProcessor& pass = Launch(R"("ProgressListenerClass": "EntitiesMergeProgressListener;Typo",
        "FinalRewardIds": ["Soft"], "FinalRewardAmounts": [1])");
    EXPECT_EQ(TakeErrors(), Errors({"Reward Soft is not unique!", "Class Typo not found in project.",
                                    "Listeners for battle pass test not built properly!"}));
    EXPECT_TRUE(pass.IsPlayable());
    Get<IEventProvider>().Trigger<MergeEvent>(Merge(Make({"berry_2"})));
    EXPECT_EQ(pass.Data().CurrentProgress, 0);
    EXPECT_EQ(TakeErrors(), Errors{"Progress listener for battle pass test is not EntitiesMergeProgressListener"});
}

TEST_F(BattlePassTest, LevelsThatPayEnergyShowTheirStepsInOrder) {
    BattlePassProcessor& pass = Launch(R"("AdditionalEnergyReward": true)");
    int energy = Held("MainEnergy");
    pass.AddProgress(30, nullptr, "test");
    EXPECT_EQ(Held("MainEnergy"), energy + 30);
    Game.Wait(2);
    for (const char* step : {"Level 2 of 4", "Level 3 of 4"}) {
        EXPECT_TRUE(Player.Reads(step));
        Tap("PassStep/Panel/Content/Collect", 2);
    }
    EXPECT_FALSE(Player.Sees("PassStep/Panel"));
}

TEST_F(BattlePassTest, OneTrackWinsThePortraitOnceAndTheNextRunPlaysForTheFallback) {
    BattlePassProcessor& pass = Launch(R"("FinalRewardIds": ["avatar_crumb"], "FinalRewardAmounts": [1],
        "FallbackFinalRewardIds": ["star_wish"], "FallbackFinalRewardAmounts": [1])");
    auto claimFreeTrack = [&] {
        pass.AddProgress(45, nullptr, "test");
        Tap("PassButton");
        for (int level : {0, 1, 2, 3, 3}) ClaimFree(level);
        Game.Wait(1);
    };
    Game.Wait(1);
    claimFreeTrack();
    Tap("PassFinished/Panel/Content/Collect");
    EXPECT_EQ(Held("Soft"), 40);

    // The event ends below its window, which must be closed first: after leaving the game now, the window would come
    // again.
    Pass(1001);
    EXPECT_EQ(pass.Data().Status, LiveOpsStatus::WaitingLastShow);
    Tap("Pass/Panel/Close");
    EXPECT_EQ(pass.Data().Status, LiveOpsStatus::Cooldown);
    EXPECT_EQ(InGifts("chest_1"), 4);
    EXPECT_EQ(InGifts("star_wish"), 0);

    Pass(1000);
    claimFreeTrack();
    Tap("RewardBox/Panel/Content/Collect");
    Tap("RewardBox/Panel/Content/Collect", 2);
    Tap("Pass/Panel/Close");
    EXPECT_EQ(InGifts("star_wish"), 1);
    EXPECT_EQ(Get<GameState>().SpawnedRewards.size(), 2u);
}

TEST_F(BattlePassTest, WhoHasAllItsPrizesIsNotToldToEarnMore) {
    BattlePassProcessor& pass = Launch(R"("FinalRewardIds": ["avatar_crumb"], "FinalRewardAmounts": [1])");
    pass.AddProgress(45, nullptr, "test");
    Game.Wait(1);
    Tap("PassButton");
    for (int level : {0, 1, 2, 3}) ClaimFree(level);
    Game.Wait(1);
    Tap("PassFinished/Panel/Content/Collect");
    EXPECT_FALSE(Player.Reads("I salute you")) << "the golden row waits";
    for (int level : {0, 1, 2, 3}) pass.TryClaimPaidReward(level);
    Game.Wait(1);
    EXPECT_TRUE(Player.Reads("I salute you"));
}

TEST_F(BattlePassTest, WhoBuysTheLastMissingLevelWinsThePortraitToo) {
    BattlePassProcessor& pass = Launch(R"("FinalRewardIds": ["avatar_crumb"], "FinalRewardAmounts": [1])");
    Get<IWallet>().SetCurrency("Hard", 100);
    pass.AddProgress(10, nullptr, "test");
    for (int times = 0; times < 3; ++times) pass.RedeemNextReward("test").Forget();
    for (int level : {0, 1}) pass.TryClaimFreeReward(level);
    EXPECT_FALSE(pass.IsFinalRewardDue()) << "one of two that are missing";

    pass.AddProgress(20, nullptr, "test");
    pass.TryClaimFreeReward(2);
    EXPECT_FALSE(pass.IsFinalRewardDue());
    pass.RedeemNextReward("test").Forget();
    EXPECT_TRUE(pass.IsFinalRewardDue());
}

TEST_F(BattlePassTest, TheNextLevelIsNotSoldToWhoLacksTheGems) {
    BattlePassProcessor& pass = Launch("");
    Get<IWallet>().SetCurrency("Hard", 6);
    pass.RedeemNextReward("test").Forget();
    EXPECT_EQ(TakeErrors(),
              Errors{"Trying to give next reward for test and level 1 failed - not enough currency Hard:7"});
    EXPECT_EQ(Held("Soft") + InGifts("chest_1"), 0);
}

TEST_F(BattlePassTest, ItsBonusRaisesTheIslandsEnergyUntilItIsDisposed) {
    struct : IEnergyService {
        bool IsWithoutEnergy() const override { return false; }
        bool IsFreeEnergy() const override { return false; }
        const std::string& EnergyId() const override { return Id; }
        DateTime FreeEnergyFinishTime() const override { return {}; }
        bool Has(int, bool) const override { return false; }
        void Add(int) override {}
        void Remove(int) override {}
        int GetCurrentAmount() const override { return 0; }
        void UpdateFreeEnergy() override {}
        void AddFreeEnergy(std::span<const MapLevelType>, int) override {}
        void SetMaxEnergyBonus(MapLevelType type, float value) override { Bonuses[type] = value; }
        void RemoveMaxEnergyBonus(MapLevelType type) override { Bonuses.erase(type); }
        int CalculateMaxEnergy() const override { return 0; }
        std::string Id;
        std::map<MapLevelType, float> Bonuses;
    } energy;
    BonusEffectProcessorBuilder effects(energy);
    Container services(&Game.Services());
    services.BindInstance(effects);
    services.Bind<BattlePassContext>();
    BattlePassCommonConfig config = Launch("").Config();
    config.BonusEffectProcessorClass = "MaxEnergyBonusEffectProcessor";
    config.BonusEffectProcessorValues = "0.25";
    auto pass = services.Build<BattlePassProcessor>(std::as_const(config));
    pass->CreateData();
    pass->Data().Status = LiveOpsStatus::Active;
    pass->Init();
    EXPECT_EQ(energy.Bonuses[MapLevelType::LiveOpsIsland], 0.25f);
    pass->OnDeactivated();
    EXPECT_TRUE(energy.Bonuses.empty());
}

}  // namespace
}  // namespace game
