#include "startup/application_entry.h"

#include "engine/strings/strings.h"
#include "save/game_state/i_game_state_loader.h"
#include "startup/base_init_service.h"
#include "support/game_fixture.h"

namespace game {
namespace {

using engine::Task;
using enum ExceptionBehaviour;

using Entry = GameTest;

TEST_F(Entry, AStartReportsItsStepsInOrderAndKnowsTheFirstOne) {
    for (bool isFirst : {true, false}) {
        std::string steps;
        for (const std::string& event : EventsOf(Game, "technical")) {
            engine::Json parameters = engine::Json::Parse(event);
            steps += parameters["step_name"].AsText() + " ";
            EXPECT_EQ(parameters["first_start"].AsBool(), isFirst) << event;
        }
        EXPECT_EQ(steps,
                  "00_initial 01_consent_received 02_logged_in 03_version_validated 04_profile_data_received "
                  "06_game_scene_loading_started 07_game_scene_loading_finished 08_game_scene_activated "
                  "09_services_initialization_started 10_save_loading_started 11_save_loading_finished "
                  "12_services_initialization_finished 13_game_scene_initialized 14_level_loaded ");
        Game.Restart();
    }
}

struct Script {
    bool InitFails = false;
    ExceptionBehaviour AfterInit = Stop;
    bool CleanInitFails = false;
    ExceptionBehaviour AfterCleanInit = Stop;
    bool ReleaseFails = false;
};

class ScriptedService final : public IInitService {
public:
    ScriptedService(Script script, std::string name, std::string& calls)
        : _script(script), _name(std::move(name)), _calls(calls) {}

    ExceptionBehaviour RegularInitBehaviour() const override { return _script.AfterInit; }
    ExceptionBehaviour CleanInitBehaviour() const override { return _script.AfterCleanInit; }
    Task<> Init() override { return Step("init", _script.InitFails); }
    Task<> CleanInit() override { return Step("clean", _script.CleanInitFails); }
    Task<> Release() override { return Step("release", _script.ReleaseFails); }

private:
    Task<> Step(std::string step, bool fails) {
        _calls += _name + "." + step + " ";
        if (fails) throw std::runtime_error(step + " is broken");
        co_return;
    }

    Script _script;
    std::string _name;
    std::string& _calls;
};

class InitLoop : public GameTest {
protected:
    // Runs a pass of three services. The second one follows the script.
    Task<> Pass(Script script, Task<> (ApplicationEntry::*pass)()) {
        Calls.clear();
        Game.Errors.clear();
        ScriptedService first({}, "a", Calls), second(script, "b", Calls), third({}, "c", Calls);
        auto& entry = Get<ApplicationEntry>();
        std::vector<IInitService*> real = std::exchange(entry.InitServices, {&first, &second, &third});
        Task<> done = (entry.*pass)();
        entry.InitServices = real;
        return done;
    }

    std::string Calls;
};

TEST_F(InitLoop, AFailureStopsLoadingOrNotAsTheServiceSays) {
    const struct {
        Script Second;
        const char* Calls;
        bool Stops;
    } cases[] = {
        {{true, Stop}, "a.init b.init ", true},
        {{true, Continue}, "a.init b.init b.clean c.init ", false},
        {{true, Continue, true, Stop}, "a.init b.init b.clean ", true},
        {{true, Continue, true, Continue}, "a.init b.init b.clean c.init ", false},
    };
    for (const auto& one : cases) {
        EXPECT_FALSE(Pass(one.Second, &ApplicationEntry::Init).Failure());
        EXPECT_EQ(Calls, one.Calls);
        EXPECT_EQ(Get<ApplicationEntry>().HasLoadingFailed(), one.Stops) << one.Calls;
        ASSERT_FALSE(Game.Errors.empty());
        EXPECT_TRUE(
            Game.Errors[0].starts_with("<color=red>Failed loading 1 service</color> "
                                       "<color=green>ScriptedService</color> Default init: True with error : "))
            << Game.Errors[0];
        EXPECT_TRUE(engine::Contains(EventsOf(Game, "errors").back(), "service_init_error"));
    }
    Game.Errors.clear();
}

TEST_F(InitLoop, AFailedReleaseEndsThePass) {
    EXPECT_TRUE(Pass({.ReleaseFails = true}, &ApplicationEntry::Release).Failure());
    EXPECT_EQ(Calls, "a.release b.release ");
    EXPECT_TRUE(engine::Contains(EventsOf(Game, "errors").back(), "service_release_error"));
    Game.Errors.clear();
}

// Does the same as a travel between islands, here from the first island to itself.
TEST_F(Entry, TheLevelCanBeReleasedAndLoadedAgain) {
    Player.DragCell({7, 5}, {7, 6});
    Game.Wait(2);
    engine::Json before = StateOf(Game);
    Get<IGameStateLoader>().SetLevel("MainLevel");
    Get<ApplicationEntry>().Release().Forget();
    Game.Wait(1);
    Get<ApplicationEntry>().Init().Forget();
    Game.Wait(1);
    engine::Json after = StateOf(Game);
    EXPECT_EQ(after["entities"].AsList().size(), before["entities"].AsList().size());
    EXPECT_EQ(EntityIdAt(Game, {7, 6}), "Soft_2");
    for (const char* key : {"wallet", "areas", "experience"}) EXPECT_EQ(after[key].ToText(), before[key].ToText());
}

}  // namespace
}  // namespace game
