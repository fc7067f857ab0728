#pragma once

#include <exception>
#include <optional>

#include "engine/events/event.h"
#include "engine/tasks/task.h"
#include "simulation/systems/busy_flag.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class GameState;
class IApplicationState;
class IDataSaver;
class IPlayerProfileService;
struct DataDownloadSettings;

// When the game state is dirty, saves the game, at most once in a frame. Sometimes it also uploads the save.
class SaveSystem final : public ElapsedTimeSystem<ExecutionOrder::Save> {
public:
    SaveSystem(IDataSaver& saver, GameState& state, const DataDownloadSettings& settings,
               IPlayerProfileService& profile, IApplicationState& application);

    // Raised once when a save fails, and not again before one has succeeded. Until then it tries every few seconds.
    engine::Event<const std::exception_ptr&> SaveFailed;

    void DoUpdate(float) override;

private:
    engine::Task<> Save();
    void UploadIfDue();

    IDataSaver& _saver;
    GameState& _state;
    const DataDownloadSettings& _settings;
    IPlayerProfileService& _profile;
    IApplicationState& _application;
    std::optional<double> _nextTry;  // only set after a failure
    double _lastSaveTime;            // of the last upload, in real seconds since the start of the game
    BusyFlag _busy;
};

}  // namespace game
