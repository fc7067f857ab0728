#pragma once

#include <string>

#include "liveops/framework/obsolete/handlers/entity_obsolete_handler.h"

namespace game {

class ILiveOpsesService;

// The main chain of an event island is obsolete as a whole once it is finished.
class ExpeditionsEntityObsoleteHandler final : public EntityObsoleteHandler {
public:
    ExpeditionsEntityObsoleteHandler(const ObsoleteHandlerServices& services, ILiveOpsesService& liveOpses)
        : EntityObsoleteHandler(services), _liveOpses(liveOpses) {}
    void Initialize() override;

private:
    void OnExplored(const std::string& entityId) const;

    const ILiveOpsesService& _liveOpses;
};

}  // namespace game
