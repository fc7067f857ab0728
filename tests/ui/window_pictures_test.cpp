#include <cstdlib>

#include "engine/graphics/camera.h"
#include "engine/graphics/graphics.h"
#include "engine/strings/format.h"
#include "engine/ui/layout/frame.h"
#include "support/ui_fixture.h"
#include "ui/popups/info_popups.h"
#include "ui/popups/two_options_popup_view_model.h"

using namespace engine;
using namespace game;

namespace {

// With PICTURES=folder, the test also writes what the player sees.
class WindowsOnScreensTest : public UiTest, public testing::WithParamInterface<Vector2Int> {
protected:
    WindowsOnScreensTest() : UiTest(Folder() ? Display::Hidden : Display::None, GetParam()) {}
    static const char* Folder() { return std::getenv("PICTURES"); }
};

TEST_P(WindowsOnScreensTest, StackedWindowsFitInTheLongestLanguage) {
    Camera& camera = Scene.Add("Camera").Add<Camera>();
    camera.Layers = {Layer::Default, Layer::UI};
    camera.Background = {0.44f, 0.72f, 0.36f};
    Get<LocalizationManager>().SetLocale("DE");
    const Component* windows[] = {&Show<BigMergeHelpViewModel>(), &Show<TwoOptionsPopupViewModel>()};
    Loop.RunFor(1);

    auto [width, height] = GetParam();
    for (const Component* window : windows) {
        for (Frame* frame : window->Owner().FindBelow("Panel")->AllBelow<Frame>()) {
            Rect area = frame->ScreenRect();
            EXPECT_TRUE(area.X >= 0 && area.Y >= 0 && area.X + area.Width <= width && area.Top() <= height)
                << frame->Owner().Path();
        }
    }
    if (Folder()) Graphics::Current().Capture().WritePng(Format("{0}/windows_{1}x{2}.png", Folder(), width, height));
}

INSTANTIATE_TEST_SUITE_P(Windows, WindowsOnScreensTest,
                         testing::Values(Vector2Int{1080, 1920}, Vector2Int{1536, 2048}, Vector2Int{1440, 3200}));

}  // namespace
