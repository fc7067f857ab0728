#pragma once

#include "engine/container/injected.h"
#include "liveops/framework/i_live_ops_service.h"

namespace game {

// The kind services by their type.
class LiveOpsKinds {
public:
    // Throws when a type has two.
    explicit LiveOpsKinds(engine::All<ILiveOpsService> services);

    // Throws when the type has none.
    ILiveOpsService& Of(LiveOpsType type) const;

private:
    engine::All<ILiveOpsService> _services;
};

class LiveOpsesUIService {
public:
    explicit LiveOpsesUIService(LiveOpsKinds& kinds) : _kinds(kinds) {}

    void ShowLiveOpsPopUp(const std::string& id, LiveOpsType type) const { _kinds.Of(type).ShowPopup(id); }

private:
    const LiveOpsKinds& _kinds;
};

}  // namespace game
