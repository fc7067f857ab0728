#pragma once

#include "startup/base_init_service.h"

namespace game {

class IGameSequenceService;
class News;

// Before a travel, drops the sequences that still wait to be shown. After it, asks for those that the player hasn't
// seen yet.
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
