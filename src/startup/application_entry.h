#pragma once

#include <exception>
#include <memory>
#include <vector>

#include "engine/container/injected.h"
#include "engine/events/event.h"
#include "engine/tasks/task.h"
#include "startup/i_application_state.h"

namespace engine {
class SceneLoader;
}

namespace game {

class ApplicationEntryAnalytics;
class ApplicationEntryLoader;
class GameState;
class IAdService;
class IConsentService;
class IInitService;
class InitializationService;

// Drives the start from the first frame to the first playable one, and runs the init services again on travel.
class ApplicationEntry final : public IApplicationState, public engine::Tracked {
public:
    ApplicationEntry(IAdService& ads, ApplicationEntryAnalytics& analytics, IConsentService& consent,
                     InitializationService& initialization, engine::SceneLoader& scenes,
                     engine::InScene<GameState> gameState);
    ~ApplicationEntry() override;

    // In the order in which they run. They add and remove themselves.
    std::vector<IInitService*> InitServices;

    engine::Event<> InGame;
    engine::Event<> OnWrongVersion;
    engine::Event<const std::exception_ptr&> LoadingFailed;

    // Asks for consent, talks to the server, then loads the scene "Game".
    engine::Task<> LoadGameScene();
    // Leaves the loading screen.
    engine::Task<> MoveToGameScene();
    engine::Task<> Init();
    engine::Task<> Release();
    void StopLoading(const std::exception_ptr& exception);

    float LoadingProgress() const;
    bool IsLoaded() const { return LoadingProgress() >= 1 && !_hasLoadingFailed; }
    bool IsInGame() const override { return _isInGame; }
    bool HasLoadingFailed() const override { return _hasLoadingFailed; }
    // The error that stopped loading last.
    const std::exception_ptr& LoadingFailure() const { return _loadingFailure; }

private:
    enum class Outcome { Done, Survived, Stopped };

    engine::Task<> LoadScene();
    engine::Task<> OnSceneLoaded();
    engine::Task<Outcome> Run(IInitService& service, int index);
    bool CanContinue(IInitService& service, const std::exception_ptr& exception, bool isRegular);

    IAdService& _ads;
    ApplicationEntryAnalytics& _analytics;
    IConsentService& _consent;
    InitializationService& _initialization;
    engine::SceneLoader& _scenes;
    engine::InScene<GameState> _gameState;
    std::unique_ptr<ApplicationEntryLoader> _loader;
    bool _isInGame = false;
    bool _hasLoadingFailed = false;
    std::exception_ptr _loadingFailure;
};

}  // namespace game
