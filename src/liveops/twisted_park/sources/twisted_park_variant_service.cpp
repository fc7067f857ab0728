#include "liveops/twisted_park/sources/twisted_park_variant_service.h"

#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "engine/log/log.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/framework/machine/activateable_utils.h"
#include "liveops/twisted_park/sources/twisted_variant_commands.h"
#include "save/config/entities/source_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/island_configs.h"
#include "save/sections/live_ops_data.h"
#include "save/sections/twisted_park_data.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

namespace {

// The record with this id. If it doesn't exist any more, any other record of this kind.
template <class T>
const T* KnownOrOther(const IConfigManager& configs, std::string_view id) {
    if (const T* own = configs.Get<T>(id)) return own;
    const auto all = configs.Get<T>();
    return all.empty() ? nullptr : all.front();
}

}  // namespace

TwistedParkVariantService::TwistedParkVariantService(IConfigManager& configs, EntityChainService& chains,
                                                     TwistedParkDataProvider& park, LiveOpsDataProvider& liveOps,
                                                     ICommandsProcessor& commands, IEventRouter& events,
                                                     ITimeService& time)
    : _configs(configs), _chains(chains), _park(park), _liveOps(liveOps), _commands(commands), _time(time) {
    events.Get<LiveOpsActivatedEvent>()
        .Subscribe([this](const std::string& id) { OnActivated(id); })
        .AddTo(_subscriptions);
    events.Get<LiveOpsDeactivatedEvent>()
        .Subscribe([this](const std::string& id) { OnDeactivated(id); })
        .AddTo(_subscriptions);
}

void TwistedParkVariantService::LoadConfigs() {
    for (const auto* generator : _configs.Get<TwistedGeneratorConfig>()) _generatorIds.push_back(generator->Id);
}

// ---- what the variant says

std::string TwistedParkVariantService::EntityPreset() const { return _variant ? _variant->EntityPresetId : ""; }
std::string TwistedParkVariantService::GeneratorVariantId() const {
    // The sources need a variant. If this one names none that exists, another is taken.
    const auto* own =
        KnownOrOther<TwistedGeneratorVariantConfig>(_configs, _variant ? _variant->GeneratorVariantId : "");
    return own ? own->Id : "";
}
std::string TwistedParkVariantService::HealingItemPrefix() const { return _variant ? _variant->HealingItemPrefix : ""; }
std::string TwistedParkVariantService::HealingItemCollectionPrefix() const {
    return _variant ? _variant->HealingItemCollectionPrefix : "";
}

void TwistedParkVariantService::UpdateConfigData() {
    const std::string& id = _park.Data->VariantData.VariantId;
    _variant = id.empty() ? nullptr : KnownOrOther<TwistedParkVariantConfig>(_configs, id);
    _healingItemChain = _variant ? _chains.GetChain(_variant->HealingItemChainId) : nullptr;
    _healingItemRewards = _variant ? _configs.Get<HealingItemRewardConfig>(_variant->HealingItemRewardsId) : nullptr;
}

// ---- choosing

void TwistedParkVariantService::Initialize() {
    const std::string& current = _park.Data->VariantData.VariantId;
    const bool isKnown = !current.empty() && _configs.Get<TwistedParkVariantConfig>(current);
    if (!isKnown || _liveOps.EventsOf<ParkHealingData>().empty()) {
        const std::string* next = NextVariantId();
        if (next && *next != current) Switch(*next);
    }
    UpdateConfigData();
}

void TwistedParkVariantService::OnActivated(const std::string& liveOpsId) {
    const auto* event = dynamic_cast<const ParkHealingLiveOpsConfig*>(_configs.Get(liveOpsId));
    if (!event || event->VariantId == _park.Data->VariantData.VariantId) return;
    Switch(event->VariantId);
}

void TwistedParkVariantService::OnDeactivated(const std::string& liveOpsId) {
    if (!dynamic_cast<const ParkHealingLiveOpsConfig*>(_configs.Get(liveOpsId))) return;
    if (const std::string* next = NextVariantId()) Switch(*next);
}

const std::string* TwistedParkVariantService::NextVariantId() const {
    const auto events = _configs.Get<ParkHealingLiveOpsConfig>();
    auto next = std::ranges::min_element(events, {}, [now = _time.Current()](const auto* event) {
        return ActivateableUtils::CalculateNextFinishTime(*event, now);
    });
    if (next != events.end()) return &(*next)->VariantId;
    LogError("There is no ParkHealingLiveOpsConfig, so the twisted park keeps its variant");
    return nullptr;
}

void TwistedParkVariantService::Switch(const std::string& variantId) {
    _commands.Execute(SetTwistedParkVariantCommand{variantId}).Forget();
    // The update reads the sources' new levels from these configs.
    UpdateConfigData();
    _commands.Execute(UpdateTwistedGeneratorsVariantsCommand{}).Forget();
}

}  // namespace game
