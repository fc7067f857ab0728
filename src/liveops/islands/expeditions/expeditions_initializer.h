#pragma once

#include "startup/base_init_service.h"

namespace game {

class ExpeditionsDataProvider;
class ExpeditionsService;

// Once a start.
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
