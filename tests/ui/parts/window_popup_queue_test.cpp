#include "ui/sequence/window_popup_queue.h"

#include "engine/scene/object.h"
#include "startup/application_entry.h"
#include "support/game_fixture.h"
#include "ui/popups/info_popups.h"
#include "ui/windows/ui_windows_service.h"

using namespace game;

namespace {

using WindowPopupQueueTest = GameTest;

TEST_F(WindowPopupQueueTest, WindowsComeOneByOneByPriority) {
    WindowPopupQueue queue(Get<UIWindowsService>(), Get<ApplicationEntry>());
    std::string opened;
    for (auto [name, priority] : {std::pair{'A', 1}, {'B', 1}, {'C', 1}, {'D', 1}}) {
        queue.OpenWindow<ComingSoonPopup>([&opened, name = name](auto&) { opened += name; }, priority).Forget();
    }
    EXPECT_EQ(opened, "");
    queue.OpenNextWindow().Forget();
    queue.OpenNextWindow().Forget();
    EXPECT_EQ(opened, "A");

    queue.AutoOpenNextWindow = true;
    queue.OpenWindow<ComingSoonPopup>([&opened](auto&) { opened += "E"; }, -1).Forget();
    queue.WindowClosed.Add([&](UiWindowBase&) { opened += queue.CurrentPopupWindow ? "?" : " "; });
    while (queue.CurrentPopupWindow) {
        EXPECT_TRUE(queue.CurrentPopupWindow->Owner().IsActive());
        queue.CurrentPopupWindow->Close();
        Game.Wait(0.3f);
    }
    EXPECT_EQ(opened, "A E D C B ");
}

}  // namespace
