#pragma once

#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class IShell;
}

// The two panels that a start can end with.
namespace game {

class ErrorPanelViewModel : public ViewModelBehaviour {
public:
    void QuitGame();

    BOUND(QuitGame)
    RECORD_FROM(ViewModelBehaviour, ErrorPanelViewModel)
};

class WrongVersionPanelViewModel : public ViewModelBehaviour {
public:
    engine::Property<bool> HasNoStore{this};  // the player has tried, and there is no store on this device

    void Construct(engine::IShell& shell) { _shell = &shell; }
    void OpenMarket();

    BOUND(HasNoStore, OpenMarket)
    RECORD_FROM(ViewModelBehaviour, WrongVersionPanelViewModel)

private:
    void OnStarted() override;

    engine::IShell* _shell = nullptr;
};

}  // namespace game
