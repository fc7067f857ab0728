/*
 * Opens the confirmation window and gives it the booster and both answers.
 */
#include "simulation/boosters/ui/booster_windows.h"

#include "simulation/boosters/ui/booster_confirm_view_model.h"
#include "ui/sequence/ui_service.h"

namespace game {

void BoosterWindows::Ask(std::shared_ptr<Booster> booster, std::function<void()> cancel,
                         std::function<void()> confirm) {
    // The function copies the shared pointer, so the booster is still alive when Init reads it.
    _ui.ShowWindow<BoosterConfirmViewModel>(
        [=](BoosterConfirmViewModel& window) { window.Init(booster.get(), cancel, confirm); });
}

}  // namespace game
