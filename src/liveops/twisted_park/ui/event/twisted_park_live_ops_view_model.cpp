/*
 * Fills the event's page and keeps its countdowns running. Init tells three cases apart: no event
 * in the saved section, events but none active, and an active one whose processor feeds the
 * progress bar. OnUpdate then derives both timers from the processor and the next start time that
 * Init left behind. Construct has to come first, as Init uses the services at once.
 */
#include "liveops/twisted_park/ui/event/twisted_park_live_ops_view_model.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "liveops/twisted_park/healing/park_healing_live_ops_service.h"
#include "liveops/twisted_park/ui/event/park_healing_exploration.h"
#include "liveops/twisted_park/ui/event/park_healing_progress_bar.h"
#include "map/areas/area.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "map/i_map.h"
#include "map/view/areas/level_area_view.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/map_configs.h"
#include "save/sections/live_ops_data.h"
#include "simulation/time/i_time_service.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/view_models/shown_time.h"
#include "ui/windows/animated_window_base.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::TwistedParkLiveOpsViewModel)

namespace game {

using namespace engine;

void TwistedParkLiveOpsViewModel::Construct(ParkHealingLiveOpsService& parkEvents, LiveOpsDataProvider& section,
                                            ITimeService& time, IUiManager& windows, IConfigManager& configs, IMap& map,
                                            CameraRoot& cameraRoot) {
    _parkEvents = &parkEvents;
    _section = &section;
    _time = &time;
    _windows = &windows;
    _configs = &configs;
    _map = &map;
    _cameraRoot = &cameraRoot;
}

// The flags are set before the early returns, so the page can tell its cases apart even when
// nothing is filled. With a saved event but no active one, IsStarted is true, IsActive is false,
// and only the next start time is looked up.
void TwistedParkLiveOpsViewModel::Init() {
    IsActive = _parkEvents->IsActive();
    IsStarted = !_section->EventsOf<ParkHealingData>().empty();
    if (!IsStarted) return;
    if (!IsActive) return FindNextEventTime();

    _event = _parkEvents->GetActiveProcessor();
    // The event counts as active here, so a missing processor is an error. Both parts then stay as
    // they were.
    if (!_event) return LogError("no park service!");
    _progressBar->Clear();
    _explorationProgress->Clear();
    _progressBar->Fill(*_event);
    IsBarFull = _event->IsLastLevelReached();
    _explorationProgress->Fill();
}

void TwistedParkLiveOpsViewModel::FindNextEventTime() {
    // A default DateTime stands for "none found yet". With pauses ending at 12:00 and then 10:00,
    // the first is taken and then replaced by the second.
    _nextEventTime = {};
    for (const auto& event : _section->EventsOf<ParkHealingData>()) {
        if (event->Status != LiveOpsStatus::Cooldown) continue;
        if (_nextEventTime == DateTime() || event->ExpirationTime < _nextEventTime)
            _nextEventTime = event->ExpirationTime;
    }
}

void TwistedParkLiveOpsViewModel::BeforeClose() { _progressBar->BeforeClose(); }

void TwistedParkLiveOpsViewModel::OnUpdate() {
    if (!IsStarted) return;
    // Without a processor there is nothing to ask, so the timer gets a default TimeSpan.
    Timer = _event ? _event->TimeLeft() : TimeSpan();
    NextLiveOpsTimer = TwoUnitsLeft(_nextEventTime - _time->Current());
}

Task<> TwistedParkLiveOpsViewModel::OnInstructionClicked() {
    if (_rootWindow->IsClosing) co_return;
    if (_event) _event->MarkExplained();
    // Taken before the wait, so that afterwards only locals are used.
    const std::string page = _parkEvents->GetName();
    Ref<TutorialHelpViewModel> help = co_await _windows->ShowInstanceAsync<TutorialHelpViewModel>();
    help->ShowClosable(page, "Pelko");
}

void TwistedParkLiveOpsViewModel::OnAreaFocusClicked() {
    if (_rootWindow->IsClosing) return;
    const auto* config = _configs->Get<LevelAreaConfig>(_focusAreaId);
    const std::shared_ptr<Area> area = config ? _map->GetArea(config->Index) : nullptr;
    // Both lookups come before Close, so an unknown area leaves the window open.
    if (!area) return;
    _rootWindow->Close();
    _cameraRoot->FocusController->Focus(&area->AreaView->Owner());
}

}  // namespace game
