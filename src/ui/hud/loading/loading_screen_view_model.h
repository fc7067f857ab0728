#pragma once

#include <exception>
#include <optional>
#include <string>

#include "engine/container/injected.h"
#include "engine/loop/hurry.h"
#include "engine/tasks/task.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class DataFolder;
}

namespace game {

class ApplicationEntry;
class GameState;
class IEventProvider;
class IGameStateLoader;
class ISaveDataRepository;

// The screen that is shown at the start: it follows the loading progress, tells why loading has stopped, and then opens
// the game.
class LoadingScreenViewModel : public ViewModelBehaviour, public engine::IUpdated {
public:
    engine::Property<float> Progress{this};
    engine::Property<int> Percents{this};
    engine::Property<std::string> ErrorText{this};  // for the people whom the player asks for help
    engine::Property<std::string> Advice{this};     // what the player can do
    BOUND(Progress, Percents, ErrorText, Advice)

    void Construct(ApplicationEntry& appEntry, IEventProvider& eventProvider, IGameStateLoader& gameStateLoader,
                   ISaveDataRepository& save, engine::DataFolder& folder, engine::InScene<GameState> gameState);

private:
    void OnUpdate() override;
    void OnDestroyed() override;
    void OnLoadingFailed(const std::exception_ptr& exception);

    float _minShowTime = 0;
    float _progressBarFillSpeed = 1;
    engine::Ref<engine::Object> _errorObject;
    engine::Ref<engine::Object> _wrongVersionObject;
    RECORD_FROM(ViewModelBehaviour, LoadingScreenViewModel, _minShowTime, _progressBarFillSpeed, _errorObject,
                _wrongVersionObject)

private:
    ApplicationEntry* _appEntry = nullptr;
    IEventProvider* _eventProvider = nullptr;
    IGameStateLoader* _gameStateLoader = nullptr;
    const ISaveDataRepository* _save = nullptr;
    const engine::DataFolder* _folder = nullptr;
    engine::InScene<GameState> _gameState;
    std::optional<engine::Hurry> _hurry;
    float _showTime = 0;
    bool _isMovingToGame = false;
};

}  // namespace game
