#pragma once

#include "liveops/framework/obsolete/obsolete_entities_service.h"
#include "startup/base_init_service.h"

namespace game {

class ObsoleteEntityServiceInitializer final : public BaseInitService {
public:
    ObsoleteEntityServiceInitializer(ApplicationEntry& entry, ObsoleteDataProvider& section,
                                     ObsoleteEntitiesService& obsolete)
        : BaseInitService(entry), _section(section), _obsolete(obsolete) {}

    engine::Task<> Init() override {
        if (IsInitialized()) co_return;
        _section.Data.GetOrCreate();
        _obsolete.Initialize();
        MarkInitialized();
    }

private:
    ObsoleteDataProvider& _section;
    ObsoleteEntitiesService& _obsolete;
};

}  // namespace game
