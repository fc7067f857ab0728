#pragma once

#include <functional>
#include <string>

#include "controllers/entity/i_universal_merge_confirmation.h"
#include "ui/windows/ui_window_base.h"

namespace game {

class UIService;

// Explains an item that merges with anything.
class UniversalMergeEntityInfoPopupViewModel : public UiWindowBase {
public:
    engine::Property<std::string> ItemName{this};  // the item's id
    engine::Property<std::string> ItemIcon{this};

    void Init(const GameEntityConfig& config);

    BOUND(ItemName, ItemIcon)
    RECORD_FROM(UiWindowBase, UniversalMergeEntityInfoPopupViewModel)
};

// Shows what a merge with such an item would give, and asks the player. His answer's action runs when the window has
// closed.
class UniversalMergeEntityConfirmPopupViewModel : public UiWindowBase {
public:
    engine::Property<std::string> UniversalMergeItemIcon{this};
    engine::Property<std::string> ResultItemIcon{this};
    engine::Property<std::string> RemaindItemIcon{this};
    engine::Property<int> ResultItemValue{this};
    engine::Property<int> RemaindAmount{this};
    engine::Property<bool> HasRemainder{this};

    void Init(IUniversalMergeConfirmation::Question question);
    void CancelButtonClick() { Answer(_cancelAction); }
    void ConfirmButtonClick() { Answer(_confirmAction); }

    BOUND(UniversalMergeItemIcon, ResultItemIcon, RemaindItemIcon, ResultItemValue, RemaindAmount, HasRemainder,
          CancelButtonClick, ConfirmButtonClick)
    RECORD_FROM(UiWindowBase, UniversalMergeEntityConfirmPopupViewModel)

private:
    void Answer(std::function<void()> action);

    std::function<void()> _cancelAction;
    std::function<void()> _confirmAction;
};

class UniversalMergeConfirmation final : public IUniversalMergeConfirmation {
public:
    explicit UniversalMergeConfirmation(UIService& ui) : _ui(ui) {}
    void ShowUniversalMergeEntityConfirmPopup(Question question) override;

private:
    UIService& _ui;
};

}  // namespace game
