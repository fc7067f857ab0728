#pragma once

#include "startup/base_init_service.h"

namespace engine {
class Container;
}

namespace game {

class TutorialDataProvider;
class TutorialProviderService;
class TutorialService;
class TutorialTriggerListener;

// Resumes the tutorials of the map that is loaded, and starts its initial one.
class TutorialInitializer final : public BaseInitService {
public:
    TutorialInitializer(ApplicationEntry& entry, TutorialService& tutorials, TutorialTriggerListener& triggers,
                        TutorialProviderService& provider, TutorialDataProvider& save, engine::Container& services)
        : BaseInitService(entry),
          _tutorials(tutorials),
          _triggers(triggers),
          _provider(provider),
          _save(save),
          _services(services) {}

    engine::Task<> Init() override;
    engine::Task<> Release() override;

private:
    TutorialService& _tutorials;
    TutorialTriggerListener& _triggers;
    TutorialProviderService& _provider;
    TutorialDataProvider& _save;
    engine::Container& _services;
};

}  // namespace game
