#pragma once

#include "simulation/entities/entity_ptr.h"
#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

class CharacterWindows;
class ICharacterOrdersAmountControlService;
class IToasts;

class CharacterPopupUI final : public EntityPopupUI {
public:
    CharacterPopupUI(ICharacterOrdersAmountControlService& amountControl, CharacterWindows& windows, IToasts& toasts)
        : _amountControl(amountControl), _windows(windows), _toasts(toasts) {}

private:
    void OnShow(const EntityPtr& character) override;

    ICharacterOrdersAmountControlService& _amountControl;
    CharacterWindows& _windows;
    IToasts& _toasts;
};

}  // namespace game
