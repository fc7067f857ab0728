#pragma once

namespace engine {
class Container;
}

namespace game {

class GameState;
class AirShipServiceAdapter;
class LevelAreaView;
class PaidAreaView;
class PaidIslandLevelObjectView;
struct AirShipsSettings;

// Puts under an area's view what offers it for sale, and hands that to the airship feature.
class AreaAirShips {
public:
    AreaAirShips(engine::Container& container, const AirShipsSettings& settings, AirShipServiceAdapter& airShips,
                 GameState& gameState)
        : _container(container), _settings(settings), _airShips(airShips), _gameState(gameState) {}

    PaidIslandLevelObjectView& CreateIsland(LevelAreaView& areaView);
    PaidAreaView& CreatePurchaseAirShip(LevelAreaView& areaView);
    // The offer has ended.
    void RemovePurchaseAirShip(PaidAreaView& airShip);

private:
    engine::Container& _container;
    const AirShipsSettings& _settings;
    AirShipServiceAdapter& _airShips;
    GameState& _gameState;
};

}  // namespace game
