/*
 * Declares the loading screen used by the travel queue. Its state is one reference to the window,
 * which is set on showing and dropped on hiding.
 */
#pragma once

#include "engine/container/injected.h"
#include "engine/scene/ref.h"
#include "map/travel/i_loading_screen.h"

namespace game {

class EntitiesPopupsManager;
class LoadingPopupViewModel;
class UIService;
class UIWindowsService;

class LoadingScreenService final : public ILoadingScreen {
public:
    LoadingScreenService(UIWindowsService& windows, UIService& ui, engine::Lazy<EntitiesPopupsManager> popups)
        : _windows(windows), _ui(ui), _popups(popups) {}

    engine::Task<> ShowLoadingScreen() override;
    // Returns at once. The window closes by itself when its bar is full.
    engine::Task<> HideLoadingScreen() override;
    // Turns false as soon as hiding is requested, though the window may still be filling its bar
    // or fading.
    bool IsShown() const override { return _window.Get() != nullptr; }
    void HideBoardPopups() override;
    void ExplainReturn(const std::exception_ptr& failure) override;
    void ShowFailure(const std::exception_ptr& failure) override;

private:
    UIWindowsService& _windows;
    UIService& _ui;
    // Needed just by HideBoardPopups, so it's resolved on use.
    engine::Lazy<EntitiesPopupsManager> _popups;
    engine::Ref<LoadingPopupViewModel> _window;
};

}  // namespace game
