#pragma once

#include <map>
#include <string>

#include "engine/container/injected.h"
#include "liveops/events/i_main_live_ops_service.h"
#include "liveops/framework/live_ops_initializer.h"
#include "save/config/i_config_requester.h"
#include "save/config/liveops/live_ops_type.h"

namespace game {

class BaseMainLiveOpsProcessor;
class IConfigManager;
class ILiveOpsesService;
class IMainLiveOpsProcessor;
class LiveOpsDataProvider;
struct MainLiveOpsMetaConfig;

// Knows which main event is the current one, and answers for it.
class MainLiveOpsService final : public IMainLiveOpsService, public IConfigRequester, public IStartedWithLiveOps {
public:
    MainLiveOpsService(LiveOpsDataProvider& save, engine::Lazy<ILiveOpsesService> liveOpses, IConfigManager& configs)
        : _save(save), _liveOpses(liveOpses), _configs(configs) {}

    void LoadConfigs() override;
    void Initialize() override { Current(); }

    IMainLiveOpsProcessor* TryGetMainLiveOpsProcessor() override;
    bool IsMainLiveOps(LiveOpsType type) const override { return _metaConfigs.contains(type); }
    std::string GetMainLiveOpsPrefix() const override;
    std::string GetMainLiveOpsCurrencyID() override;
    std::string GetMainLiveOpsAnalytics() const;

private:
    // The event that runs. Once found, it stays the same until it ends; at first it is the first one in the save that
    // runs or has its last window to show.
    BaseMainLiveOpsProcessor* Current() const;

    LiveOpsDataProvider& _save;
    engine::Lazy<ILiveOpsesService> _liveOpses;
    const IConfigManager& _configs;
    std::map<LiveOpsType, const MainLiveOpsMetaConfig*> _metaConfigs;
    mutable BaseMainLiveOpsProcessor* _current = nullptr;
    std::string _lastCurrencyID;
};

}  // namespace game
