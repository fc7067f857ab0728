#pragma once

#include "engine/scene/ref.h"
#include "engine/tasks/task.h"

namespace game {

class LoadingPopupViewModel;
class UIWindowsService;

class LoadingScreenService {
public:
    explicit LoadingScreenService(UIWindowsService& windows) : _windows(windows) {}

    engine::Task<> ShowLoadingScreen();
    // The window closes itself later, when its bar is full.
    engine::Task<> HideLoadingScreen();

private:
    UIWindowsService& _windows;
    engine::Ref<LoadingPopupViewModel> _window;
};

}  // namespace game
