/*
 * Checks the way from a route, as text or as a typed call, to a controller's action. The router
 * parses the text, finds the controller by name, picks the action whose parameters fit the given
 * names, converts the values and runs it as a task. ToyController registers itself on construction
 * and records what its actions received. ToyButton serves as the view whose event starts a route
 * through a binding. Results are read from the recorded text, the task and the log.
 */
#include "framework/routes/app_router.h"

#include "engine/binding/binding_check.h"
#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "engine/container/scene_container.h"
#include "engine/scene/define_component.h"
#include "engine/scene/template.h"
#include "framework/routes/base_controller.h"
#include "framework/routes/path_builder.h"
#include "support/engine_fixture.h"

namespace game::route_test {

using namespace engine;

// The values are separate bits, so "red, blue" combines to 1 + 2 = 3, which has no name and prints
// as a number.
enum class Paint { Red = 1, Blue = 2 };
ENUM_NAMES(Paint, Red, Blue)

constexpr ActionRoute<int, int> kAdd{"Toy", "Add", "x", "y"};
// Shares controller and action name with kAdd; as z is optional, x and y alone fit both.
constexpr ActionRoute<int, int, std::optional<int>> kAddMore{"Toy", "Add", "x", "y", "z"};
constexpr ActionRoute<std::string, bool, float, std::optional<uint8_t>> kSay{"Toy",  "Say",   "text",
                                                                             "loud", "delay", "times"};
constexpr ActionRoute<Paint> kDye{"Toy", "Dye", "paint"};
// Text has no conversion to this argument type, yet registering the route succeeds; the error
// appears when the route runs.
constexpr ActionRoute<Vector2> kAim{"Toy", "Aim", "at"};
constexpr ActionRoute<> kWait{"Toy", "Wait"};
constexpr ActionRoute<> kAnswer{"Toy", "Answer"};

class ToyController : public BaseController {
public:
    explicit ToyController(AppRouter& router) : BaseController(router, typeid(ToyController)) {
        // Add is overloaded, so the class and result type are spelled out and the route's argument
        // types select the overload.
        AddAction<ToyController, void>(kAdd, &ToyController::Add);
        AddAction<ToyController, void>(kAddMore, &ToyController::Add);
        AddAction(kSay, &ToyController::Say);
        AddAction(kDye, &ToyController::Dye);
        AddAction(kAim, &ToyController::Aim);
        AddAction(kWait, &ToyController::Wait);
        AddAction(kAnswer, &ToyController::Answer);
    }

    void Add(int, int) {}
    void Add(int x, int y, std::optional<int> z) { Did = Format("{0} {1} {2}", x, y, z); }
    void Say(std::string text, bool loud, float delay, std::optional<uint8_t> times) {
        Did = Format("{0}|{1}|{2}|{3}", text, loud, delay, times);
    }
    void Dye(Paint paint) { Did = ToText(paint); }
    void Aim(Vector2) {}
    // The action stays unfinished until a test completes or fails Pending, which lets the state in
    // between be examined.
    Task<> Wait() { return Pending.Task(); }
    Task<ActionResult> Answer() { co_return Result; }

    std::string Did;
    TaskSource<> Pending;
    ActionResult Result;
};

class ToyButton : public Component, public PropertyNotifier {
public:
    Event<> Pushed;
    Property<int> Count{this, 5};
    BOUND(Pushed, Count)
    RECORD_FROM(Component, ToyButton)
};

}  // namespace game::route_test

DEFINE_COMPONENT(game::route_test::ToyButton)

namespace game::route_test {

class AppRouterTest : public EngineTest {
protected:
    // What the action did, or the error of the run.
    std::string Outcome(std::string_view route) {
        Task<> run = Router.Run(route);
        return run.Failure() ? Replaced(DescribeException(run.Failure()), "std::invalid_argument: ", "") : Toy.Did;
    }

    // Must precede Toy, which registers here when constructed and has to leave before the router
    // is destroyed.
    AppRouter Router;
    ToyController Toy{Router};
};

TEST(AppPathTest, ParsesWithoutTrimmingOrDecoding) {
    // A repeated name keeps its first place but takes the last value. Path pieces after the
    // second, and text after a second '=' or '?', are dropped. A trailing '&' adds an argument
    // with an empty name.
    const std::pair<const char*, const char*> cases[] = {
        {"Entity/Move?oldX=1&oldY=2&x=3&y=4", "Entity/Move?oldX=1&oldY=2&x=3&y=4"},
        {"UI/HideLoadingScreen", "UI/HideLoadingScreen"},
        {"A/B?x=1&y=%20&x=2", "A/B?x=2&y=%20"},
        {"A/B/C?x=1=2?y=3", "A/B?x=1"},
        {"A/B?flag&", "A/B?flag=&="},
    };
    for (auto [route, text] : cases) EXPECT_EQ(AppPath(route).ToText(), text);
    EXPECT_FALSE(AppPath("A/B?flag").Find("flag")->Value);
    // The slash after '?' does not count as a path separator, so the action is missing.
    EXPECT_THROW(AppPath("A?x=1/2"), std::out_of_range);
    EXPECT_EQ(PathBuilder::Controller<ToyController>().Action("Move").AddArg("x", 1).AddArg("x", 3).ToText(),
              "Toy/Move?x=3");
}

TEST_F(AppRouterTest, MatchesAndConverts) {
    // Arguments match by name in any order. Numbers accept spaces, a plus sign and thousands
    // commas; bool and enum names ignore case, but action names do not. A bare "text" becomes an
    // empty string, while a bare "x" fails because an int needs a value. 256 does not fit in
    // uint8_t.
    const std::pair<const char*, const char*> cases[] = {
        {"Toy/Add?z=3&y= +2 &x=-1", "-1 2 3"},
        {"Toy/Say?text&loud= tRUE&delay=1,000.5", "|True|1000.5|"},
        {"Toy/Dye?paint=RED", "Red"},
        {"Toy/Dye?paint=red, blue", "3"},
        {"Toy/Dye?paint=2", "Blue"},
        {"Toy/Dye?paint=green", "\"green\" is no value of the type Paint"},
        {"Toy/Say?text=a&loud=1&delay=0", "\"1\" is no value of the type bool"},
        {"Toy/Say?text=a&loud=true&delay=0&times=256", "\"256\" is no value of the type unsigned char"},
        {"Toy/Add?x&y=1&z=1", "an argument of the type int has no value"},
        {"Toy/Aim?at=1", "engine::Vector2 is not supported type"},
        {"Nobody/Add", "Nobody  is not registered"},
        {"Toy/add?x=1&y=2", "Can not find any action='add' on ToyController"},
        {"Toy/Add?x=1", "Can not find any action='Add' on ToyController"},
        {"Toy/Dye?paint=1&more=1", "Can not find any action='Dye' on ToyController"},
        {"Toy/Add?x=1&y=2",
         "Can not find action='Add' on ToyController, valid methods are:\nAdd(int x,int y)\nAdd(int x,int y,int? z)"},
    };
    for (auto [route, outcome] : cases) EXPECT_EQ(Outcome(route), outcome) << route;
}

// In a text route, '&', '=' and '?' would split this value; a typed call hands it over unparsed.
TEST_F(AppRouterTest, ADeclaredRouteCarriesAnyTextWhole) {
    Router.Run(kSay("a&b=c?", true, 0.5f, std::nullopt)).Forget();
    EXPECT_EQ(Toy.Did, "a&b=c?|True|0.5|");
}

TEST_F(AppRouterTest, ARedirectionEndsBeforeItsRoute) {
    Toy.Result = RouteAction(kWait());
    Task<> run = Router.Run(kAnswer());
    // Both routes have begun and neither has ended, because Answer's run waits for the route it
    // redirected to.
    EXPECT_EQ(Log.Take(), "Route to Toy/Answer\nRoute to Toy/Wait\n");
    EXPECT_EQ(Toy.Context->Route->Action, "Wait");
    Toy.Pending.TrySet();
    // TrySet finishes both runs before it returns, the inner one first.
    EXPECT_EQ(Log.Take(), "Routed to Toy/Wait SUCCESS\nRouted to Toy/Answer SUCCESS\n");
    EXPECT_EQ(run.Status(), TaskStatus::Done);
    EXPECT_FALSE(Toy.Context);
}

TEST_F(AppRouterTest, FailuresAreLoggedAndReachTheCaller) {
    auto failure = std::make_exception_ptr(std::runtime_error("no"));
    EXPECT_EQ(Router.Run(ExceptionAction(failure)).Failure(), failure);
    EXPECT_EQ(Log.Take(), "exception: std::runtime_error: no\n");

    Task<> run = Router.Run(kWait());
    Toy.Pending.TryFail(failure);
    EXPECT_EQ(run.Failure(), failure);
    EXPECT_EQ(Log.Take(), "Route to Toy/Wait\nexception: std::runtime_error: no\nwarning: Routed to Toy/Wait FAILED\n");
    // After a failure the context remains, whereas success clears it.
    EXPECT_EQ(Toy.Context->Route->Action, "Wait");

    EXPECT_TRUE(Router.Run(kAnswer()).Failure()) << "an action without a result";
}

TEST_F(AppRouterTest, ANameIsFreeAgainWhenItsControllerEndsEvenInsideAnAction) {
    EXPECT_THROW(ToyController{Router}, std::invalid_argument);
    // The refused duplicate must leave the first controller's registration in place.
    EXPECT_EQ(Router.FindAllRoutes().at(0), "ToyController/Add(int x,int y)");
    Toy.Dispose();
    auto second = std::make_unique<ToyController>(Router);
    // The copy shares its state with the controller's own source, so the pending action can still
    // be completed after the controller is gone.
    TaskSource<> pending = second->Pending;
    Task<> run = Router.Run(kWait());
    second = nullptr;
    pending.TrySet();
    EXPECT_EQ(run.Status(), TaskStatus::Done);
    EXPECT_EQ(Outcome("Toy/Wait"), "Toy  is not registered");
}

TEST_F(AppRouterTest, ABindingRunsItsRouteWithThePresentValues) {
    // The isVm flags tell how to read the values: 2 and 7 are literals, while Count names a
    // property of the button.
    Template source("button", R"(<Object name="Go"><ToyButton/>
        <AppRouterBinding viewEventName="ToyButton.Pushed" controller="Toy" target="Add"
                          parameters="x; y; z" values="2; Count; 7" isVm="false; true; false"/></Object>)");
    EXPECT_EQ(CheckBindings(source), std::vector<std::string>());
    auto& button = source.CopyAs<ToyButton>();
    // No router is bound in a container yet, so the push logs an error instead of throwing.
    button.Pushed();
    EXPECT_TRUE(Contains(Log.Take(), "error: AppRouter Binding error on 'Go': "));

    SceneContainer services(Engine.Project());
    services.BindInstance(Router).As<IAppRouter>();
    // Changed after the binding was set up, so y=6 proves that the property is read at each push.
    button.Count = 6;
    button.Pushed();
    EXPECT_EQ(Log.Take(), "Route to Toy/Add?x=2&y=6&z=7\nRouted to Toy/Add?x=2&y=6&z=7 SUCCESS\n");
}

}  // namespace game::route_test
