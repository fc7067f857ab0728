/*
 * Declares the HUD button that opens the animal exchange; Construct has to store the window
 * manager before the first tap, which asks it for the window.
 */
#pragma once

#include "engine/binding/bound.h"
#include "engine/tasks/task.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IUiManager;

class AviaryExchangeAnimalsButtonViewModel final : public ViewModelBehaviour {
public:
    void Construct(IUiManager& uiManager) { _uiManager = &uiManager; }

    engine::Task<> ExchangeAnimalsButtonClick();

    BOUND(ExchangeAnimalsButtonClick)
    RECORD_FROM(ViewModelBehaviour, AviaryExchangeAnimalsButtonViewModel)

private:
    IUiManager* _uiManager = nullptr;
};

}  // namespace game
