#pragma once

#include <string>

namespace game {

class GameState;
class IConfigManager;
class MapController;

// What the player still needs on the event island that he is on.
class IslandDemand {
public:
    IslandDemand(const GameState& state, const IConfigManager& configs, const MapController& map)
        : _state(state), _configs(configs), _map(map) {}

    // How many units of an item are needed: for all loads of the cranes that are still to come, even of those under
    // fog, and for the wishing post.
    int Of(const std::string& itemId) const;

private:
    const GameState& _state;
    const IConfigManager& _configs;
    const MapController& _map;
};

}  // namespace game
