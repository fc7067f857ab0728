#pragma once

#include "ui/windows/ui_window_base.h"

namespace game {

class InitializationService;

// Opens over the loading screen when a download at the start has failed.
class ErrorNetworkPopupViewModel : public UiWindowBase {
public:
    engine::Property<bool> IsStart{this, true};

    void Construct(InitializationService& initialization);
    void RetryButtonClick();
    void BackButtonClick();
    void QuitButtonClick();

    BOUND(IsStart, RetryButtonClick, BackButtonClick, QuitButtonClick)
    RECORD_FROM(UiWindowBase, ErrorNetworkPopupViewModel)

private:
    void OnStarted() override;

    InitializationService* _initialization = nullptr;
};

}  // namespace game
