#pragma once

#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

class IToasts;
class UIService;

void OpenHarborPopup(UIService& ui);

// A tap on the harbor opens its window, or names the house that it waits for.
class HarborPopupUI final : public EntityPopupUI {
public:
    HarborPopupUI(UIService& ui, IToasts& toasts) : _ui(ui), _toasts(toasts) {}

private:
    void OnShow(const EntityPtr& entity) override;

    UIService& _ui;
    IToasts& _toasts;
};

}  // namespace game
