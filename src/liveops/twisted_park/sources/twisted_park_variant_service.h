#pragma once

#include "framework/disposables/disposable_collection.h"
#include "liveops/twisted_park/i_twisted_park_variant_service.h"
#include "save/config/i_config_requester.h"

namespace game {

class EntityChainService;
class ICommandsProcessor;
class IConfigManager;
class IEventRouter;
class ITimeService;
class LiveOpsDataProvider;
class TwistedParkDataProvider;
struct TwistedParkVariantConfig;

// While an event runs, the variant is that of the event started last. Between events it is that of the event whose
// pause ends next.
class TwistedParkVariantService final : public ITwistedParkVariantService, public IConfigRequester {
public:
    TwistedParkVariantService(IConfigManager& configs, EntityChainService& chains, TwistedParkDataProvider& park,
                              LiveOpsDataProvider& liveOps, ICommandsProcessor& commands, IEventRouter& events,
                              ITimeService& time);
    ~TwistedParkVariantService() override { _subscriptions.Dispose(); }

    void LoadConfigs() override;

    std::string EntityPreset() const override;
    const std::vector<std::string>& GeneratorIds() const override { return _generatorIds; }
    std::string GeneratorVariantId() const override;
    const EntityChain* HealingItemChain() const override { return _healingItemChain; }
    const HealingItemRewardConfig* HealingItemRewards() const override { return _healingItemRewards; }
    std::string HealingItemPrefix() const override;
    std::string HealingItemCollectionPrefix() const override;
    void Initialize() override;

private:
    void OnActivated(const std::string& liveOpsId);
    void OnDeactivated(const std::string& liveOpsId);
    // Logs an error and returns null when there is no park event.
    const std::string* NextVariantId() const;
    void Switch(const std::string& variantId);
    void UpdateConfigData();

    const IConfigManager& _configs;
    const EntityChainService& _chains;
    const TwistedParkDataProvider& _park;
    const LiveOpsDataProvider& _liveOps;
    ICommandsProcessor& _commands;
    const ITimeService& _time;

    std::vector<std::string> _generatorIds;
    const TwistedParkVariantConfig* _variant = nullptr;
    const EntityChain* _healingItemChain = nullptr;
    const HealingItemRewardConfig* _healingItemRewards = nullptr;
    DisposableCollection _subscriptions;
};

}  // namespace game
