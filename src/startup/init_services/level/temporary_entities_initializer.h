#pragma once

#include "startup/base_init_service.h"

namespace game {

class GameState;

// Marks all entities with a limited lifetime, so that the next save writes their present state.
class TemporaryEntitiesInitializer final : public BaseInitService {
public:
    TemporaryEntitiesInitializer(ApplicationEntry& entry, GameState& gameState)
        : BaseInitService(entry), _gameState(gameState) {}

    engine::Task<> Init() override;

private:
    GameState& _gameState;
};

}  // namespace game
