/*
 * Turns a change of the player's level into a piece of news and, when that news is told, into a
 * window with the level's rewards. The news carries only the config's id, so the teller registered
 * in the constructor looks the config up again.
 */
#include "controllers/ui/level_up_windows.h"

#include "economy/experience/player_experience_service.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/player_configs.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "ui/counters/shown_wallet.h"
#include "ui/hud/experience/player_level_upgrade_view_model.h"
#include "ui/sequence/news.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

LevelUpWindows::LevelUpWindows(IEventRouter& events, MapLevelDataProvider& mapLevel, UIService& ui,
                               PlayerExperienceService& experience, ShownWallet& wallet, const IConfigManager& configs,
                               News& news)
    : _ui(ui), _wallet(wallet) {
    // The teller is registered before the event is subscribed to, so news of a level finds it. An
    // id without a config gives null instead of a window.
    news.TellBy(NewsKind::Level, [this, &configs](const std::string& id) {
        const auto* level = configs.Get<PlayerLevelConfig>(id);
        return level ? Show(*level) : nullptr;
    });
    events.Get<PlayerLevelChangedEvent>()
        .Subscribe([&mapLevel, &experience, &news] {
            news.Tell(NewsKind::Level, experience.GetPlayerLevelConfig(mapLevel.Data->Level).Id);
        })
        .AddTo(_subscriptions);
}

GameActionPtr LevelUpWindows::Show(const PlayerLevelConfig& level) {
    // The rewards are withheld as soon as the window is queued, not when it opens.
    auto rewards = _wallet.Withhold(CombineResources(level.ResourceIDs, level.ResourceValues));
    // The callback hands the withheld rewards over once: std::exchange leaves an empty value
    // behind. It keeps a reference to the level, so the config must live until the window opens.
    return _ui.ShowWindow<PlayerLevelUpgradeViewModel>(
        [&level, rewards](auto& window) mutable { window.SetData(level, std::exchange(rewards, {})); },
        Constants::UI::kLevel + level.Level);  // the earlier one comes first
}

}  // namespace game
