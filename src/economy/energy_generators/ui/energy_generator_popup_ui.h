#pragma once

#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

class IEnergyGeneratorService;

// A tap takes the energy that has gathered.
class EnergyGeneratorPopupUI final : public EntityPopupUI {
public:
    explicit EnergyGeneratorPopupUI(IEnergyGeneratorService& generators) : _generators(generators) {}

private:
    void OnShow(const EntityPtr& entity) override;

    IEnergyGeneratorService& _generators;
};

}  // namespace game
