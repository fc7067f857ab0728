#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/ui/widgets/image.h"
#include "features/buildings/decorating/i_character_looks.h"
#include "save/config/entities/character_configs.h"
#include "save/config/i_config_manager.h"

namespace game {

// Stands beside the picture of a neighbour, and gives it the look that the player has chosen.
class NeighbourDresser final : public engine::Component {
public:
    void Construct(const ICharacterLooks& looks, const IConfigManager& configs) {
        _looks = &looks;
        _configs = &configs;
    }

    RECORD_FROM(engine::Component, NeighbourDresser, _neighbour)

private:
    void OnEnabled() override {
        if (const auto* config = _configs->Get<CharacterConfig>(_neighbour))
            Owner().Get<engine::Image>()->Sprite = engine::SpriteRef(_looks->IconOf(*config));
    }

    std::string _neighbour;  // the neighbour's id
    const ICharacterLooks* _looks = nullptr;
    const IConfigManager* _configs = nullptr;
};

}  // namespace game

DEFINE_COMPONENT(game::NeighbourDresser)
