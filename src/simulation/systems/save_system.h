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

// Writes the save once in a frame that finds the state dirty, and now and then uploads it.
class SaveSystem final : public ElapsedTimeSystem<ExecutionOrder::Save> {
public:
    SaveSystem(IDataSaver& saver, GameState& state, const DataDownloadSettings& settings,
               IPlayerProfileService& profile, IApplicationState& application);

    // Once, until a save succeeds again. Meanwhile it is tried every few seconds.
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
    std::optional<double> _nextTry;  // after a failure
    double _lastSaveTime;            // of the last upload, in real seconds since the start
    BusyFlag _busy;
};

}  // namespace game
