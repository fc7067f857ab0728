/*
 * Runs the whole game in a fixture and checks which windows stay when the situation around them
 * changes. One test opens windows from their templates and simulates a travel by changing the
 * saved map under them. The other starts live events, ends them while a popup may be waiting, and
 * looks at the top window afterwards. Both count the cases they reach, so filters that skip too
 * much make them fail.
 */
#include "engine/resources/settings.h"
#include "engine/scene/object.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/live_ops_kinds.h"
#include "liveops/framework/machine/live_opses_service.h"
#include "save/config/i_config_manager.h"
#include "save/sections/player_data.h"
#include "support/game_fixture.h"
#include "ui/layers/ui_layer_service.h"
#include "ui/layers/window_layer_controller.h"
#include "ui/windows/animated_window_base.h"
#include "ui/windows/i_ui_manager.h"
#include "ui/windows/window_bindings.h"

using namespace engine;
using namespace game;

namespace {

class WindowSubjectsTest : public GameTest {};

// Checks all windows with the values of their templates: by default, a window is closed at a travel.
TEST_F(WindowSubjectsTest, EveryWindowLeavesAtATravelUnlessItSaysThatItStays) {
    // A reference, so that the assignments below change the saved player data itself; the copy in
    // home brings the map back.
    std::string& map = Get<PlayerDataProvider>().Data->MapLevelId;
    const std::string home = map;
    int checked = 0;
    for (const WindowList& list : LoadAllSettings<WindowList>()) {
        for (const TemplateRef& source : list.Windows) {
            auto& window = Get<IUiManager>().InstanceOf(WindowTypeOf(source));
            if (!window.Owner().Get<WindowLayerController>()) continue;  // these are always below or above all windows
            Get<IUiManager>().ShowInstanceAsync(WindowTypeOf(source)).Forget();
            map = "ZooLevel";
            Get<UILayerService>().CheckSubjects();
            auto* animated = dynamic_cast<AnimatedWindowBase*>(&window);
            // An animated window may still be active while its closing plays, so IsClosing counts
            // as having left too.
            bool hasLeft = !window.Owner().IsActive() || (animated && animated->IsClosing);
            EXPECT_EQ(hasLeft, !window.StaysAtTravel) << source.Path();
            // The map goes back before the next window opens. Hiding the owner directly also
            // removes a window that rightly stayed.
            map = home;
            window.Owner().SetActive(false);
            ++checked;
        }
    }
    EXPECT_GT(checked, 100);
}

// For every event, with and without its explanation: the event may end while the windows wait.
TEST_F(WindowSubjectsTest, NothingIsSaidAboutAnEventThatIsOver) {
    auto& events = Get<LiveOpsesService>();
    auto& windows = Get<UILayerService>();
    auto play = [&] {
        for (int move = 0; move < 5; ++move) Get<IEventRouter>().Trigger<MoveEvent>({});
        Game.Wait(1);
    };
    auto closeAll = [&] {
        // Plays before the first look and after each close, since closing one window can let a
        // waiting one open. Ends when no window is on top after a play.
        for (play(); UiWindowBase* window = windows.TopWindow(); play()) window->HandleClose();
    };
    closeAll();
    int checked = 0;
    for (const LiveOpsConfig* event : Get<IConfigManager>().Get<LiveOpsConfig>()) {
        events.Activate(event->Id);
        events.ActivateInternal(event->Id, UtcNow() + TimeSpan::FromDays(2));
        BaseLiveOpsProcessor* running = events.TryGetProcessor(event->Id);
        if (!running || running->HasParam(LiveOpsParams::IgnoreShowOnStart)) continue;
        // The first pass ends the event straight after its activation. The second sets it to
        // Active again, shows and closes its popup once, and then asks for it anew, so that a
        // request is pending when the status changes.
        for (bool isExplained : {false, true}) {
            if (isExplained) {
                running->Data().Status = LiveOpsStatus::Active;
                Get<LiveOpsesUIService>().ShowLiveOpsPopUp(event->Id, event->Type);
                closeAll();
                Get<LiveOpsesUIService>().ShowLiveOpsPopUp(event->Id, event->Type);
            }
            running->Data().Status = LiveOpsStatus::Cooldown;
            play();
            const UiWindowBase* window = windows.TopWindow();
            // The message is only evaluated if the check fails, and then window isn't null.
            EXPECT_FALSE(window) << event->Id << ": " << window->Owner().Name;
            closeAll();
        }
        ++checked;
    }
    EXPECT_GT(checked, 10);
}

}  // namespace
