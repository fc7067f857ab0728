#include "controllers/ui/level_up_windows.h"

#include "economy/experience/player_experience_service.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/world/player_configs.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "ui/counters/shown_wallet.h"
#include "ui/hud/experience/player_level_upgrade_view_model.h"
#include "ui/sequence/show_window_soon.h"

namespace game {

using namespace engine;

LevelUpWindows::LevelUpWindows(IEventRouter& events, MapLevelDataProvider& mapLevel, UIService& ui,
                               IGameSequenceService& sequence, PlayerExperienceService& experience, ShownWallet& wallet)
    : _mapLevel(mapLevel), _ui(ui), _sequence(sequence), _experience(experience), _wallet(wallet) {
    events.Get<PlayerLevelChangedEvent>()
        .Subscribe([this](int) { OpenLevelUpgradeWindow().Forget(); })
        .AddTo(_subscriptions);
}

Task<> LevelUpWindows::OpenLevelUpgradeWindow() {
    const PlayerLevelConfig* level = &_experience.GetPlayerLevelConfig(_mapLevel.Data->Level);
    auto rewards = _wallet.Withhold(CombineResources(level->ResourceIDs, level->ResourceValues));
    ShowWindowSoon<PlayerLevelUpgradeViewModel>(
        _ui, _sequence, [level, rewards](auto& window) mutable { window.SetData(*level, std::exchange(rewards, {})); },
        Constants::UI::kLevel);
    return DoneTask();
}

}  // namespace game
