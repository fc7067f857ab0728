#include "engine/resources/settings.h"
#include "engine/scene/object.h"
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

// All of them, as their templates come: one that nobody has thought about leaves with its map.
TEST_F(WindowSubjectsTest, EveryWindowLeavesAtATravelUnlessItSaysThatItStays) {
    std::string& map = Get<PlayerDataProvider>().Data->MapLevelId;
    const std::string home = map;
    int checked = 0;
    for (const WindowList& list : LoadAllSettings<WindowList>()) {
        for (const TemplateRef& source : list.Windows) {
            auto& window = Get<IUiManager>().InstanceOf(WindowTypeOf(source));
            if (!window.Owner().Get<WindowLayerController>()) continue;  // they lie under or over all windows
            Get<IUiManager>().ShowInstanceAsync(WindowTypeOf(source)).Forget();
            map = "ZooLevel";
            Get<UILayerService>().CheckSubjects();
            auto* animated = dynamic_cast<AnimatedWindowBase*>(&window);
            bool hasLeft = !window.Owner().IsActive() || (animated && animated->IsClosing);
            EXPECT_EQ(hasLeft, !window.StaysAtTravel) << source.Path();
            map = home;
            window.Owner().SetActive(false);
            ++checked;
        }
    }
    EXPECT_GT(checked, 100);
}

}  // namespace
