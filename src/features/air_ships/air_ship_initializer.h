#pragma once

#include "startup/base_init_service.h"

namespace game {

class AirShipDataProvider;
class AirShipService;
class AirShipServiceAdapter;
class GameState;

class AirShipInitializer final : public BaseInitService {
public:
    AirShipInitializer(ApplicationEntry& entry, AirShipDataProvider& saved, AirShipService& airShips,
                       AirShipServiceAdapter& views, GameState& state)
        : BaseInitService(entry), _saved(saved), _airShips(airShips), _views(views), _state(state) {}

    engine::Task<> Init() override;
    engine::Task<> Release() override;

private:
    AirShipDataProvider& _saved;
    AirShipService& _airShips;
    AirShipServiceAdapter& _views;
    const GameState& _state;
};

}  // namespace game
