#pragma once

#include <string>

#include "liveops/framework/obsolete/handlers/entity_obsolete_handler.h"
#include "save/config/liveops/live_ops_type.h"

namespace game {

class IMainLiveOpsService;
class ProducingHelper;

// When a main event is over, or its chain is finished, the pieces of the chain are obsolete, and the event's sources
// disappear.
class MainLiveOpsEntityObsoleteHandler final : public EntityObsoleteHandler {
public:
    MainLiveOpsEntityObsoleteHandler(const ObsoleteHandlerServices& services, IMainLiveOpsService& mainLiveOps,
                                     ProducingHelper& production)
        : EntityObsoleteHandler(services), _mainLiveOps(mainLiveOps), _production(production) {}
    void Initialize() override;

private:
    void MarkPieces(LiveOpsType type) const;
    void OnExplored(const std::string& entityId) const;
    void OnDeactivated(const std::string& liveOpId) const;
    void OnCreated(const Entities& entities) const;

    IMainLiveOpsService& _mainLiveOps;
    ProducingHelper& _production;
};

}  // namespace game
