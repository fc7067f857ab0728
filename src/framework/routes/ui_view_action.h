#pragma once

#include "framework/routes/i_action_result.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

// The result of an action that shows the window of a class: return UiViewAction<ShopWindow>(_uiManager);
template <class T>
ActionResult UiViewAction(IUiManager& uiManager) {
    struct Result final : IActionResult {
        explicit Result(IUiManager& uiManager) : UiManager(uiManager) {}
        engine::Task<> ExecuteAsync(const ActionContext&) override { co_await UiManager.ShowInstanceAsync<T>(); }
        IUiManager& UiManager;
    };
    return std::make_shared<Result>(uiManager);
}

}  // namespace game
