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

// Otherwise no window would come by itself any more, since all of them wait until this queue is empty.
TEST_F(WindowPopupQueueTest, OneThatClosesOrFailsWhileItIsFilledHoldsUpNoOther) {
    WindowPopupQueue queue(Get<UIWindowsService>(), Get<ApplicationEntry>());
    queue.AutoOpenNextWindow = true;
    int opened = 0;
    const std::function<void(ComingSoonPopup&)> fills[] = {
        [&opened](ComingSoonPopup&) { ++opened; },
        [](ComingSoonPopup& window) { window.Close(); },
        [](ComingSoonPopup&) { throw std::runtime_error("Nothing to show"); },
        [&opened](ComingSoonPopup&) { ++opened; },
    };
    for (int priority = 0; const auto& fill : fills) queue.OpenWindow<ComingSoonPopup>(fill, priority++).Forget();
    for (int second = 0; second < 10; ++second) {
        if (queue.CurrentPopupWindow) queue.CurrentPopupWindow->Close();
        Game.Wait(1);
    }
    EXPECT_EQ(opened, 2);
    EXPECT_TRUE(queue.PopupsList().IsEmpty());
    Game.Errors.clear();
}

}  // namespace
