#pragma once

#include <algorithm>
#include <set>

#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "features/progression/battle_pass/battle_pass_runtime_data.h"
#include "features/progression/i_battle_pass_service.h"
#include "framework/rewards/reward_entry.h"
#include "liveops/framework/base_live_ops_processor.h"

namespace game {

class AnalyticsService;
class GameState;
class ICommandsProcessor;
class IConfigManager;
class IEnergyService;
class IEventProvider;
class IMainLiveOpsService;
class IUIAnimationsManager;
class IWallet;
class MapIndicationService;
class RewardProcessor;
struct BattlePassDecorData;
struct BattlePassSettings;
struct RewardObject;

// What every pass works with.
struct BattlePassContext {
    IConfigManager& Configs;
    ICommandsProcessor& Commands;
    IEventProvider& Events;
    GameState& State;
    IWallet& Wallet;
    IEnergyService& Energy;
    RewardProcessor& Rewards;
    AnalyticsService& Analytics;
    BattlePassSettings& Settings;
    BattlePassProgressListenerBuilder& Listeners;
    BonusEffectProcessorBuilder& BonusEffects;
    engine::Lazy<IMainLiveOpsService> MainLiveOps;
    engine::Lazy<MapIndicationService> Indications;
    engine::Lazy<IUIAnimationsManager> Flights;
};

// A ladder of levels: points climb it, and each level has two rewards for the player to claim.
class BattlePassProcessor final : public LiveOpsProcessor<BattlePassCommonConfig, BattlePassData>,
                                  public IBattlePassProcessor,
                                  public engine::Tracked {
public:
    BattlePassProcessor(const BattlePassCommonConfig& config, LiveOpsContext& liveOps, BattlePassContext& game)
        : LiveOpsProcessor(config, liveOps), _game(game) {}

    engine::Event<> ProgressUpdated;

    const BaseLiveOpsProcessor& LiveOp() const override { return *this; }
    bool HasRuntimeData() const override { return !_runtime.Levels.empty(); }
    const BattlePassRuntimeData& RuntimeData() const { return _runtime; }
    bool FinalLevelReached() const { return _runtime.NextLevelIndex >= std::ssize(_runtime.Levels); }
    const BattlePassDecorData& GetActualDecorData() const;
    BattlePassIndication Indication() const override;
    // The player has read the help.
    void MarkExplained();

    // ---- points (battle_pass_points.cpp); the entity may be absent
    // Gives how many points counted: all or none.
    int AddProgress(int points, const EntityPtr& source, std::string_view sourceName);
    // For an undone merge. A level that its points have reached stays reached; the points are owed, and the next ones
    // pay for them first.
    void RemoveProgress(int points);
    // Points towards the next level; 0 while points are owed.
    int Progress() const { return std::max(Data().CurrentProgress, 0); }

    // ---- rewards (battle_pass_claims.cpp); null where there is nothing to claim
    const BattlePassReward* TryClaimFreeReward(int levelIndex);
    const BattlePassReward* TryClaimPaidReward(int levelIndex);
    bool HasUncollectedRewards() const override;
    // One of the tracks has been claimed or bought to its end, and the final reward has not been claimed.
    bool IsFinalRewardDue() const;
    // Pays each time that it is called.
    void ClaimFinalReward();
    // Marks the final reward as paid, whatever has paid it.
    void NoteFinalReward();
    // The rewards that the player has reached but not claimed. TakeUnclaimed also marks them as claimed: its caller
    // pays them.
    RewardEntries Unclaimed() const;
    RewardEntries TakeUnclaimed();
    // The first level that isn't reached yet; null when all are.
    const BattlePassLevel* LevelForSale() const;
    engine::Task<> RedeemNextReward(std::string battlePassId) override;
    // For a product that sells the pass. The second track is open anyway, so this adds the config's extras.
    void UnlockPaidRewards() override;
    // Gathers the board items of all claims until it is reset. The caller of a claim shows it.
    std::shared_ptr<game::RewardObject> RewardObject() const;
    void ResetRewardObject() { _rewardObject = nullptr; }

    void Build() override;
    void ClearData() override;
    void Init() override;
    void OnActivated() override;
    bool CanBeShowedOnFinish() const override { return true; }
    bool HasLastWords() const override { return HasUncollectedRewards(); }
    void OnDeactivated() override;

private:
    void BuildLevels();
    void StartCounting();
    void StopCounting();
    bool IsUniqueFinalRewardReceived() const;

    void UnlockNextLevel();
    void UpdateLevelStatus(BattlePassLevel& level);
    void ReportPoints(std::string_view result, std::string_view source, int change) const;

    const BattlePassReward* TryClaim(int levelIndex, bool isPaid);
    void MarkClaimed(BattlePassLevel& level, BattlePassReward& reward, bool isPaid);
    RewardEntries FinalReward() const;
    void Grant(const std::string& rewardId, int amount, bool isPaid);

    BattlePassContext& _game;
    BattlePassRuntimeData _runtime;
    std::set<int> _boughtLevels;  // the levels that the player bought in this run
    std::shared_ptr<game::RewardObject> _rewardObject;
};

}  // namespace game
