#pragma once

#include <vector>

#include "engine/scene/ref.h"
#include "features/buildings/products/i_product_source_highlight.h"

namespace game {

class GameEntityView;
class GameState;

// While a watering booster is dragged, the sources on which it can be used shine, and everything else is grey.
class ProductSourceHighlight final : public IProductSourceHighlight {
public:
    explicit ProductSourceHighlight(GameState& state) : _state(state) {}

    void Switch(bool isOn) override;

private:
    void SwitchOff();

    GameState& _state;
    std::vector<engine::Ref<GameEntityView>> _availableForBoost;
    std::vector<engine::Ref<GameEntityView>> _blockedFromBoost;
};

}  // namespace game
