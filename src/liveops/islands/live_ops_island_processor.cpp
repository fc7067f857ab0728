/*
 * Runs an event island from its start to the farewell: it wakes the chain handlers, reacts to map
 * changes and queues the windows that close the event. Calls from the live ops framework drive it,
 * and the end is steered by the saved status and by _awaitsEnd, which keeps CanBeCompleted false
 * until the log has been opened. An end that falls while the player is away is noted in that flag,
 * and the main map picks it up later. Weak pointers to the queued windows keep the same window
 * from being queued twice.
 */
#include "liveops/islands/live_ops_island_processor.h"

#include <algorithm>

#include "engine/log/log.h"
#include "features/progression/items_book/event_item_book_services.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/islands/expeditions/expedition_commands.h"
#include "liveops/islands/i_island_windows.h"
#include "liveops/islands/live_ops_island_activate_handler.h"
#include "liveops/islands/live_ops_island_context.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/levels/i_map_loading_queue_service.h"
#include "map/levels/map_level_service.h"
#include "save/config/i_config_manager.h"
#include "save/constants.h"
#include "save/sections/bonus_energy_data.h"
#include "services/analytics/analytics_service.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

// The parts receive _expedition in their constructors, so it must stay declared before them in the
// class. _passPrizes gets a reference to this object while it is still being built.
LiveOpsIslandProcessor::LiveOpsIslandProcessor(const LiveOpsIslandConfig& config, LiveOpsContext& liveOps,
                                               LiveOpsIslandContext& game)
    : LiveOpsProcessor(config, liveOps),
      _game(game),
      _expedition(*game.Configs.Get<game::ExpeditionConfig>(config.ExpeditionID)),
      _chainHandler(_expedition, game),
      _secondaryChainHandler(_expedition, game),
      _areaLockersHandler(config.Id, game),
      _mergeListener(_expedition, game),
      _passPrizes(*this, game) {}

bool LiveOpsIslandProcessor::IsOnItsIsland() const {
    return _game.MapLevels.CurrentConfig().LevelId == _expedition.LevelId;
}

bool LiveOpsIslandProcessor::IsAtHome() const { return _game.MapLevels.GetLevelType() == MapLevelType::Main; }

void LiveOpsIslandProcessor::ClearData() {
    BaseLiveOpsProcessor::ClearData();
    Data().ShouldPlayLastChance = false;  // set when the player first visits the island
    Data().IsLogSeen = false;
    _game.Books.ClearLiveOpsChain();
}

void LiveOpsIslandProcessor::Init() {
    _mergeListener.Init();
    _chainHandler.Init();
    // Dropping the old subscription first means that a repeated Init leaves one listener, not two.
    _listeners.Dispose();
    _game.Events.Get<AreaUnlockedEvent>()
        .Subscribe([this](const std::shared_ptr<Area>& area) { OnAreaUnlocked(*area); })
        .AddTo(_listeners);
    if (IsOpen() || !IsRunning()) return;
    // From here the run is past its open time but not yet over. Status Rewards, or standing on the
    // island, means that the end is still to be told; a last chance with the player at home leaves
    // the flag false.
    _awaitsEnd = IsOnItsIsland() || Data().Status == LiveOpsStatus::Rewards;
    if (IsOnItsIsland()) _game.Travel->Load(Constants::kMainMap).Forget();
}

void LiveOpsIslandProcessor::OnActivated() {
    _game.ActivateHandler->Process(_expedition);
    RenewFreeEnergy();
    Report("start", GetRemainingTime());
}

void LiveOpsIslandProcessor::RenewFreeEnergy() {
    auto& daily = _game.BonusEnergy.Data->DailyFreeData;
    if (!daily) return;
    for (IslandDailyFreeEnergyData& gift : daily->DailyEnergyDatas) {
        if (gift.MapLevelType != MapLevelType::LiveOpsIsland) continue;
        // Reckoned back from the end of the run: an expiry at 12:00 and a Duration of 3600 give
        // 11:00.
        gift.FinishTime = Data().ExpirationTime - TimeSpan::FromSeconds(Config().Duration);
        gift.IsTaken = false;
    }
}

void LiveOpsIslandProcessor::OnDeactivated() {
    _passPrizes.HandOver();  // normally the window of the end does this; the player may not have seen it
    _game.ActivateHandler->RemoveIslandOffers();
    _mergeListener.Release();
    _chainHandler.Release();
    _listeners.Dispose();
    Report("stop", 0);
}

void LiveOpsIslandProcessor::Report(std::string_view result, int secondsLeft) {
    _game.Analytics.SendLiveOpsEvent(Id(), result, GetLaunchSource(), secondsLeft, Data().CurrentLaunchTime);
}

void LiveOpsIslandProcessor::OnAreaUnlocked(const Area& area) {
    // A cell without an entity counts as no flag. any_of stops at the first hit, so an area with
    // two flags still sends one command.
    auto holdsFlag = [](const LevelCell* cell) {
        const GameEntity* entity = cell->Entity();
        return entity && entity->Type == EntityType::IslandFlag;
    };
    if (std::ranges::any_of(area.Cells(), holdsFlag)) _game.Commands.Execute(ExpeditionFlagReachedCommand{}).Forget();
}

// ---- the end

bool LiveOpsIslandProcessor::CanBeCompleted() const { return !IsOnItsIsland() && !_awaitsEnd; }

void LiveOpsIslandProcessor::OnLevelLoaded() {
    // The flag keeps CanBeCompleted false even after the player has left the island, until the end
    // has been told at home.
    if (IsOnItsIsland() && Data().Status == LiveOpsStatus::Rewards) _awaitsEnd = true;
    if (IsAtHome()) {
        CallOnceMore();
        // The player has just travelled home, or was brought there.
        if (Data().Status == LiveOpsStatus::Rewards && _finishSequence.expired()) FinishInternal(End::IsAskedFor);
    }
    if (_game.MapLevels.GetLevelType() == MapLevelType::LiveOpsIsland) LiveOpses().MarkShouldPlayLastChance(Id());
}

void LiveOpsIslandProcessor::OnGameRestart() {
    if (!IsAtHome()) return;
    CallOnceMore();
    // The player had closed the game before he saw the end.
    if (Data().Status == LiveOpsStatus::Rewards && _awaitsEnd && _finishSequence.expired())
        FinishInternal(End::ComesByItself);
}

// During the last chance, the window opens again each time that the player comes home.
void LiveOpsIslandProcessor::CallOnceMore() {
    if (Data().Status == LiveOpsStatus::LastChance && _lastChanceWindow.expired()) OnLastChanceStarted();
}

void LiveOpsIslandProcessor::LeaveForGood() {
    // Set before Complete, so that CanBeCompleted already answers false while the status changes.
    // The windows follow from OnLevelLoaded once the player is home.
    _awaitsEnd = true;
    LiveOpses().Complete(Id());
}

void LiveOpsIslandProcessor::OnLastChanceStarted() {
    if (IsOnItsIsland()) return _game.Windows->ShowLastChanceOnIsland(*this);
    if (!IsAtHome()) return LogError("Error: Last chance started on wrong map");
    // Once the window is open the pointer is dropped, and CallOnceMore may queue another at the
    // next homecoming. While the window still waits in the queue, it may not.
    auto onOpened = [this] { _lastChanceWindow.reset(); };
    // The window may still be open when the event is long over.
    auto travel = [this] {
        if (IsOpen()) _game.Travel->Load(_expedition.LevelId).Forget();
    };
    auto finish = [this] { FinishInternal(End::IsAskedFor); };
    _lastChanceWindow = _game.Windows->ShowLastChanceAtHome(*this, onOpened, travel, finish);
}

void LiveOpsIslandProcessor::OnLastChanceFinished() {
    // this window queues behind that of the last chance, if it is still open
    if (IsAtHome()) return ShowEnd(End::ComesByItself);
    // Away from home no window is shown here; OnLevelLoaded does that on the main map if the
    // status is Rewards by then.
    _awaitsEnd = true;
}

// The order matters: ShowEnd raises _awaitsEnd before Process runs, so CanBeCompleted is false
// during that pass. The exception is a log seen earlier, where QueueFarewell has already lowered
// the flag again.
void LiveOpsIslandProcessor::FinishInternal(End end) {
    LiveOpses().Complete(Id());
    ShowEnd(end);
    LiveOpses().Process(LiveOpsProcessMode::Default);
}

void LiveOpsIslandProcessor::ShowEnd(End end) {
    _awaitsEnd = true;
    // A second call while the sequence is alive changes nothing but the flag.
    if (!_finishSequence.expired()) return;
    // the player has seen the window of the end, but not the log
    if (Data().Untold == LiveOpsStatus::Cooldown) return void(QueueFarewell());
    // SayFarewell replaces _finishSequence with the farewell's own action, so the check above
    // covers both windows in turn.
    _finishSequence = _game.Windows->ShowEnd({.Island = *this,
                                              .Expedition = _expedition,
                                              .IsAskedFor = end == End::IsAskedFor,
                                              .Prizes = [this] { return _passPrizes.Left(); },
                                              .HandOver = [this] { _passPrizes.HandOver(); },
                                              .SayFarewell = [this] { return QueueFarewell(); }});
}

std::shared_ptr<GameAction> LiveOpsIslandProcessor::QueueFarewell() {
    // Here the wait ends: with the flag down, CanBeCompleted depends just on the player being off
    // the island, and Process can look at the status again.
    auto onLogOpened = [this] {
        _awaitsEnd = false;
        LiveOpses().Process(LiveOpsProcessMode::Default);
    };
    // the game was closed after the log had been shown, but before the status changed
    if (Data().IsLogSeen) onLogOpened();
    // Marks the state as changed so that it gets saved. After a restart, IsLogSeen lowers
    // _awaitsEnd at once instead of waiting for the log to open.
    auto onLogSeen = [this] {
        Data().IsLogSeen = true;
        _game.State.IsDirty = true;
    };
    std::shared_ptr<GameAction> farewell = _game.Windows->SayFarewell({.Island = *this,
                                                                       .Expedition = _expedition,
                                                                       .IsLogSeen = Data().IsLogSeen,
                                                                       .OnLogOpened = onLogOpened,
                                                                       .OnLogSeen = onLogSeen});
    _finishSequence = farewell;
    return farewell;
}

void LiveOpsIslandProcessor::SayFarewell() {
    // Does nothing away from home or while the end sequence is alive, so no second farewell is
    // queued beside the first.
    if (IsAtHome() && _finishSequence.expired()) QueueFarewell();
}

}  // namespace game
