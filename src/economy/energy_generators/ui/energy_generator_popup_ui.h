/*
 * Declares the popup whose opening itself collects the energy; the service is held by reference
 * and must outlive the popup.
 */
#pragma once

#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

class IEnergyGeneratorService;

// A tap collects the energy.
class EnergyGeneratorPopupUI final : public EntityPopupUI {
public:
    explicit EnergyGeneratorPopupUI(IEnergyGeneratorService& generators) : _generators(generators) {}

private:
    void OnShow(const EntityPtr& entity) override;

    IEnergyGeneratorService& _generators;
};

}  // namespace game
