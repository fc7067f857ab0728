/*
 * Puts the sprite of the current energy on its own object's image, once when constructed and again
 * whenever the component is enabled.
 */
#include "ui/hud/energy/energy_icon.h"

#include "economy/energy/i_energy_service.h"
#include "engine/graphics/graphics.h"
#include "engine/render/sprite_library.h"
#include "engine/scene/define_component.h"
#include "engine/ui/widgets/image.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::EnergyIcon)

namespace game {

using namespace engine;

void EnergyIcon::Construct(const IEnergyService& energy, const IConfigManager& configs) {
    _energy = &energy;
    _configs = &configs;
    OnEnabled();
}

void EnergyIcon::OnEnabled() {
    // Being enabled before Construct does nothing, which is why Construct calls this itself.
    if (!_energy || _energy->IsWithoutEnergy()) return;
    const Sprite* icon = Graphics::Current().Sprites().TryFind(IconPathOf(*_configs, _energy->EnergyId()));
    if (icon) Owner().Get<Image>()->Sprite = icon;
}

}  // namespace game
