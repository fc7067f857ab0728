#include "controllers/ui/level_up_windows.h"

#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "save/sections/map_level_data_provider.h"
#include "ui/hud/experience/player_level_upgrade_view_model.h"
#include "ui/sequence/show_window_soon.h"

namespace game {

using namespace engine;

namespace {

constexpr int kLevelUpPriority = 100;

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
    ShowWindowSoon<PlayerLevelUpgradeViewModel>(
        _ui, _sequence, [level](auto& window) { window.SetData(level); }, kLevelUpPriority);
    return DoneTask();
}

}  // namespace game
