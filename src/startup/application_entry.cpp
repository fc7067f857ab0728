/*
 * Leads the game from the boot scene into the game scene and runs the registered init services.
 * LoadGameScene gets consent, initializes the network side and loads the scene; Init then needs a
 * scene with a game state by the time its services have run. Progress goes to the loader, steps
 * and errors to the analytics, and a failure that stops loading goes through StopLoading, which
 * tells the listeners.
 */
#include "startup/application_entry.h"

#include "engine/scene/scenes.h"
#include "engine/tasks/failure_of.h"
#include "engine/tasks/wait.h"
#include "framework/utils/class_name.h"
#include "services/ads/i_ad_service.h"
#include "services/consent/i_consent_service.h"
#include "simulation/game_state.h"
#include "startup/application_entry_analytics.h"
#include "startup/application_entry_loader.h"
#include "startup/base_init_service.h"
#include "startup/network/initialization_service.h"
#include "startup/scene_names.h"

using namespace engine;

namespace game {
namespace {

using ProgressSource = ApplicationEntryLoader::LoadingProgressSource;

// A step that isn't a coroutine may throw directly: here that fails the task, too.
Task<> Call(IInitService& service, Task<> (IInitService::*step)()) { co_await (service.*step)(); }

}  // namespace

ApplicationEntry::ApplicationEntry(IAdService& ads, ApplicationEntryAnalytics& analytics, IConsentService& consent,
                                   InitializationService& initialization, SceneLoader& scenes,
                                   InScene<GameState> gameState)
    : _ads(ads),
      _analytics(analytics),
      _consent(consent),
      _initialization(initialization),
      _scenes(scenes),
      _gameState(gameState),
      _loader(std::make_unique<ApplicationEntryLoader>()) {}

// Defined here because the header only declares ApplicationEntryLoader, and the unique_ptr needs
// the complete type to delete it.
ApplicationEntry::~ApplicationEntry() = default;

float ApplicationEntry::LoadingProgress() const { return _loader->LoadingProgress(); }

Task<> ApplicationEntry::LoadGameScene() {
    co_await NextFrame();
    _analytics.Init();
    _analytics.SendLoadingStep(LoadingStep::Initial);
    // Without consent the task ends normally: no error is recorded and no event is raised.
    if (!co_await _consent.RequestConsentFromStartUp()) co_return;
    _analytics.SendLoadingStep(LoadingStep::ConsentReceived);
    try {
        co_await _initialization.Initialize();
        if (_initialization.IsVersionValidationPassed()) {
            co_await LoadScene();
        } else {
            // A wrong version freezes the progress but doesn't count as failed loading, so
            // HasLoadingFailed isn't changed.
            _loader->StopLoading();
            OnWrongVersion();
        }
    } catch (const TaskCancelled&) {
        // A cancelled start isn't an error, so it passes on without StopLoading.
        throw;
    } catch (...) {
        StopLoading(std::current_exception());
        throw;
    }
}

Task<> ApplicationEntry::LoadScene() {
    _analytics.SendLoadingStep(LoadingStep::GameSceneLoadingStarted);
    std::shared_ptr<SceneLoad> load = _scenes.Load(kGameScene, false);
    while (load->Progress < SceneLoad::kReady && !load->Finished.IsFinished()) co_await NextFrame();
    _loader->AddSceneProgress(load->Progress);

    // Added before activation is allowed, or the event could be missed. The name is tested because
    // the event is raised for other scenes too.
    _scenes.Loaded.Add(*this, [this](Scene& scene) {
        if (scene.Name != kGameScene) return;
        Scenes::Current().SetActive(scene);
        OnSceneLoaded().Forget();
    });
    load->MayActivate = true;
    _analytics.SendLoadingStep(LoadingStep::GameSceneLoadingFinished);
    co_await load->Finished;
}

Task<> ApplicationEntry::OnSceneLoaded() {
    _loader->AddLoadingProgress(ProgressSource::GameSceneActivation, 1);
    _analytics.SendLoadingStep(LoadingStep::GameSceneActivated);
    co_await NextFrame();
    _loader->AddLoadingProgress(ProgressSource::GameSceneInitialization, 1);
    _analytics.SendLoadingStep(LoadingStep::GameSceneInitialized);
    _ads.Initialize();
}

Task<> ApplicationEntry::MoveToGameScene() {
    // Set before the boot scene is unloaded, so IsInGame is already true during the wait, while
    // the InGame event comes only after it.
    _isInGame = true;
    co_await _scenes.Unload(kBootScene);
    InGame();
    _analytics.SendLoadingStep(LoadingStep::LevelLoaded);
}

Task<> ApplicationEntry::Init() {
    _hasLoadingFailed = false;
    _loader->ResumeLoading();
    _analytics.SendLoadingStep(LoadingStep::ServicesInitializationStarted);
    // A copy, because services add and remove themselves, which would invalidate the iteration.
    // One that is added meanwhile has to wait for the next Init.
    std::vector<IInitService*> services = InitServices;
    int successes = 0;
    for (IInitService* service : services) {
        Outcome outcome = co_await Run(*service, successes);
        if (outcome == Outcome::Stopped) break;
        if (outcome == Outcome::Survived) continue;
        // The old count is used, then raised. With ten services that all succeed, the amounts go
        // from 0 to 0.9, never to 1. Services that merely survived add nothing.
        _loader->AddLoadingProgress(ProgressSource::InitService, 1.0f / services.size() * successes++);
    }
    _analytics.SendLoadingStep(LoadingStep::ServicesInitializationFinished);
    GameState* state = _gameState.Get();
    if (!state) throw std::logic_error("the init services have run, but no scene has a game state");
    state->IsInitialized = true;
}

// Tries Init and, if that fails and the service lets it continue, CleanInit. Only a successful
// Init gives Done. If CleanInit succeeds, or fails and may continue as well, the result is
// Survived. Each failure is logged before the decision.
Task<ApplicationEntry::Outcome> ApplicationEntry::Run(IInitService& service, int index) {
    for (bool isRegular : {true, false}) {
        std::exception_ptr failure =
            co_await FailureOf(Call(service, isRegular ? &IInitService::Init : &IInitService::CleanInit));
        if (!failure) co_return isRegular ? Outcome::Done : Outcome::Survived;
        _analytics.LogLoadingError(ShortClassName(typeid(service)), index, failure, isRegular);
        if (!CanContinue(service, failure, isRegular)) co_return Outcome::Stopped;
    }
    co_return Outcome::Survived;
}

// Only Continue lets the start go on. Stop also records the failure and raises LoadingFailed.
bool ApplicationEntry::CanContinue(IInitService& service, const std::exception_ptr& exception, bool isRegular) {
    ExceptionBehaviour behaviour = isRegular ? service.RegularInitBehaviour() : service.CleanInitBehaviour();
    if (behaviour == ExceptionBehaviour::Stop) StopLoading(exception);
    return behaviour == ExceptionBehaviour::Continue;
}

Task<> ApplicationEntry::Release() {
    std::vector<IInitService*> services = InitServices;
    // Runs in the same order as Init, not in reverse. The first failure is logged and thrown on,
    // so the services after it aren't released.
    for (int index = 0; IInitService * service : services) {
        if (std::exception_ptr failure = co_await FailureOf(Call(*service, &IInitService::Release))) {
            _analytics.LogReleaseError(ShortClassName(typeid(*service)), index, failure);
            std::rethrow_exception(failure);
        }
        ++index;
    }
}

// The flag and the error are set before the event, so that listeners can already query them. Init
// resets the flag but keeps the error.
void ApplicationEntry::StopLoading(const std::exception_ptr& exception) {
    _hasLoadingFailed = true;
    _loadingFailure = exception;
    _loader->StopLoading();
    LoadingFailed(exception);
}

}  // namespace game
