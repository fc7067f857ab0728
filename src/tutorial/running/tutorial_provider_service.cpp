#include "tutorial/running/tutorial_provider_service.h"

#include "framework/events/catalogue/live_ops_events.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "map/levels/map_level_service.h"
#include "save/config/liveops/island_configs.h"
#include "save/constants.h"
#include "save/sections/player_data.h"
#include "tutorial/assets/tutorial_settings.h"
#include "tutorial/running/tutorial_catalogue.h"
#include "tutorial/running/tutorial_service.h"

namespace game {

using namespace engine;

TutorialProviderService::TutorialProviderService(const TutorialCatalogue& catalogue, TutorialService& tutorials,
                                                 PlayerDataProvider& player, MapLevelService& mapLevels,
                                                 ILiveOpsIslandsService& islands, IEventRouter& events)
    : _catalogue(catalogue), _tutorials(tutorials), _player(player), _mapLevels(mapLevels), _islands(islands) {
    auto update = [this] { UpdateGroupSettings(); };
    events.Get<LiveOpsActivatedEvent>().Subscribe(update).AddTo(_subscriptions);
    events.Get<LiveOpsDeactivatedEvent>().Subscribe(update).AddTo(_subscriptions);
}

void TutorialProviderService::Initialize() {
    std::string_view key = IsOnEventIsland() ? TutorialSettings::kEventIslands : _player.Data->MapLevelId;
    _tutorials.SetTutorialSettings(_catalogue.Map(key));
    UpdateGroupSettings();
}

void TutorialProviderService::UpdateGroupSettings() {
    if (IsOnEventIsland()) _tutorials.SetGroupSettings(&_catalogue.Group(_player.Data->MapLevelId));
    if (const ExpeditionConfig* active = _islands.ActiveExpedition())
        _tutorials.SetGroupSettings(&_catalogue.Group(active->LevelId));
}

void TutorialProviderService::Release() { _tutorials.SetGroupSettings(nullptr); }

bool TutorialProviderService::IsCoreTutorialEnabled() const {
    return _catalogue.Map(Constants::kMainMap).TutorialEnabled;
}

bool TutorialProviderService::IsOnEventIsland() const {
    return _mapLevels.GetLevelType() == MapLevelType::LiveOpsIsland;
}

}  // namespace game
