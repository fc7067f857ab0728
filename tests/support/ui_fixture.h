#pragma once

#include "board/input/limiters.h"
#include "engine/container/scene_container.h"
#include "engine/host/bind.h"
#include "engine/scene/template.h"
#include "framework/events/event_router.h"
#include "framework/loggers/logger_installer.h"
#include "map/travel/i_loading_screen.h"
#include "offers/i_rewards_popup_helper.h"
#include "save/sections/player_data.h"
#include "simulation/game_state.h"
#include "simulation/visual_systems/arrivals.h"
#include "startup/i_application_state.h"
#include "support/engine_fixture.h"
#include "tutorial/i_tutorial_service.h"
#include "ui/localization/localization_manager.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/splines/ui_spline_manager.h"
#include "ui/ui_installer.h"
#include "ui/windows/ui_window_manager.h"

// Windows, texts and the sequencer without the rest of the game. Conditions of the sequencer can be set by Around.
class UiTest : public EngineTest {
protected:
    struct Surroundings : game::IApplicationState,
                          game::ITutorialService,
                          game::IRewardsPopupHelper,
                          game::ILoadingScreen,
                          game::IClickLimiter {
        bool InGame = true;
        bool MainTutorial = false;
        bool Answering = false;
        bool RewardWindows = false;
        bool IsTravelling = false;
        bool IsInGame() const override { return InGame; }
        bool HasLoadingFailed() const override { return false; }
        bool HasMainTutorial() const override { return MainTutorial; }
        bool IsAnswering() const override { return Answering; }
        bool IsQueueEmpty() const override { return !RewardWindows; }
        bool IsShown() const override { return IsTravelling; }
        engine::Task<> ShowLoadingScreen() override { return engine::DoneTask(); }
        engine::Task<> HideLoadingScreen() override { return engine::DoneTask(); }
        void HideBoardPopups() override {}
        game::CellList AllowedPositions() const override { return {}; }
        void SetAllowedPositions(game::CellList) override {}
        void ExplainReturn(const std::exception_ptr&) override {}
        void ShowFailure(const std::exception_ptr&) override {}
    };

    using EngineTest::EngineTest;

    void SetUp() override {
        using namespace game;
        engine::Container& project = Engine.Project();
        InstallLoggers(project, LogLevel::All);
        project.Bind<EventRouter>().As<IEventRouter, IEventProvider>();
        engine::BindOnNewObject<UiWindowManager>(project, "Windows").As<IUiManager>();
        InstallFrameworkUi(project);
        project.Start();
        Services.BindInstance(Around)
            .As<IApplicationState, ITutorialService, IRewardsPopupHelper, ILoadingScreen, IClickLimiter>();
        Services.Bind<GameState>();
        Services.Bind<Arrivals>();
        Services.Bind<PlayerDataProvider>();
        Get<PlayerDataProvider>().Data = PlayerData{.MapLevelId = "MainLevel"};
        engine::BindOnNewObject<UISplineManager>(Services, "Flights");
        InstallUi(Services);
        Services.Start();
        Get<LocalizationManager>().Load();
        Log.Take();
    }

    template <class T>
    T& Get() {
        return Services.Resolve<T>();
    }
    template <class T>
    T& Show() {
        return *Get<game::IUiManager>().ShowInstanceAsync<T>().Result();
    }
    // Creates a copy of a template that is given as text.
    engine::Object& Make(std::string_view xml) {
        return _templates.emplace_back(std::make_unique<engine::Template>("test", xml))->Copy({.Injector = &Services});
    }
    void Tick() { Get<game::IGameSequenceService>().Update(); }

    Surroundings Around;
    engine::SceneContainer Services{Engine.Project()};

private:
    std::vector<std::unique_ptr<engine::Template>> _templates;
};
