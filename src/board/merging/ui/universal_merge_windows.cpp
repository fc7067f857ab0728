/*
 * Fills the windows about universal items and carries the player's answer back. The confirmation
 * service opens a window with a question, Init copies its icons and amounts into the view model
 * and keeps both callbacks, and Answer closes the window and runs the chosen one.
 */
#include "board/merging/ui/universal_merge_windows.h"

#include "engine/scene/define_component.h"
#include "save/config/entities/game_entity_config.h"
#include "ui/sequence/ui_service.h"

DEFINE_COMPONENT(game::UniversalMergeEntityInfoPopupViewModel)
DEFINE_COMPONENT(game::UniversalMergeEntityConfirmPopupViewModel)

namespace game {

void UniversalMergeEntityInfoPopupViewModel::Init(const GameEntityConfig& config) {
    ItemName = config.Id;
    ItemIcon = config.IconPath;
}

void UniversalMergeEntityConfirmPopupViewModel::Init(IUniversalMergeConfirmation::Question question) {
    // A question may lack a config, for example without a remainder; the icon path is then empty.
    auto iconOf = [](const GameEntityConfig* config) { return config ? config->IconPath : std::string(); };
    UniversalMergeItemIcon = iconOf(question.UniversalItem);
    ResultItemIcon = iconOf(question.Result);
    RemaindItemIcon = iconOf(question.Remainder);
    ResultItemValue = question.ResultAmount;
    RemaindAmount = question.RemainderAmount;
    HasRemainder = question.RemainderAmount > 0;
    _cancelAction = std::move(question.Cancel);
    _confirmAction = std::move(question.Confirm);
}

void UniversalMergeEntityConfirmPopupViewModel::Answer(std::function<void()> action) {
    // Both callbacks are cleared before Close, so that closing can't trigger an answer too. The
    // chosen one survives, because `action` is taken by value.
    _cancelAction = _confirmAction = nullptr;
    Close();
    if (action) action();
}

void UniversalMergeConfirmation::ShowUniversalMergeEntityConfirmPopup(Question question) {
    // The question is captured by value, so it doesn't depend on the caller when the window is set
    // up.
    _ui.ShowWindow<UniversalMergeEntityConfirmPopupViewModel>([question](auto& window) { window.Init(question); });
}

}  // namespace game
