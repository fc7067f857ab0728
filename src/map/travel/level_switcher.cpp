/*
 * Moves the player from one map to another by releasing the running services and starting them
 * again under a new level id. TravelTo saves first and then switches, while ReturnTo switches
 * without saving. Both go through Switch, which throws if loading fails, and the caller then
 * chooses between ReturnTo and GiveUp.
 */
#include "map/travel/level_switcher.h"

#include "economy/experience/player_experience_service.h"
#include "engine/memory/heap.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_provider.h"
#include "map/travel/i_loading_screen.h"
#include "save/game_state/i_game_state_loader.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/player_data.h"
#include "save/store/i_data_saver.h"
#include "services/analytics/analytics_service.h"
#include "simulation/game_state.h"
#include "startup/application_entry.h"

namespace game {

using namespace engine;

LevelSwitcher::LevelSwitcher(ApplicationEntry& entry, PlayerDataProvider& player, MapLevelDataProvider& mapLevel,
                             IGameStateLoader& savedLevels, GameState& state, IDataSaver& saver,
                             PlayerExperienceService& experience, ILoadingScreen& screen, IEventProvider& events,
                             AnalyticsService& analytics)
    : _entry(entry),
      _player(player),
      _mapLevel(mapLevel),
      _savedLevels(savedLevels),
      _state(state),
      _saver(saver),
      _experience(experience),
      _screen(screen),
      _events(events),
      _analytics(analytics) {}

const std::string& LevelSwitcher::CurrentLevelId() const { return _player.Data->MapLevelId; }

Task<> LevelSwitcher::TravelTo(std::string levelId) {
    // Has to be a copy: CurrentLevelId returns a reference to the field that Switch overwrites,
    // and the analytics call needs the old id.
    std::string source = CurrentLevelId();
    if (levelId == source) co_return;
    _screen.HideBoardPopups();
    // Saves even if nothing is marked as changed: energy that has come with time doesn't request a save, and its time
    // is lost when the map is left.
    co_await _saver.SaveAsync();
    co_await Switch(levelId);
    // Reached only if Switch didn't throw, so failed travels are not counted.
    _analytics.SendMapAction("travel", source, levelId);
}

Task<> LevelSwitcher::ReturnTo(std::string levelId) {
    // After a failed travel the player data already names the new map, so returning to the old one
    // counts as a real switch.
    if (levelId != CurrentLevelId()) co_await Switch(levelId);
}

void LevelSwitcher::GiveUp(const std::exception_ptr& failure) {
    _state.IsInitialized = false;
    // A failure that the entry already holds isn't reported a second time.
    if (!_entry.HasLoadingFailed()) _entry.StopLoading(failure);
}

Task<> LevelSwitcher::Switch(std::string levelId) {
    // The new id goes to the player data, the map data and the loader before Init, so that the
    // services start with the new map.
    _player.Data->MapLevelId = levelId;
    _mapLevel.SetLevel(levelId);
    _savedLevels.SetLevel(levelId);
    _experience.UpdateLevelData();
    co_await _entry.Release();
    GiveFreeMemoryBack();

    // Read after SetLevel, so these are the gifts of the new map. They are copied and not moved,
    // because Init must still find them in the data.
    auto waitingGifts = _mapLevel.Data->RewardObjectsToCreate;
    co_await _entry.Init();
    if (_entry.HasLoadingFailed()) {
        _mapLevel.Data->RewardObjectsToCreate = std::move(waitingGifts);  // kept for the next try
        std::rethrow_exception(_entry.LoadingFailure());
    }
    _state.IsDirty = true;  // so that after a restart the player is on this map
    // Comes last, so listeners hear of the level only after it has loaded without failure.
    _events.Trigger<LevelLoadedEvent>(levelId);
}

}  // namespace game
