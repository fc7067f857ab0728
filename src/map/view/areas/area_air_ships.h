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

// Creates the things that offer an area for sale, below its view, and passes them to the airship feature.
class AreaAirShips {
public:
    AreaAirShips(engine::Container& container, const AirShipsSettings& settings, AirShipServiceAdapter& airShips,
                 GameState& gameState)
        : _container(container), _settings(settings), _airShips(airShips), _gameState(gameState) {}

    PaidIslandLevelObjectView& CreateIsland(LevelAreaView& areaView);
    PaidAreaView& CreatePurchaseAirShip(LevelAreaView& areaView);
    // Called when the offer has ended.
    void RemovePurchaseAirShip(PaidAreaView& airShip);

private:
    engine::Container& _container;
    const AirShipsSettings& _settings;
    AirShipServiceAdapter& _airShips;
    GameState& _gameState;
};

}  // namespace game
