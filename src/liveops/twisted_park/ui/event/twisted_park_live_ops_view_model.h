/*
 * Holds what the event's page binds to: three flags and two timers. Init sets the flags, the
 * processor and the next start time, and OnUpdate turns the last two into the timers. Construct
 * only stores addresses, so the services have to outlive this object.
 */
#pragma once

#include <string>

#include "engine/tasks/task.h"
#include "engine/time/date_time.h"
#include "engine/time/time_span.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class AnimatedWindowBase;
class CameraRoot;
class IConfigManager;
class IMap;
class ITimeService;
class IUiManager;
class LiveOpsDataProvider;
class ParkHealingExplorationProgressViewModel;
class ParkHealingLiveOpsProcessor;
class ParkHealingLiveOpsService;
class ParkHealingProgressBarViewModel;

// The page of the event in the park's window, or the time until the next one.
class TwistedParkLiveOpsViewModel final : public ViewModelBehaviour, public engine::IUpdated {
public:
    engine::Property<engine::TimeSpan> Timer{this};
    // Counts down to _nextEventTime, which Init looks up only while no event is active.
    engine::Property<engine::TimeSpan> NextLiveOpsTimer{this};
    engine::Property<bool> IsActive{this};
    // True once the saved section holds at least one event of this kind, whatever its status, so a
    // pausing event counts too.
    engine::Property<bool> IsStarted{this};
    // This class sets it only in Init, so a level reached later shows at the next Init.
    engine::Property<bool> IsBarFull{this};

    void Construct(ParkHealingLiveOpsService& parkEvents, LiveOpsDataProvider& section, ITimeService& time,
                   IUiManager& windows, IConfigManager& configs, IMap& map, CameraRoot& cameraRoot);

    void Init();
    void BeforeClose();
    void OnUpdate() override;
    engine::Task<> OnInstructionClicked();
    void OnAreaFocusClicked();

    BOUND(Timer, NextLiveOpsTimer, IsActive, IsStarted, IsBarFull, OnInstructionClicked, OnAreaFocusClicked)
    RECORD_FROM(ViewModelBehaviour, TwistedParkLiveOpsViewModel, _focusAreaId, _rootWindow, _progressBar,
                _explorationProgress)

private:
    // Finds the event whose pause ends first. Without a pausing event there is no such time.
    void FindNextEventTime();

    // A config id, not a map index. OnAreaFocusClicked gets the index from the config.
    std::string _focusAreaId;
    engine::Ref<AnimatedWindowBase> _rootWindow;
    engine::Ref<ParkHealingProgressBarViewModel> _progressBar;
    engine::Ref<ParkHealingExplorationProgressViewModel> _explorationProgress;

    const ParkHealingLiveOpsService* _parkEvents = nullptr;
    const LiveOpsDataProvider* _section = nullptr;
    const ITimeService* _time = nullptr;
    IUiManager* _windows = nullptr;
    const IConfigManager* _configs = nullptr;
    const IMap* _map = nullptr;
    CameraRoot* _cameraRoot = nullptr;
    // Not owned, and null until Init finds an active event.
    ParkHealingLiveOpsProcessor* _event = nullptr;
    engine::DateTime _nextEventTime;
};

}  // namespace game
