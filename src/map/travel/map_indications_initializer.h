/*
 * Connects the indication service at startup: the first Init subscribes it to its indications, and
 * each Init, the first included, refreshes them.
 */
#pragma once

#include "map/travel/map_indication_service.h"
#include "startup/base_init_service.h"

namespace game {

class MapIndicationsInitializer final : public BaseInitService {
public:
    MapIndicationsInitializer(ApplicationEntry& entry, MapIndicationService& indications)
        : BaseInitService(entry), _indications(indications) {}

    engine::Task<> Init() override {
        // Without this check, a repeated Init would subscribe the handlers again.
        if (!IsInitialized()) _indications.Initalize();
        MarkInitialized();
        _indications.UpdateIndications();
        co_return;
    }

private:
    MapIndicationService& _indications;
};

}  // namespace game
