#pragma once

#include "engine/tasks/task.h"
#include "startup/base_init_service.h"

namespace game {

class ApplicationEntry;
class DecoratingService;
class GameState;

// Connects the looks with the save, and shows them at their places on the map.
class DecoratingInitializer final : public BaseInitService {
public:
    DecoratingInitializer(ApplicationEntry& entry, DecoratingService& decorating, GameState& state)
        : BaseInitService(entry), _decorating(decorating), _state(state) {}

    engine::Task<> Init() override;

private:
    DecoratingService& _decorating;
    GameState& _state;
};

}  // namespace game
