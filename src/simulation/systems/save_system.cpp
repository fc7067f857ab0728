/*
 * Saves a dirty game state from the frame loop and now and then uploads the player profile.
 * DoUpdate decides in each frame whether a save may start, Save runs as a task over several frames
 * if needed, and UploadIfDue follows only a save that succeeded. All waiting times are measured in
 * unscaled time.
 */
#include "simulation/systems/save_system.h"

#include "engine/loop/frame_loop.h"
#include "save/store/i_data_saver.h"
#include "simulation/game_state.h"
#include "startup/i_application_state.h"
#include "startup/network/data_download_settings.h"
#include "startup/network/i_player_profile_service.h"

namespace game {
namespace {

constexpr double kSecondsBetweenTries = 2;

double RealSeconds() { return engine::FrameLoop::Current().Clock().UnscaledTime; }

}  // namespace

SaveSystem::SaveSystem(IDataSaver& saver, GameState& state, const DataDownloadSettings& settings,
                       IPlayerProfileService& profile, IApplicationState& application)
    : _saver(saver),
      _state(state),
      _settings(settings),
      _profile(profile),
      _application(application),
      _lastSaveTime(settings.SaveCooldown) {}

void SaveSystem::DoUpdate(float) {
    if (!_state.NeedsSaving() || _busy || _application.HasLoadingFailed()) return;
    if (!_nextTry || RealSeconds() >= *_nextTry) Save().Forget();
}

engine::Task<> SaveSystem::Save() {
    // Lives as long as the coroutine, so DoUpdate starts no second save during the await.
    BusyFlag::Raised busy(_busy);
    // The flag is reset first, so that a change during the save requests another one.
    _state.IsDirty = false;
    try {
        co_await _saver.SaveAsync();
    } catch (...) {
        _state.IsDirty = true;
        // The exchange returns the old value, which is empty only for the first failure in a row,
        // so the event is raised just then. A failure at second 10 allows the next try at second
        // 12.
        if (!std::exchange(_nextTry, RealSeconds() + kSecondsBetweenTries)) SaveFailed(std::current_exception());
        throw;
    }
    _nextTry.reset();
    UploadIfDue();
}

void SaveSystem::UploadIfDue() {
    double now = RealSeconds();
    // With a cooldown of 300, _lastSaveTime starts at 300, so the first upload needs a time above
    // 600. Later ones need more than 300 seconds since the last.
    if (!_settings.UseRemoteSave || now <= _lastSaveTime + _settings.SaveCooldown) return;
    _profile.SavePlayerProfile().Forget();
    _lastSaveTime = now;
}

}  // namespace game
