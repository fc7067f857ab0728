/*
 * Starts or stops a bound live op or offer by its id. TryGetConfig finds the config, and a
 * dynamic_cast to the handler's own config class drops ids of the other kind, so a caller may give
 * each id to both handlers. A start without a record goes straight to the service; with one,
 * passes first take the record out of Rewards and Cooldown.
 */
#include "liveops/framework/bindings/binding_handlers.h"

#include <algorithm>

#include "engine/log/log.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/framework/machine/activateable_utils.h"
#include "offers/i_offers_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/offer_configs.h"
#include "save/sections/offers_data.h"
#include "simulation/time/i_time_service.h"

namespace game {

using namespace engine;

// An id without a config is logged by each handler that gets it, so twice when
// LiveOpsesBindService passes it to both.
const ActivateableConfig* BindingHandler::TryGetConfig(const std::string& id) const {
    const auto* config = _configs.Get<ActivateableConfig>(id);
    if (!config) LogError("Not found activatable config with ID " + id);
    return config;
}

void LiveOpsBindingHandler::ActivateBindedLiveOpses(const std::string& id) {
    const auto* config = dynamic_cast<const LiveOpsConfig*>(TryGetConfig(id));
    if (!config) return;
    const BaseLiveOpsProcessor* liveOp = _liveOpses.TryGetProcessor(id);
    if (!liveOp) return _liveOpses.Activate(id);

    BaseLiveOpsData& record = liveOp->Data();
    // Not an else-if chain: the pass may move the record from Rewards to Cooldown, and the next
    // test then has to skip that cooldown in the same call.
    if (record.Status == LiveOpsStatus::Rewards) _liveOpses.Process(LiveOpsProcessMode::Default);
    if (record.Status == LiveOpsStatus::Cooldown)
        ActivateableUtils::SkipCooldown(*config, record.FirstLaunchTime, record.ExpirationTime, _time.Current());
    // SkipCooldown isn't given the status, so a pass has to follow for the live op to move on.
    _liveOpses.Process(LiveOpsProcessMode::Default);
}

void LiveOpsBindingHandler::CompleteBindedLiveOpses(const std::string& id) {
    if (dynamic_cast<const LiveOpsConfig*>(TryGetConfig(id))) _liveOpses.Complete(id);
}

void OffersBindingHandler::ActivateBindedOffers(const std::string& id) {
    const auto* config = dynamic_cast<const OfferCommonConfig*>(TryGetConfig(id));
    if (!config) return;
    const auto& offers = _section.Data->ActiveOffers;
    // The projection also works on a list of shared pointers, since std::invoke dereferences them.
    auto found = std::ranges::find(offers, id, &BaseOfferData::ID);
    if (found == offers.end()) return _offers.Launch(id);

    // Kept alive here, because processing the offers may remove the record from the list.
    std::shared_ptr<BaseOfferData> record = *found;
    if (record->Status == OfferStatus::Rewards) _offers.ProcessOffers(OfferProcessMode::Default);
    if (record->Status == OfferStatus::Cooldown)
        ActivateableUtils::SkipCooldown(*config, record->FirstLaunchTime, record->ExpirationDate, _time.Current());
    _offers.ProcessOffers(OfferProcessMode::Default);
}

void OffersBindingHandler::CompleteBindedOffers(const std::string& id) {
    if (dynamic_cast<const OfferCommonConfig*>(TryGetConfig(id))) _offers.Stop(id);
}

}  // namespace game
