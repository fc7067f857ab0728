#pragma once

#include "engine/container/injected.h"
#include "engine/scene/ref.h"
#include "map/travel/i_loading_screen.h"

namespace game {

class EntitiesPopupsManager;
class LoadingPopupViewModel;
class UIWindowsService;

class LoadingScreenService final : public ILoadingScreen {
public:
    LoadingScreenService(UIWindowsService& windows, engine::Lazy<EntitiesPopupsManager> popups)
        : _windows(windows), _popups(popups) {}

    engine::Task<> ShowLoadingScreen() override;
    // The window closes itself later, when its bar is full.
    engine::Task<> HideLoadingScreen() override;
    void HideBoardPopups() override;
    void ShowFailure(const std::exception_ptr& failure) override;

private:
    UIWindowsService& _windows;
    engine::Lazy<EntitiesPopupsManager> _popups;
    engine::Ref<LoadingPopupViewModel> _window;
};

}  // namespace game
