/*
 * Keeps a record of one merge and answers for the UI whether it can still be undone, until when,
 * and what it was made of. CanCancelMerge and MergeData both read the same optional, so an empty
 * record means "nothing to undo" for the two of them alike.
 */
#pragma once

#include <optional>

#include "board/merging/i_merge_service.h"
#include "board/undo/merge_data.h"
#include "engine/container/injected.h"
#include "framework/disposables/disposable_collection.h"
#include "save/config/i_config_requester.h"

namespace game {

class AnalyticsService;
class GameState;
class ICommandsProcessor;
class IConfigManager;
class IEnergyService;
class IEntityMap;
class IEventRouter;
class ITimeService;
class IToasts;

// Remembers the last merge as long as it can be undone.
class MergeUndoService final : public IMergeService, public IConfigRequester {
public:
    MergeUndoService(GameState& state, IEntityMap& map, IConfigManager& configs, ITimeService& time,
                     ICommandsProcessor& commands, IEnergyService& energy, AnalyticsService& analytics,
                     engine::Lazy<IToasts> toasts, IEventRouter& events);

    void LoadConfigs() override;

    bool CanCancelMerge() const override { return _lastMergeData.has_value(); }
    engine::DateTime CancelTimer() const override { return _cancelTimer; }
    // The pointer leads into the optional itself, so it is good only until the record is reset or
    // replaced. A caller that awaits something in between has to copy the data first.
    const game::MergeData* MergeData() const override { return _lastMergeData ? &*_lastMergeData : nullptr; }
    void CancelMerge() override;
    void UpdateCancelState() override;

private:
    void Subscribe(IEventRouter& events);
    void OnMerge(const Merge& merge);
    bool IsMergeCancelable(const Entities& created) const;
    bool MayBeUnmerged(const GameEntity& result) const;
    bool IsInUse(const EntityPtr& result) const;
    bool HasSpentItsEnergy(const game::MergeData& merge) const;
    void ResetIfMerged(const EntityPtr& entity);
    void ResetMergeCancel();

    const GameState& _state;
    const IEntityMap& _map;
    const IConfigManager& _configs;
    const ITimeService& _time;
    ICommandsProcessor& _commands;
    const IEnergyService& _energy;
    AnalyticsService& _analytics;
    engine::Lazy<IToasts> _toasts;

    engine::TimeSpan _cancelDuration;
    // A moment in local time, not a length: the countdown is this value minus
    // ITimeService::CurrentLocal().
    engine::DateTime _cancelTimer;
    std::optional<game::MergeData> _lastMergeData;
    DisposableCollection _subscriptions;
};

}  // namespace game
