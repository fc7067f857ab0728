#pragma once

#include <string_view>

#include "engine/container/injected.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class CameraRoot;
class EntityChainService;
class GameState;
class IShopWindows;
class ITutorialHelper;
class RewardProcessor;

// Leads the player to the best that the board has of a merge chain.
class EntitiesFindHelper {
public:
    EntitiesFindHelper(GameState& state, EntityChainService& chains, RewardProcessor& rewards, CameraRoot& camera,
                       engine::Lazy<ITutorialHelper> markers, IShopWindows& shops)
        : _state(state), _chains(chains), _rewards(rewards), _camera(camera), _markers(markers), _shops(shops) {}

    // To the shop when there is nothing.
    void FocusEntity(std::string_view targetId);
    // The highest animal, else the highest member or a chest that may give it; of equals the nearest. Null for none.
    EntityPtr TryGetEntityToFocus(std::string_view targetId) const;

private:
    bool TakesSlot(const GameEntity& candidate, const GameEntity* holder) const;

    const GameState& _state;
    const EntityChainService& _chains;
    RewardProcessor& _rewards;
    CameraRoot& _camera;
    engine::Lazy<ITutorialHelper> _markers;
    IShopWindows& _shops;
};

}  // namespace game
