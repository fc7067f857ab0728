#pragma once

#include <string>

#include "engine/container/injected.h"
#include "engine/math/vector.h"
#include "offers/i_offer_modifier.h"

namespace game {

class CameraRoot;
class GameState;
class IConfigManager;

// Moves the camera to the house whose part has brought the offer.
class HousePartActivationModifier final : public IOfferModifier {
public:
    HousePartActivationModifier(IConfigManager& configs, GameState& state, engine::Lazy<CameraRoot> camera)
        : _configs(configs), _state(state), _camera(camera) {}

    void OnActivation(const std::string& id) override;

private:
    const IConfigManager& _configs;
    const GameState& _state;
    engine::Lazy<CameraRoot> _camera;
};

}  // namespace game
