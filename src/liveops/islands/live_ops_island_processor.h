#pragma once

#include <memory>
#include <string_view>

#include "framework/disposables/disposable_collection.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/islands/areas/live_ops_island_area_lockers_handler.h"
#include "liveops/islands/chains/live_ops_island_main_chain_handler.h"
#include "liveops/islands/chains/live_ops_island_merge_listener.h"
#include "liveops/islands/chains/live_ops_island_secondary_chain_handler.h"
#include "liveops/islands/island_pass_prizes.h"
#include "save/config/liveops/island_configs.h"
#include "save/sections/live_ops_data.h"

namespace game {

class Area;
class GameAction;
struct LiveOpsIslandContext;

// One event island. The calendar has checked that its expedition and main chain exist. Its parts exist as long as it
// does, because windows may refer to them; they listen to events only during a run.
class LiveOpsIslandProcessor final : public LiveOpsProcessor<LiveOpsIslandConfig, IslandData> {
public:
    LiveOpsIslandProcessor(const LiveOpsIslandConfig& config, LiveOpsContext& liveOps, LiveOpsIslandContext& game);

    const game::ExpeditionConfig& ExpeditionConfig() const { return _expedition; }
    LiveOpsIslandMainChainHandler& ChainHandler() { return _chainHandler; }
    const LiveOpsIslandMainChainHandler& ChainHandler() const { return _chainHandler; }
    const LiveOpsIslandSecondaryChainHandler& SecondaryChainHandler() const { return _secondaryChainHandler; }
    LiveOpsIslandAreaLockersHandler& AreaLockersHandler() { return _areaLockersHandler; }
    // In this run. Only a player who has been there gets a last chance.
    bool WasVisited() const { return Data().ShouldPlayLastChance; }
    bool IsOpen() const { return Data().IsOpenAt(Now()); }
    // The player leaves the island in its last chance, and knows that this ends the event.
    void LeaveForGood();

    void ClearData() override;
    void Init() override;
    void OnActivated() override;
    void OnGameRestart() override;
    void OnLevelLoaded() override;
    void OnLastChanceStarted() override;
    void OnLastChanceFinished() override;
    bool CanBeCompleted() const override;
    bool CanBeShowedOnFinish() const override { return true; }
    void OnDeactivated() override;
    void SayFarewell() override;

private:
    bool IsOnItsIsland() const;
    bool IsAtHome() const;
    enum class End { ComesByItself, IsAskedFor };
    // Ends the event, and shows the player its end. After that the status may change to Cooldown.
    void FinishInternal(End end);
    void ShowEnd(End end);
    void CallOnceMore();
    std::shared_ptr<GameAction> QueueFarewell();
    void OnAreaUnlocked(const Area& area);
    void RenewFreeEnergy();
    void Report(std::string_view result, int secondsLeft);

    LiveOpsIslandContext& _game;
    const game::ExpeditionConfig& _expedition;
    LiveOpsIslandMainChainHandler _chainHandler;
    LiveOpsIslandSecondaryChainHandler _secondaryChainHandler;
    LiveOpsIslandAreaLockersHandler _areaLockersHandler;
    LiveOpsIslandMergeListener _mergeListener;
    IslandPassPrizes _passPrizes;
    DisposableCollection _listeners;

    // First the window of the end, then the farewell. Expired when the player has seen it.
    std::weak_ptr<GameAction> _finishSequence;
    std::weak_ptr<void> _lastChanceWindow;  // expires when the window has opened
    // The event has ended, but the player hasn't been shown that at home yet.
    bool _awaitsEnd = false;
};

}  // namespace game
