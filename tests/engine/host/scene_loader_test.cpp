/*
 * Follows a scene from its template files through loading, injection, start-up and unloading. Lamp
 * and Power write a line to the log in their callbacks, so comparing the log's text checks the
 * order of events as well as their number. The fixture writes settings and templates and sets an
 * installer for "Room", which must happen before a test loads it. Later tests cover copies of live
 * objects, fixed steps, late calls and routines, partly without loading a scene at all.
 */
#include "engine/host/scene_loader.h"

#include "engine/container/lifecycle.h"
#include "engine/host/bind.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/scene/live_copy.h"
#include "engine/scene/routine.h"
#include "engine/scene/template_error.h"
#include "engine/tasks/wait.h"
#include "support/engine_fixture.h"

using namespace engine;

namespace loading {

struct LampSettings {
    int Watts = 0;
    RECORD(LampSettings, Watts)
};

class Lamp;

// Power needs a Lamp, and Lamp.Construct needs Power. This works because the lamps already exist
// in the scene when the container makes the service.
class Power : public IInitializable {
public:
    Power(Lamp&, LampSettings& settings) { LogInfo("service " + std::to_string(settings.Watts)); }
    ~Power() override { LogInfo("service ends"); }
    void Initialize() override { LogInfo("start-up callback"); }
};

class Lamp : public Component, public IFixedUpdated {
public:
    Ref<Object> Bulb;
    std::vector<Ref<Lamp>> Others;
    SettingsRef<LampSettings> Spare;
    int Height = 0;
    // The listed fields can be set in a template; FixedSteps is left out and only counts.
    RECORD_FROM(Component, Lamp, Bulb, Others, Spare, Height)

    int FixedSteps = 0;
    void Construct(Power&) { LogInfo("injected " + Owner().Name); }

private:
    void OnAuthored() override {
        // The loader turns this into a TemplateError that names the file and line of the
        // component.
        if (Height < 0) throw std::invalid_argument("a lamp stands upright");
    }
    void OnCreated() override { LogInfo("created " + Owner().Name); }
    void OnEnabled() override { LogInfo("enabled " + Owner().Name); }
    void OnStarted() override { LogInfo("started " + Owner().Name); }
    void OnDestroyed() override { LogInfo("destroyed " + Owner().Name); }
    void OnFixedUpdate() override { ++FixedSteps; }
};

// Declared but never bound, so a container can't make a Stove.
class Wood;

class Stove {
public:
    explicit Stove(Wood&) {}
};

}  // namespace loading

DEFINE_RECORD(loading::LampSettings)
DEFINE_COMPONENT(loading::Lamp)

using namespace loading;

class SceneLoading : public EngineTest {
protected:
    SceneLoading() {
        Content.Write("settings/LampSettings.xml", R"(<LampSettings Watts="40"/>)");
        Content.Write("settings/LampSettings/spare.xml", R"(<LampSettings Watts="25"/>)");
        // Desk and Floor both use this template. "#Bulb" is looked up within each copy, and Desk
        // adds "Others" to the lamp it gets from here.
        Content.Write("templates/lamp.xml",
                      R"(<Object><Lamp Bulb="#Bulb" Spare="LampSettings/spare"/><Object name="Bulb"/></Object>)");
        Content.Write("templates/Scenes/Room.xml", R"(
            <Object name="Room">
                <Object name="Desk" template="lamp"><Lamp Others="#Floor"/></Object>
                <Object name="Floor" template="lamp" active="false"/>
            </Object>)");
        Engine.Loader().SetInstaller("Room", [](Container& container) {
            BindSettings<LampSettings>(container);
            BindInScene<Lamp>(container);
            container.Bind<Power>().As<IInitializable>().Eager();
        });
    }

    Lamp& LampOfRoom(const char* name) {
        return *Scenes::Current().Find("Room")->Roots()[0]->FindBelow(name)->Get<Lamp>();
    }
};

TEST_F(SceneLoading, WaitsForLeaveAndComesUpInOrder) {
    Engine.Loader().Loaded.Add([](engine::Scene& scene) { LogInfo("loaded " + scene.Name); });
    // With false the load stops at kReady until MayActivate is set, and until then no constructor
    // or callback of the scene may run.
    auto load = Engine.Loader().Load("Room", false);
    Loop.RunFor(0.2f);
    EXPECT_EQ(load->Progress, SceneLoad::kReady);
    EXPECT_EQ(Log.Take(), "");

    load->MayActivate = true;
    Loop.RunFrame(0.01f);
    EXPECT_TRUE(load->IsDone());
    // Floor is inactive, so it is injected and created but neither enabled nor started. The Loaded
    // event comes before the start-up callback, and OnStarted comes last.
    EXPECT_EQ(Log.Take(),
              "service 40\ninjected Desk\ninjected Floor\ncreated Desk\ncreated Floor\nenabled Desk\nloaded Room\n"
              "start-up callback\nstarted Desk\n");

    Ref<Lamp> lamp = LampOfRoom("Desk");
    Task<> unloading = Engine.Loader().Unload("Room");
    Loop.RunFrame(0.01f);
    EXPECT_TRUE(unloading.IsFinished());
    EXPECT_FALSE(lamp);
    // The inactive lamp is destroyed too, and the service ends after both lamps have had their
    // callback.
    EXPECT_EQ(Log.Take(), "destroyed Desk\ndestroyed Floor\nservice ends\n");
    EXPECT_EQ(SceneContainer::Find<Power>(), nullptr);
}

TEST_F(SceneLoading, ATemplateUsedTwiceRefersToItsOwnObjects) {
    Engine.Loader().LoadNow("Room");
    EXPECT_EQ(LampOfRoom("Floor").Bulb->Path(), "Room/Room/Floor/Bulb");
    // 25 comes from the spare file, while the main settings hold 40.
    EXPECT_EQ(LampOfRoom("Floor").Spare->Watts, 25);
}

TEST_F(SceneLoading, FaultsNameFileAndLine) {
    Content.Write("templates/Scenes/Cellar.xml", "<Object>\n<Lamp Height=\"-1\"/></Object>");
    auto load = Engine.Loader().Load("Cellar");
    Loop.RunFor(0.1f);
    // A failed load never counts as done; its error is kept in Finished.
    EXPECT_FALSE(load->IsDone());
    EXPECT_EQ(DescribeException(load->Finished.Failure()),
              "engine::TemplateError: Scenes/Cellar.xml:2: a lamp stands upright");

    // The record has no field of this name, and an unknown one is an error rather than being
    // skipped.
    Content.Write("settings/LampSettings.xml", R"(<LampSettings Volts="1"/>)");
    EXPECT_THROW(LoadSettings<LampSettings>(), TemplateError);
}

TEST_F(SceneLoading, OneThatLacksAServiceLeavesNothingBehind) {
    Content.Write("templates/Scenes/Hut.xml", R"(<Object name="Hut"><Object name="Desk" template="lamp"/></Object>)");
    Engine.Loader().SetInstaller("Hut", [](Container& container) {
        BindSettings<LampSettings>(container);
        BindInScene<Lamp>(container);
        // Power is bound first and gets made; then Stove fails for lack of Wood. The log shows
        // that Power is ended again and that no lamp was injected or created.
        container.Bind<Power>().Eager();
        container.Bind<Stove>().Eager();
    });
    EXPECT_THROW(Engine.Loader().LoadNow("Hut"), ContainerError);
    // The service must end while the lamp's memory exists, since services refer to objects in their scene.
    EXPECT_EQ(Log.Take(), "service 40\nservice ends\n");
    EXPECT_EQ(SceneContainer::Find<Power>(), nullptr);
    EXPECT_EQ(Scenes::Current().Find("Hut"), nullptr);
}

TEST_F(SceneLoading, ALiveCopyRefersToItsOwnTreeAndToOutsiders) {
    Engine.Loader().LoadNow("Room");
    Lamp& desk = LampOfRoom("Desk");
    // Changed after loading, so a copy made from the template would not have this value.
    desk.Height = 3;
    Object& copy = LiveCopy::Of(desk.Owner(), Scene.Add("Shelf"));
    EXPECT_EQ(copy.Get<Lamp>()->Height, 3);
    // A reference into the copied tree moves to the copy's own object, while one that leads
    // outside still means the original Floor.
    EXPECT_EQ(copy.Get<Lamp>()->Bulb, copy.FindBelow("Bulb"));
    EXPECT_EQ(copy.Get<Lamp>()->Others.at(0), &LampOfRoom("Floor"));
}

TEST_F(SceneLoading, FixedStepsFollowTimeAndLateCallsTheirOwner) {
    Lamp& lamp = Scene.Add("Lamp").Add<Lamp>();
    Loop.RunFrame(0.11f);
    // One frame of 0.11 seconds makes five steps, so the count follows time and not frames.
    EXPECT_EQ(lamp.FixedSteps, 5);

    int calls = 0;
    Object& gone = Scene.Add("Gone");
    // The weights tell the calls apart: 1 means that only the lamp's ran, and only once. With the
    // destroyed object's call it would be 11.
    Scenes::Current().OnNextLateUpdate(lamp, [&] { calls += 1; });
    Scenes::Current().OnNextLateUpdate(gone, [&] { calls += 10; });
    gone.Destroy();
    Loop.RunFor(0.1f);
    EXPECT_EQ(calls, 1);
}

TEST_F(SceneLoading, ARoutineEndsForGoodWhenItsObjectIsHidden) {
    Lamp& lamp = Scene.Add("Lamp").Add<Lamp>();
    int blinks = 0;
    Routine routine;
    auto blink = [&blinks](CancelToken stop) -> Task<> {
        for (++blinks;; ++blinks) co_await NextFrame().ThrowOn(stop);
    };
    routine.Start(lamp, blink);
    // Each start runs up to the first wait and counts one. The second start ends the first
    // routine, so the next frame adds one and gives 3; with both running it would be 4.
    routine.Start(lamp, blink);
    Loop.RunFrame(0.01f);
    EXPECT_EQ(blinks, 3);

    // Hidden and shown again before the next frame, the routine still must not go on.
    lamp.Owner().SetActive(false);
    lamp.Owner().SetActive(true);
    Loop.RunFrame(0.01f);
    EXPECT_EQ(blinks, 3);
    EXPECT_FALSE(routine.IsRunning());
}
