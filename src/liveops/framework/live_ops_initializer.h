#pragma once

#include "engine/container/injected.h"
#include "startup/base_init_service.h"

namespace game {

class LiveOpsesBindService;
class LiveOpsesService;
class TriggersProcessor;

// A service that starts only once: after the saved events are restored, and before new ones are activated.
class IStartedWithLiveOps {
public:
    virtual ~IStartedWithLiveOps() = default;
    virtual void Initialize() = 0;
};

class LiveOpsInitializer final : public BaseInitService {
public:
    LiveOpsInitializer(ApplicationEntry& entry, LiveOpsesBindService& bindings, LiveOpsesService& liveOpses,
                       TriggersProcessor& triggers, engine::All<IStartedWithLiveOps> others)
        : BaseInitService(entry),
          _bindings(bindings),
          _liveOpses(liveOpses),
          _triggers(triggers),
          _others(std::move(others)) {}

    engine::Task<> Init() override;

private:
    LiveOpsesBindService& _bindings;
    LiveOpsesService& _liveOpses;
    TriggersProcessor& _triggers;
    engine::All<IStartedWithLiveOps> _others;
};

}  // namespace game
