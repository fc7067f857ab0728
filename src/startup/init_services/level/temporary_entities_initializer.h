#pragma once

#include "startup/base_init_service.h"

namespace game {

class GameState;

// Has the next save write the present state of every entity that lives for a time only.
class TemporaryEntitiesInitializer final : public BaseInitService {
public:
    TemporaryEntitiesInitializer(ApplicationEntry& entry, GameState& gameState)
        : BaseInitService(entry), _gameState(gameState) {}

    engine::Task<> Init() override;

private:
    GameState& _gameState;
};

}  // namespace game
