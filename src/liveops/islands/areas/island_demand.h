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

    // How many of an item: for all cranes, also those under fog, and for the wish that hangs out.
    int Of(const std::string& itemId) const;

private:
    const GameState& _state;
    const IConfigManager& _configs;
    const MapController& _map;
};

}  // namespace game
