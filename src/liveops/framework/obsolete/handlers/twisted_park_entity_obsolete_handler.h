#pragma once

#include <string>

#include "liveops/framework/obsolete/handlers/entity_obsolete_handler.h"

namespace game {

class ILiveOpsesService;

// Healing items count only within one park event: those of an earlier one, and those found between two, are obsolete.
class TwistedParkEntityObsoleteHandler final : public EntityObsoleteHandler {
public:
    TwistedParkEntityObsoleteHandler(const ObsoleteHandlerServices& services, ILiveOpsesService& liveOpses)
        : EntityObsoleteHandler(services), _liveOpses(liveOpses) {}
    void Initialize() override;

private:
    void OnActivated(const std::string& liveOpId) const;
    void OnSpawned(const Entities& entities) const;

    const ILiveOpsesService& _liveOpses;
};

}  // namespace game
