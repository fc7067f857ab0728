#pragma once

#include "startup/base_init_service.h"

namespace game {

class IGameSequenceService;
class News;

// Drops what still waits to be shown before a travel, and asks for what the player has yet to see when he arrives.
class GameSequenceInitializer final : public BaseInitService {
public:
    GameSequenceInitializer(ApplicationEntry& entry, IGameSequenceService& sequence, News& news)
        : BaseInitService(entry), _sequence(sequence), _news(news) {}

    engine::Task<> Init() override;
    engine::Task<> Release() override;

private:
    IGameSequenceService& _sequence;
    News& _news;
};

}  // namespace game
