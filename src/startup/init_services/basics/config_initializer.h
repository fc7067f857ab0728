#pragma once

#include "engine/container/injected.h"
#include "startup/base_init_service.h"

namespace game {

class IConfigEditor;
class IConfigRequester;
class IPlayerRemoteConfigsProvider;

// Loads the records that the start has chosen, and lets every service take what it needs of them.
class ConfigInitializer final : public BaseInitService {
public:
    ConfigInitializer(ApplicationEntry& entry, IPlayerRemoteConfigsProvider& configs, IConfigEditor& editor,
                      engine::All<IConfigRequester> requesters)
        : BaseInitService(entry), _configs(configs), _editor(editor), _requesters(requesters) {}

    engine::Task<> Init() override;

private:
    IPlayerRemoteConfigsProvider& _configs;
    IConfigEditor& _editor;
    engine::All<IConfigRequester> _requesters;
};

}  // namespace game
