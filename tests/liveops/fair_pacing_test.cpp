#include <cstdio>

#include "board/chains/entity_chain_service.h"
#include "engine/random/random.h"
#include "engine/strings/strings.h"
#include "features/progression/battle_pass/battle_pass_service.h"
#include "liveops/events/sand/lottery_service.h"
#include "liveops/events/sweets/dovoredo_varu_service.h"
#include "liveops/events/tour/pelko_show_service.h"
#include "liveops/framework/machine/live_opses_service.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/meta_config.h"
#include "save/config/world/chain_configs.h"
#include "save/sections/live_ops_data.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "support/pacing_fixture.h"

using namespace engine;
using namespace game;

namespace {

// Simulates a player who plays a fair three times a day. The fair, its game and its pass are the real ones. Only the
// board is simplified: the items are in a bag, and are merged at the end of each visit.
class FairPacing : public PacingTest, public testing::WithParamInterface<const char*> {
protected:
    static constexpr int kVisitsADay = 3, kUsesOfMill = 10;
    static constexpr std::string_view kOpening = "CollectionOpened";

    struct Week {
        double Chain = 99, Game = 99, Pass = 99;  // when they were completed, in days
        int FurthestFind = 0, PassLevel = 0;
        double Played = 0;  // the part of the game that was played
        double End() const { return std::max({Chain, Game, Pass}); }
    };
    enum class Visits { All, EverySecond };

    Week Play(int seed, int energyADay, Visits visits = Visits::All) {
        Random::Shared().Seed(seed);
        Launch();
        Week week;
        for (int visit = 1; visit <= 7 * kVisitsADay; ++visit) {
            if (visit % kVisitsADay == 1) OpenDailyChests();
            if (visits == Visits::EverySecond && visit % 2 == 0) continue;
            SpendEnergy(energyADay / kVisitsADay);
            Merge();
            ClaimFromPass();
            const double day = static_cast<double>(visit) / kVisitsADay;
            if (Bag[_name + "_object_6"] > 0) week.Chain = std::min(week.Chain, day);
            if (PlayedShare() >= 1) week.Game = std::min(week.Game, day);
            if (_pass->FinalLevelReached()) week.Pass = std::min(week.Pass, day);
        }
        week.FurthestFind = _furthestFind;
        week.PassLevel = _pass->RuntimeData().CurrentLevel() + 1;
        week.Played = PlayedShare();
        return week;
    }

private:
    void Launch() {
        Bag.clear();
        _furthestFind = 0;
        auto& events = Get<LiveOpsesService>();
        for (const auto& record : Get<LiveOpsDataProvider>().Data->LiveOpsesData)
            record->Status = LiveOpsStatus::Cooldown;
        events.Activate("event_" + _name);
        events.ActivateInternal("event_" + _name, UtcNow() + TimeSpan::FromDays(7));
        _pass = Get<BattlePassService>().TryGetProcessor("pass_" + _name);
    }

    // Adds the pass points for things at a step of their chain.
    void EarnForPass(std::string_view listener, int step, int count = 1) {
        if (!_pass->Config().ProgressListenerClass.starts_with(listener)) return;
        const std::vector<int> points = ParseCostsPerLevel(_pass->Config(), 0);
        _pass->AddProgress(count * points.at(std::min<size_t>(step, points.size() - 1)), nullptr, "test");
    }

    void SpendEnergy(int energy) {
        while (energy > 0) {
            // The mill runs for ten minutes, which is enough for about this many uses beside everything else.
            if (_millUses == 0 && TakeFromBag("generator")) _millUses = kUsesOfMill;
            if (_factoryUses == 0 && TakeFromBag("factory")) _factoryUses = 6;
            if (_millUses > 0) {
                --_millUses;
                energy -= Use("generator", 2);
            } else if (_factoryUses > 0) {
                --_factoryUses;
                energy -= Use("factory", 3);
            } else {
                energy -= Spend(4);
            }
            PlayItsGame();
            Unpack();
        }
        _millUses = 0;
    }
    bool TakeFromBag(const char* kind) {
        int& count = Bag[_name + "_" + kind];
        return count > 0 && count-- > 0;
    }
    int Use(const std::string& kind, int energy) {
        Draw(Find<SourceLevelConfig>("lv_" + _name + "_" + kind).Rewards);
        return Spend(energy);
    }
    int Spend(int energy) {
        if (auto* tour = Get<PelkoShowService>().GetActiveProcessor()) tour->AddProgress(energy);
        if (auto* luck = Get<DovoredoVaruService>().GetActiveProcessor()) luck->AddProgress(energy);
        if (auto* lottery = Get<LotteryService>().GetActiveProcessor()) lottery->AddProgress(energy);
        return energy;
    }

    void PlayItsGame() {
        if (auto* tour = Get<PelkoShowService>().GetActiveProcessor()) {
            while (tour->CurrencyAmount() > 0 && !tour->IsAtLastStep()) {
                const std::vector<PelkoShowStep*>& next = tour->Graph().Current->NextSteps;
                const bool isNextStage = tour->Graph().Current->StageLastStep;
                ASSERT_TRUE(tour->MoveToStep(next.back()->Id(), isNextStage).IsSuccess);
                if (isNextStage) tour->MoveToStage(tour->Data().CurrentStageIndex + 1);
            }
        } else if (auto* luck = Get<DovoredoVaruService>().GetActiveProcessor()) {
            while (luck->SlotMachine().Use().IsSuccess) {
            }
            while (luck->AdditionalRewards().TryTakeReward().IsSuccess) {
            }
        } else if (auto* lottery = Get<LotteryService>().GetActiveProcessor()) {
            while (lottery->TryUse()) {
            }
        }
    }
    // The completed part of the tour's steps or of the machine's gifts. The shell wheel has no end.
    double PlayedShare() {
        if (auto* tour = Get<PelkoShowService>().GetActiveProcessor()) {
            constexpr double kStepsAStage = 8, kStages = 3;
            const double step = tour->Graph().Current->Id().at(7) - '0';
            return (tour->Data().CurrentStageIndex * kStepsAStage + step) / (kStepsAStage * kStages);
        }
        auto* luck = Get<DovoredoVaruService>().GetActiveProcessor();
        if (!luck) return 1;
        return (luck->Data().ReceivedRewardLevel + 1.0) / static_cast<double>(luck->Config().AdditionalRewards.size());
    }

    void Unpack() {
        for (const auto& gift : Get<GameState>().RewardObjects) {
            for (const RewardEntry& item : std::exchange(gift->Rewards, {})) Receive(item);
        }
        while (TakeFromBag("chest_1")) {
            if (_pass->Config().ProgressListenerClass.starts_with(kOpening))
                _pass->AddProgress(_pass->Config().SpecificCosts.front(), nullptr, "test");
            Draw(Find<CollectionConfig>(_name + "_chest_1").RewardsConfigs);
        }
    }
    void Receive(const RewardEntry& item) override {
        if (item.ResourceID.starts_with("chest_")) EarnForPass(kOpening, StepOf(item.ResourceID), item.Amount);
        if (!item.ResourceID.starts_with(_name)) return;
        Bag[item.ResourceID] += item.Amount;
        NoteFind(item.ResourceID);
        if (Contains(item.ResourceID, "_object_")) EarnForPass("EntitiesCreate", StepOf(item.ResourceID), item.Amount);
    }
    void NoteFind(const std::string& id) {
        if (Contains(id, "_object_")) _furthestFind = std::max(_furthestFind, StepOf(id) + 1);
    }
    // 0 for "chest_1".
    static int StepOf(const std::string& id) { return id.back() - '1'; }
    // Opens the chests that a day's quests pay.
    void OpenDailyChests() {
        for (const std::string& chest : Split(Find<MetaConfig>("QuestDailyRewards").Value, ';', EmptyPieces::Drop))
            EarnForPass(kOpening, StepOf(chest));
    }

    // Merges five at a time now and then, otherwise three, since the items come one by one. The last step needs only
    // three.
    void Merge() {
        const std::vector<std::string>& chain =
            Get<EntityChainService>().GetChainOfEntity(_name + "_object_1")->Config->Entities;
        for (size_t step = 0; step + 1 < chain.size(); ++step) {
            int& count = Bag[chain[step]];
            const bool isLast = step + 2 == chain.size();
            while (count >= 3) {
                const bool isPatient = Random::Shared().Below(0, 2) == 0;
                const bool isBig = count >= 5 && !isLast && isPatient;
                count -= isBig ? 5 : 3;
                Bag[chain[step + 1]] += isBig ? 2 : 1;
                NoteFind(chain[step + 1]);
                for (std::string_view listener : {"EntitiesCreate", "EntitiesMerge"})
                    EarnForPass(listener, static_cast<int>(step) + 1, isBig ? 2 : 1);
            }
        }
    }
    void ClaimFromPass() {
        for (int level = 0; level <= _pass->RuntimeData().CurrentLevel(); ++level) {
            _pass->TryClaimFreeReward(level);
            _pass->TryClaimPaidReward(level);
        }
        Unpack();
    }

    const std::string _name = GetParam();
    int _factoryUses = 0, _millUses = 0, _furthestFind = 0;
    BattlePassProcessor* _pass = nullptr;
};

}  // namespace

// The energy is what the casual player spends at home: 220 a day beside an event island, which takes a third of his
// time, and 300 to 450 in the other weeks. There is room for everything on the tests' board; a real player is up to a
// day slower.
TEST_P(FairPacing, ADailyPlayerEndsItWithADayToSpare) {
    constexpr int kPlayers = 5;
    for (auto [energy, latest] : {std::pair(220, 6.5), {300, 5.5}, {400, 4.5}}) {
        Week mean{0, 0, 0};
        double end = 0;
        int late = 0;
        for (int seed = 1; seed <= kPlayers; ++seed) {
            const Week week = Play(seed, energy);
            mean.Chain += week.Chain / kPlayers;
            mean.Game += week.Game / kPlayers;
            mean.Pass += week.Pass / kPlayers;
            end += week.End() / kPlayers;
            late += week.End() > 7;
        }
        std::printf("%s with %d energy, in days: chain %.1f, game %.1f, pass %.1f; all %.1f\n", GetParam(), energy,
                    mean.Chain, mean.Game, mean.Pass, end);
        EXPECT_EQ(late, 0) << energy;
        EXPECT_LT(end, latest) << energy;
        EXPECT_GT(end, 2.5) << energy;
    }
}

TEST_P(FairPacing, HalfTheVisitsBringAGoodPart) {
    for (int seed = 1; seed <= 5; ++seed) {
        const Week week = Play(seed, 300, Visits::EverySecond);
        EXPECT_GE(week.FurthestFind, 5) << seed;
        EXPECT_GE(week.PassLevel, 5) << seed;
        EXPECT_GE(week.Played, 0.5) << seed;
    }
}
INSTANTIATE_TEST_SUITE_P(Fairs, FairPacing, testing::Values("tour", "sweets", "sand"));
