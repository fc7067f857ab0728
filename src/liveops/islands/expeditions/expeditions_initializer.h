#pragma once

#include "startup/base_init_service.h"

namespace game {

class ExpeditionsDataProvider;
class ExpeditionsService;

// Runs once at each start of the game.
class ExpeditionsInitializer final : public BaseInitService {
public:
    ExpeditionsInitializer(ApplicationEntry& entry, ExpeditionsDataProvider& section, ExpeditionsService& expeditions)
        : BaseInitService(entry), _section(section), _expeditions(expeditions) {}

    engine::Task<> Init() override;

private:
    ExpeditionsDataProvider& _section;
    ExpeditionsService& _expeditions;
};

}  // namespace game
