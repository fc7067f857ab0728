#include "runner/looks.h"

#include "engine/device/device.h"
#include "engine/graphics/graphics.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/object.h"
#include "engine/scene/scenes.h"
#include "runner/text_check.h"
#include "support/game/game_run.h"
#include "ui/localization/i_localization_manager.h"
#include "ui/windows/ui_window_base.h"

using namespace engine;

namespace {

struct Look {
    const char* Name;
    Vector2Int Screen;
    const char* Locale;
    ScreenInsets Notch = {};
};

constexpr Look kLooks[] = {
    {"phone_english", {360, 780}, "English"},
    {"phone_german", {360, 780}, "DE"},
    {"notch_english", {360, 840}, "English", {.Bottom = 14, .Top = 40}},
    {"tablet_german", {600, 800}, "DE"},
    {"flat_tablet_german", {800, 600}, "DE"},
    {"wide_english", {960, 540}, "English"},
};

std::string ShownWindows() {
    std::string names;
    for (game::UiWindowBase* window : Scenes::Current().AllComponents<game::UiWindowBase>()) {
        names += window->Owner().Name + "+";
    }
    return names;
}

// Parts of the interface that avoid a notch check it when the device is rotated.
void SetNotch(const ScreenInsets& edges) {
    Device& device = Device::Current();
    device.UnsafeEdges = edges;
    device.Orientation = device.Orientation == ScreenOrientation::Portrait ? ScreenOrientation::PortraitUpsideDown
                                                                           : ScreenOrientation::Portrait;
}

// Runs a few frames, for layouts and texts to change. For the game, no time passes.
void Settle() {
    constexpr float kNoTime = 1e-5f;
    for (int frame = 0; frame < 4; ++frame) FrameLoop::Current().RunFrame(kNoTime);
}

}  // namespace

void Looks::Draw(GameRun& run, const std::string& name) {
    if (!_drawnWindows.insert(ShownWindows()).second) return;
    Graphics& graphics = Graphics::Current();
    auto& localization = run.Get<game::ILocalizationManager>();
    const Vector2Int screen = graphics.ScreenSize();
    const std::string locale = localization.Locale();
    for (const Look& look : kLooks) {
        graphics.SetScreenSize(look.Screen);
        localization.SetLocale(look.Locale);
        SetNotch(look.Notch);
        Settle();
        CheckTexts(name + ", " + look.Name);
        std::filesystem::create_directories(_folder / look.Name);
        graphics.Capture().WritePng(_folder / look.Name / (name + ".png"));
    }
    graphics.SetScreenSize(screen);
    localization.SetLocale(locale);
    SetNotch({});
    Settle();
    // Its texts have changed, and a new price takes no tap before the player can have read it.
    run.Wait(0.6f);
}
