#include "controllers/ui/level_up_windows.h"

#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "save/sections/map_level_data_provider.h"
#include "ui/hud/experience/player_level_upgrade_view_model.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

namespace {

constexpr int kLevelUpPriority = 100;
// What has raised the level, mostly a merge, is seen before the window covers it.
constexpr float kPause = 1;

}  // namespace

LevelUpWindows::LevelUpWindows(IEventRouter& events, MapLevelDataProvider& mapLevel, UIService& ui,
                               IGameSequenceService& sequence)
    : _mapLevel(mapLevel), _ui(ui), _sequence(sequence) {
    events.Get<PlayerLevelChangedEvent>()
        .Subscribe([this](int) { OpenLevelUpgradeWindow().Forget(); })
        .AddTo(_subscriptions);
}

Task<> LevelUpWindows::OpenLevelUpgradeWindow() {
    int level = _mapLevel.Data->Level;
    const SequenceQueue& queue = _sequence.AutoQueue();
    auto celebration = _ui.CreateSequence(kLevelUpPriority);
    if (queue.IsEmpty() && !queue.IsPlaying()) celebration.ExecuteActionWithDelay({}, kPause);
    celebration.ShowWindow<PlayerLevelUpgradeViewModel>([level](auto& window) { window.SetData(level); })
        .BuildAndSchedule();
    return DoneTask();
}

}  // namespace game
