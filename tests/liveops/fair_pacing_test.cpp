#include <cstdio>
#include <map>

#include "board/chains/entity_chain_service.h"
#include "economy/rewards/reward_processor.h"
#include "engine/random/random.h"
#include "engine/strings/strings.h"
#include "features/progression/battle_pass/battle_pass_service.h"
#include "liveops/events/lottery/lottery_service.h"
#include "liveops/events/luck/dovoredo_varu_service.h"
#include "liveops/events/show/pelko_show_service.h"
#include "liveops/framework/machine/live_opses_service.h"
#include "save/config/config_manager.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/meta_config.h"
#include "save/config/world/chain_configs.h"
#include "save/config/world/reward_configs.h"
#include "save/sections/live_ops_data.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "support/game_fixture.h"

using namespace engine;
using namespace game;

namespace {

// A player at a fair who spends 400 energy a day in three visits. The fair, its game and its pass are the real ones;
// only his board is reckoned: what he wins lies in a bag, and is merged at the end of each visit.
class FairPacing : public GameTest, public testing::WithParamInterface<const char*> {
protected:
    static constexpr int kVisitsADay = 3;
    static constexpr int kEnergyAVisit = 400 / kVisitsADay;
    static constexpr std::string_view kOpening = "CollectionOpened";

    // When its chain, its game and its pass were done, in days.
    struct Ends {
        double Chain = 99, Game = 99, Pass = 99;
        double Last() const { return std::max({Chain, Game, Pass}); }
    };

    Ends Visit(int seed) {
        Random::Shared().Seed(seed);
        Launch();
        Ends ends;
        for (int visit = 1; visit <= 7 * kVisitsADay; ++visit) {
            if (visit % kVisitsADay == 1) OpenDailyChests();
            SpendEnergy();
            Merge();
            ClaimFromPass();
            const double day = static_cast<double>(visit) / kVisitsADay;
            if (_bag[_name + "_object_6"] > 0) ends.Chain = std::min(ends.Chain, day);
            if (IsGameDone()) ends.Game = std::min(ends.Game, day);
            if (_pass->FinalLevelReached()) ends.Pass = std::min(ends.Pass, day);
        }
        return ends;
    }

private:
    void Launch() {
        _bag.clear();
        auto& events = Get<LiveOpsesService>();
        for (const auto& record : Get<LiveOpsDataProvider>().Data->LiveOpsesData)
            record->Status = LiveOpsStatus::Cooldown;
        events.Activate("event_" + _name);
        events.ActivateInternal("event_" + _name, UtcNow() + TimeSpan::FromDays(7));
        _pass = Get<BattlePassService>().TryGetProcessor("pass_" + _name);
    }

    // Of things by their step in a chain.
    void EarnForPass(std::string_view listener, int step, int count = 1) {
        if (!_pass->Config().ProgressListenerClass.starts_with(listener)) return;
        const std::vector<int> points = ParseCostsPerLevel(_pass->Config(), 0);
        _pass->AddProgress(count * points.at(std::min<size_t>(step, points.size() - 1)), nullptr, "test");
    }
    template <class Config>
    const Config& Find(const std::string& id) {
        return *Get<IConfigManager>().Get<Config>(id);
    }

    void SpendEnergy() {
        int energy = kEnergyAVisit;
        while (energy > 0) {
            // It runs for ten minutes, and gets half of the energy that he has left.
            if (_millUses == 0 && TakeFromBag("generator")) _millUses = energy / 4;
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
        int& count = _bag[_name + "_" + kind];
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
    void Draw(const std::vector<std::string>& units) {
        std::vector<const RewardUnitConfig*> found;
        for (const std::string& id : units) found.push_back(&Find<RewardUnitConfig>(id));
        for (const RewardEntry& item : Get<RewardProcessor>().CalculateRewards(found, nullptr)) Receive(item);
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
    // The shell wheel turns for ever.
    bool IsGameDone() {
        if (auto* tour = Get<PelkoShowService>().GetActiveProcessor()) return tour->IsAtLastStep();
        auto* luck = Get<DovoredoVaruService>().GetActiveProcessor();
        return !luck || luck->Data().ReceivedRewardLevel + 1 >= std::ssize(luck->Config().AdditionalRewards);
    }

    void Unpack() {
        for (const auto& gift : Get<GameState>().RewardObjects) {
            for (const RewardEntry& item : std::exchange(gift->Rewards, {})) Receive(item);
        }
        while (TakeFromBag("chest_1")) {
            EarnForPass(kOpening, 1);  // as a chest_2
            Draw(Find<CollectionConfig>(_name + "_chest_1").RewardsConfigs);
        }
    }
    void Receive(const RewardEntry& item) {
        if (item.ResourceID.starts_with("chest_")) EarnForPass(kOpening, StepOf(item.ResourceID), item.Amount);
        if (!item.ResourceID.starts_with(_name)) return;
        _bag[item.ResourceID] += item.Amount;
        if (Contains(item.ResourceID, "_object_")) EarnForPass("EntitiesCreate", StepOf(item.ResourceID), item.Amount);
    }
    // 0 for "chest_1".
    static int StepOf(const std::string& id) { return id.back() - '1'; }
    // Those that a day's quests pay.
    void OpenDailyChests() {
        for (const std::string& chest : Split(Find<MetaConfig>("QuestDailyRewards").Value, ';', EmptyPieces::Drop))
            EarnForPass(kOpening, StepOf(chest));
    }

    // By fives as long as he can, and then by threes. The last step needs only three.
    void Merge() {
        const std::vector<std::string>& chain =
            Get<EntityChainService>().GetChainOfEntity(_name + "_object_1")->Config->Entities;
        for (size_t step = 0; step + 1 < chain.size(); ++step) {
            int& count = _bag[chain[step]];
            const bool isLast = step + 2 == chain.size();
            while (count >= 3) {
                const bool isBig = count >= 5 && !isLast;
                count -= isBig ? 5 : 3;
                _bag[chain[step + 1]] += isBig ? 2 : 1;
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
    std::map<std::string, int> _bag;
    int _factoryUses = 0, _millUses = 0;
    BattlePassProcessor* _pass = nullptr;
};

}  // namespace

TEST_P(FairPacing, ADailyPlayerEndsItOnItsFifthOrSixthDay) {
    constexpr int kPlayers = 5;
    Ends mean{0, 0, 0};
    double last = 0;
    for (int seed = 1; seed <= kPlayers; ++seed) {
        const Ends ends = Visit(seed);
        mean.Chain += ends.Chain / kPlayers;
        mean.Game += ends.Game / kPlayers;
        mean.Pass += ends.Pass / kPlayers;
        last += ends.Last() / kPlayers;
        EXPECT_LE(ends.Last(), 7) << seed;
    }
    std::printf("%s, in days: chain %.1f, game %.1f, pass %.1f; all %.1f\n", GetParam(), mean.Chain, mean.Game,
                mean.Pass, last);
    EXPECT_GT(last, 4);
    EXPECT_LT(last, 6);
}
INSTANTIATE_TEST_SUITE_P(Fairs, FairPacing, testing::Values("tour", "sweets", "sand"));
