#pragma once

#include "startup/base_init_service.h"

namespace game {

class IGameSequenceService;

// Drops what still waits to be shown before a travel.
class GameSequenceInitializer final : public BaseInitService {
public:
    GameSequenceInitializer(ApplicationEntry& entry, IGameSequenceService& sequence)
        : BaseInitService(entry), _sequence(sequence) {}

    engine::Task<> Init() override;
    engine::Task<> Release() override;

private:
    IGameSequenceService& _sequence;
};

}  // namespace game
