#pragma once

#include "simulation/entities/entity_ptr.h"
#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

class CharacterWindows;
class ICharacterOrdersAmountControlService;

class CharacterPopupUI final : public EntityPopupUI {
public:
    CharacterPopupUI(ICharacterOrdersAmountControlService& amountControl, CharacterWindows& windows)
        : _amountControl(amountControl), _windows(windows) {}

private:
    void OnShow(const EntityPtr& character) override;

    ICharacterOrdersAmountControlService& _amountControl;
    CharacterWindows& _windows;
};

}  // namespace game
