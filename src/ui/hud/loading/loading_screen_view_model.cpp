#include "ui/hud/loading/loading_screen_view_model.h"

#include "engine/files/data_folder.h"
#include "engine/graphics/graphics.h"
#include "engine/log/stack_trace.h"
#include "engine/loop/frame_loop.h"
#include "engine/math/interpolate.h"
#include "engine/scene/define_component.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_provider.h"
#include "save/game_state/i_game_state_loader.h"
#include "save/game_state/persistent_game_state_data.h"
#include "save/store/i_save_data_repository.h"
#include "simulation/game_state.h"
#include "startup/application_entry.h"
#include "ui/hud/loading/failure_advice.h"

DEFINE_COMPONENT(game::LoadingScreenViewModel)

using namespace engine;

namespace game {
namespace {

constexpr float kLongestHurry = 1;
constexpr float kMeltIntoTheGame = 0.5f;

// Not a member function, because the screen is destroyed before this task ends.
Task<> MoveToGame(ApplicationEntry& appEntry, IEventProvider& events, IGameStateLoader& loader) {
    Graphics::Current().MeltLastFrame(kMeltIntoTheGame);
    co_await appEntry.MoveToGameScene();
    events.Trigger<LevelLoadedEvent>(loader.HasData() ? loader.LevelData()->ID : std::string());
}

}  // namespace

void LoadingScreenViewModel::Construct(ApplicationEntry& appEntry, IEventProvider& eventProvider,
                                       IGameStateLoader& gameStateLoader, ISaveDataRepository& save, DataFolder& folder,
                                       InScene<GameState> gameState) {
    _hurry.emplace();
    _appEntry = &appEntry;
    _eventProvider = &eventProvider;
    _gameStateLoader = &gameStateLoader;
    _save = &save;
    _folder = &folder;
    _gameState = gameState;
    appEntry.LoadingFailed.Add(*this, [this](const std::exception_ptr& exception) { OnLoadingFailed(exception); });
    appEntry.OnWrongVersion.Add(*this, [this] { _wrongVersionObject->SetActive(true); });
}

void LoadingScreenViewModel::OnUpdate() {
    float delta = FrameLoop::Current().Clock().Delta;
    Progress = Clamp01(MoveTowards(*Progress, _appEntry->LoadingProgress(), _progressBarFillSpeed * delta));
    Percents = static_cast<int>(*Progress * 100);
    _showTime += delta;
    // A start that takes this long waits for the player or the network, or has failed.
    if (_showTime > kLongestHurry) _hurry.reset();
    if (_isMovingToGame || !_appEntry->IsLoaded() || _showTime < _minShowTime || *Progress < 1) return;
    // The progress reaches its end before the last init services have run, and one of them may have to wait.
    if (const GameState* state = _gameState.Get(); !state || !state->IsInitialized) return;
    _isMovingToGame = true;
    MoveToGame(*_appEntry, *_eventProvider, *_gameStateLoader).Forget();
}

// Its memory is released only after the game's first frame has been drawn.
void LoadingScreenViewModel::OnDestroyed() {
    _hurry.reset();
    ViewModelBehaviour::OnDestroyed();
}

void LoadingScreenViewModel::OnLoadingFailed(const std::exception_ptr& exception) {
    EnsureTextsAreLoaded();
    _errorObject->SetActive(true);
    ErrorText = MessageOf(exception) + "\n" + engine::StackTraceOf(exception);
    Advice = AdviceForStart(exception, *_folder, _save->IsDataFetched());
}

}  // namespace game
