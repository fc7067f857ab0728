#pragma once

#include <string>

namespace game {

class GameState;
class IConfigManager;
class MapController;

// What the event island around the player still asks for.
class IslandDemand {
public:
    IslandDemand(const GameState& state, const IConfigManager& configs, const MapController& map)
        : _state(state), _configs(configs), _map(map) {}

    // How many of an item: all loads that are still to come, also of cranes under fog, and the wishing post's wish.
    int Of(const std::string& itemId) const;

private:
    const GameState& _state;
    const IConfigManager& _configs;
    const MapController& _map;
};

}  // namespace game
