/*
 * Drives windows through a simulated frame loop and checks how they open, close, queue, stack and
 * dim what lies below. Show takes the direct road and returns the instance at once, while
 * UIService takes requests that need a Tick to be carried out. Closing an animated window takes
 * time, so tests call Loop.RunFor before they look at the result. Many expectations read the log,
 * where Log.Take also empties it; a Take without a check discards lines that don't matter.
 */
#include "engine/strings/strings.h"
#include "engine/ui/canvas.h"
#include "engine/ui/canvas_group.h"
#include "framework/events/catalogue/ui_events.h"
#include "map/travel/ui/loading_popup_view_model.h"
#include "map/travel/ui/loading_screen_service.h"
#include "simulation/boosters/ui/booster_confirm_view_model.h"
#include "support/scripted_finger.h"
#include "support/ui_fixture.h"
#include "ui/layers/window_background_view_model.h"
#include "ui/popups/info_popups.h"
#include "ui/popups/two_options_popup_view_model.h"
#include "ui/sequence/ui_service.h"
#include "ui/windows/window_bindings.h"

using namespace engine;
using namespace game;

namespace {

class WindowsTest : public UiTest {
protected:
    static int OrderOf(const Component& window) { return window.Owner().Get<Canvas>()->SortingOrder; }
    static bool IsShown(const Component& window) { return window.Owner().IsActive(); }
    // Fetches the instance without asking for it to be shown, so that tests can also look at the
    // dimming while it is hidden.
    WindowBackgroundViewModel& Dimming() { return Get<IUiManager>().InstanceOf<WindowBackgroundViewModel>(); }
    // Writes the closed events into the same log as the other messages, so that a test can check
    // when they come as well as whether they come.
    void LogClosedEvents() {
        Get<IEventRouter>()
            .Get<WindowClosedEvent>()
            .Subscribe([](UiWindowBase& window) { LogInfo("closed " + window.Type().Name()); })
            .AddTo(Subscriptions);
    }

    // Lives as long as the fixture, which gtest creates anew for each test, so the listeners of
    // one test don't reach the next.
    DisposableCollection Subscriptions;
};

TEST_F(WindowsTest, TheDirectRoadShowsOneInstanceAndOneCloseHidesIt) {
    // The listener looks at the window at the moment of the event: "opened" in the log proves that
    // the window was active before its listeners were told.
    Get<UiWindowManager>().WindowOpened.Add(
        [](UiWindowBase& window) { LogInfo(IsShown(window) ? "opened" : "too early"); });
    auto& window = Show<FloatingHelpViewModel>();
    EXPECT_EQ(Log.Take(),
              "[UiManager]: Requiring instance of FloatingHelpViewModel\n"
              "[UiManager]: Instance of FloatingHelpViewModel was shown\nopened\n");
    // Showing it twice gives the same object, and the single Close below is enough, so shows
    // aren't counted.
    EXPECT_EQ(&Show<FloatingHelpViewModel>(), &window);
    window.Close();
    EXPECT_FALSE(IsShown(window));
    // Drops the lines of the first close, so that the empty log below proves that the second one
    // does nothing.
    Log.Take();
    window.Close();
    EXPECT_EQ(Log.Take(), "");
}

TEST_F(WindowsTest, TheDimmingRisesSmoothlyAndStaysBetweenTwoWindows) {
    auto& first = Show<ComingSoonPopup>();
    const CanvasGroup& group = *Dimming().Owner().Get<CanvasGroup>();
    float darkness = 0;
    // Fifteen frames of 1/60 are a quarter of a second. In each frame the opacity may not fall and
    // must rise by less than 0.3, and it has to be exactly 1 at the end.
    for (int frame = 0; frame < 15; ++frame) {
        Loop.RunFrame(1.0f / 60);
        EXPECT_GE(group.Alpha, darkness) << "in frame " << frame;
        EXPECT_LT(group.Alpha, darkness + 0.3f) << "in frame " << frame;
        darkness = group.Alpha;
    }
    EXPECT_EQ(darkness, 1);
    first.Close();
    // Leaves one frame without a window. The dimming must stay above 0.8 through the change
    // instead of fading out and rising again.
    Loop.RunFrame(1.0f / 60);
    Show<FloatingHelpViewModel>();
    for (int frame = 0; frame < 15; ++frame) {
        Loop.RunFrame(1.0f / 60);
        EXPECT_GT(group.Alpha, 0.8f) << "in frame " << frame;
    }
    Log.Take();
}

TEST_F(WindowsTest, OneAskedForWhileItClosesOpensAfterwards) {
    auto& window = Show<ComingSoonPopup>();
    window.Close();
    // The window is still closing here, so the request has to wait for the end of that instead of
    // being lost or being undone by it.
    Get<UIService>().ShowWindow<ComingSoonPopup>([](ComingSoonPopup&) {});
    Tick();
    Loop.RunFor(1);
    EXPECT_TRUE(IsShown(window));
    Log.Take();
}

TEST_F(WindowsTest, TheQueuedRoadFromTheRequestToTheClosedEvent) {
    LogClosedEvents();
    Ref<ComingSoonPopup> window;
    auto action = Get<UIService>().ShowWindow<ComingSoonPopup>([&](ComingSoonPopup& shown) { window = shown; }, 300);
    // The callback hasn't run yet: the request only reaches the window with the next Tick.
    EXPECT_FALSE(window);
    Tick();
    Loop.RunFor(0.5f);
    Log.Take();

    window->BeforeClose.Add([](AnimatedWindowBase&) { LogInfo("before"); });
    ScriptedFinger().Tap(*window->Owner().FindBelow("Close"));
    // The tap has already started the closing. This second call must not tell the listeners again,
    // hence a single "before" in the log.
    window->Close();
    EXPECT_EQ(Log.Take(), "before\n");
    // The action spans the whole life of the window: it ends when the window is hidden, not when
    // the closing starts.
    EXPECT_FALSE(action->IsFinished());
    Loop.RunFor(0.3f);
    EXPECT_TRUE(Contains(Log.Take(), "Instance of ComingSoonPopup was hidden"));
    EXPECT_TRUE(action->IsFinished());
    // The instance is used again for the next show, so the flag must be reset. The closed event
    // comes later still, with the next Tick.
    EXPECT_FALSE(window->IsClosing);
    Tick();
    EXPECT_EQ(Log.Take(), "closed ComingSoonPopup\n");
}

TEST_F(WindowsTest, AWindowThatIsMissingOrClosesWhileItIsFilledBlocksNothing) {
    LogClosedEvents();
    // This request can't be fulfilled. It must log an error and make way for the next one, without
    // a closed event for a window that never opened.
    Get<UIService>().ShowWindow<AnimatedWindowBase>({}, 1);
    Get<UIService>().ShowWindow<FloatingHelpViewModel>([](FloatingHelpViewModel& window) { window.Close(); }, 2);
    for (int i = 0; i < 3; ++i) Tick();
    std::string log = Log.Take();
    EXPECT_TRUE(Contains(log, "Error while showing the window! Reason: "));
    EXPECT_FALSE(Contains(log, "closed AnimatedWindowBase"));
    EXPECT_TRUE(Contains(log, "closed FloatingHelpViewModel"));
}

TEST_F(WindowsTest, AFailingListenerLeavesTheWindowClosable) {
    auto fail = [](UiWindowBase&) { throw std::runtime_error("listener"); };
    Get<UiWindowManager>().WindowOpened.Add(fail);
    // The exception reaches the caller, so Show returns no reference and the window is fetched
    // with InstanceOf below.
    EXPECT_THROW(Show<ComingSoonPopup>(), std::runtime_error);
    Get<UiWindowManager>().WindowOpened.Clear();

    auto& window = Get<IUiManager>().InstanceOf<ComingSoonPopup>();
    ListenerId listener = window.BeforeClose.Add(fail);
    // A listener that throws here must not leave the window marked as closing, or the Close below
    // would have no effect.
    EXPECT_THROW(window.Close(), std::runtime_error);
    window.BeforeClose.Remove(listener);
    window.Close();
    Loop.RunFor(0.3f);
    EXPECT_FALSE(IsShown(window));
}

TEST_F(WindowsTest, AFailureAtTheEndOfTheClosingBringsTheWindowBack) {
    auto& window = Get<IUiManager>().InstanceOf<ComingSoonPopup>();
    // OnClose is called when the closing has run its course, so the failure happens inside the
    // frame loop and not in Close.
    ListenerId listener = window.OnClose.Add([](UiWindowBase&) { throw std::runtime_error("listener"); });
    Show<ComingSoonPopup>().Close();
    Loop.RunFor(1);
    window.OnClose.Remove(listener);
    // Stops the test if the window is hidden, since the tap below needs a visible button.
    ASSERT_TRUE(IsShown(window));
    ScriptedFinger().Tap(*window.Owner().FindBelow("Close"));
    Loop.RunFor(0.3f);
    EXPECT_FALSE(IsShown(window));
}

TEST_F(WindowsTest, AWindowThatIsDestroyedDoesNotKeepTheQueueWaiting) {
    // Disposes of the window while it is being filled, so it will never close in the usual way;
    // the action must finish all the same.
    auto action = Get<UIService>().ShowWindow<ComingSoonPopup>([](ComingSoonPopup& window) { window.Dispose(); }, 1);
    Tick();
    Tick();
    EXPECT_TRUE(action->IsFinished());
}

TEST_F(WindowsTest, ACancelledCloseLeavesTheWindowShown) {
    auto& window = Show<ComingSoonPopup>();
    window.Close();
    window.CancelClose();
    Loop.RunFor(1);
    EXPECT_TRUE(IsShown(window));
}

TEST_F(WindowsTest, TheDimmingLiesJustBelowTheTopWindow) {
    auto& lower = Show<MergeHelpViewModel>();
    auto& middle = Show<ComingSoonPopup>();
    auto& upper = Show<FloatingHelpViewModel>();
    Loop.RunFor(0.5f);
    // Windows lie 100 apart from 100 upwards, and the dimming one below the top window: 300 - 1 =
    // 299. When the middle one closes, the upper one moves down to 200 and the dimming to 199.
    EXPECT_EQ((std::array{OrderOf(lower), OrderOf(middle), OrderOf(Dimming()), OrderOf(upper)}),
              (std::array{100, 200, 299, 300}));
    middle.HandleClose();
    EXPECT_EQ((std::array{OrderOf(Dimming()), OrderOf(upper)}), (std::array{199, 200}));
    // If a window above asks for it again, it comes to the top.
    Show<MergeHelpViewModel>();
    EXPECT_EQ((std::array{OrderOf(upper), OrderOf(Dimming()), OrderOf(lower)}), (std::array{100, 199, 200}));
    upper.Close();
    EXPECT_EQ(OrderOf(Dimming()), 99);

    // The next window takes over the dimming while it fades.
    lower.Close();
    // Stops in the middle of the fade. The end of that fade must not hide the dimming that the new
    // window needs.
    Loop.RunFor(0.1f);
    Show<ComingSoonPopup>();
    Loop.RunFor(1);
    EXPECT_TRUE(IsShown(Dimming()));
    EXPECT_EQ(Dimming().Owner().Get<CanvasGroup>()->Alpha, 1);
    // The popup shown last is the same instance as middle, so this closes the only window left.
    middle.Close();
    Loop.RunFor(0.3f);
    EXPECT_FALSE(IsShown(Dimming()));
}

TEST_F(WindowsTest, AWindowIsOnlySeenWhileNoneLiesOverIt) {
    auto isSeen = [](const Component& window) { return window.Owner().Get<CanvasGroup>()->Alpha == 1; };
    auto& lower = Show<MergeHelpViewModel>();
    auto& upper = Show<ComingSoonPopup>();
    Loop.RunFor(0.3f);
    EXPECT_TRUE(isSeen(upper));
    // The covered window stays open and only becomes transparent, so it can return when the upper
    // one closes.
    EXPECT_EQ(lower.Owner().Get<CanvasGroup>()->Alpha, 0);
    upper.Close();
    Loop.RunFor(0.3f);
    EXPECT_TRUE(isSeen(lower));

    // A window that is closed below another one and then shown again is fully visible.
    Show<ComingSoonPopup>();
    Loop.RunFor(0.3f);
    // The lower window is closed while its opacity is 0. Showing it again must bring the opacity
    // back to 1.
    lower.HandleClose();
    upper.HandleClose();
    Show<MergeHelpViewModel>();
    EXPECT_TRUE(isSeen(lower));
}

TEST_F(WindowsTest, AFullStackRefusesTheNextWindowAndOtherCanvasesKeepTheirDistance) {
    const char* window =
        R"(<Object> <Canvas SortingOrder="10"/> <WindowLayerController _mainCanvas="." _additionalCanvases="#Front"/>
                                <Object name="Front"> <Canvas SortingOrder="12"/> </Object> </Object>)";
    // The template has its canvases at 10 and 12. The first window moves to 100 and its front
    // canvas to 102, the eighth to 800 and 802, so the distance of 2 remains.
    for (int order = 100; order <= 800; order += 100)
        EXPECT_EQ(Make(window).FindBelow("Front")->Get<Canvas>()->SortingOrder, order + 2);
    // The ninth window finds no place and keeps the order 10 from its template.
    EXPECT_EQ(Make(window).Get<Canvas>()->SortingOrder, 10);
    EXPECT_EQ(Log.Take(), "error: Can't open window: stack is full. (8/8)\n");
    Scenes::Current().Unload(Scene);
}

TEST_F(WindowsTest, VariantsAreInstancesOfTheirOwnAndEndWithTheirContainer) {
    Ref<ComingSoonPopup> zoo;
    {
        // The "Zoo" binding belongs to this container. Its instance ends with the container at the
        // closing brace, and the Ref then tests as false.
        SceneContainer other(Engine.Project());
        BindWindow(other, TemplateRef("windows/coming_soon"), "Zoo");
        zoo = Get<IUiManager>().ShowInstanceAsync<ComingSoonPopup>("Zoo").Result();
        EXPECT_NE(zoo.Get(), &Show<ComingSoonPopup>());
    }
    EXPECT_FALSE(zoo);
}

TEST_F(WindowsTest, OnlyTheFirstAnswerCounts) {
    std::string answers;
    auto yes = [&] { answers += "yes "; };
    auto no = [&] { answers += "no "; };
    auto& question = Show<TwoOptionsPopupViewModel>();
    question.Init(yes, no);
    // Only this call adds "yes "; the second Confirm and the Cancel come after the answer and add
    // nothing.
    question.Confirm();
    question.Confirm();
    question.Cancel();

    auto& booster = Show<BoosterConfirmViewModel>();
    booster.Init(nullptr, no, yes);
    booster.ConfirmButtonClick();
    booster.Close();
    Loop.RunFor(0.3f);
    // Shown again without Init, the window still has its callbacks. Closing it unanswered gives
    // "no ", and the late click below is ignored. Together with the two confirmations that makes
    // "yes yes no ".
    Show<BoosterConfirmViewModel>().Close();
    booster.ConfirmButtonClick();
    EXPECT_EQ(answers, "yes yes no ");
}

TEST_F(WindowsTest, TheTravelScreenWaitsForLoadingAndForItsBar) {
    auto built = Services.Build<LoadingScreenService>();
    LoadingScreenService& service = *built;
    auto& window = Get<IUiManager>().InstanceOf<LoadingPopupViewModel>();
    service.ShowLoadingScreen().Forget();
    // The bar is full by now, but nobody has asked to hide the screen, so it stays.
    Loop.RunFor(3);
    EXPECT_TRUE(IsShown(window));
    EXPECT_EQ(*window.Percents, 100);

    // Three calls without a frame between them: the last one decides, but the bar needs its time
    // again. The screen is still there after 1.1 seconds and gone after 1.4.
    service.HideLoadingScreen().Forget();
    service.ShowLoadingScreen().Forget();
    service.HideLoadingScreen().Forget();
    Loop.RunFor(1.1f);
    EXPECT_TRUE(IsShown(window));
    Loop.RunFor(0.3f);
    EXPECT_FALSE(IsShown(window));
}

}  // namespace
