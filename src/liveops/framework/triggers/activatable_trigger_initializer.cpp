/*
 * Builds the triggers for live ops and offers and hands them to the processor. Init releases the
 * processor first, so that triggers of an earlier run don't stay beside the new ones.
 */
#include "liveops/framework/triggers/activatable_trigger_initializer.h"

#include "liveops/framework/machine/live_ops_calendar.h"
#include "liveops/framework/triggers/triggers_builder_service.h"
#include "liveops/framework/triggers/triggers_processor.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/live_ops_configs.h"
#include "save/config/liveops/offer_configs.h"
#include "save/sections/live_ops_data.h"
#include "save/sections/offers_data.h"

namespace game {

using namespace engine;

Task<> ActivatableTriggerInitializer::Init() {
    _processor.Release();
    // Stands before the check for switched-off events, so both data sections exist even if no
    // trigger is built.
    _liveOpses.Data.GetOrCreate();
    _offers.Data.GetOrCreate();
    if (_isSwitchedOff) co_return;

    std::vector<const ActivateableConfig*> liveOpses, offers;
    // Live ops come from the calendar and offers straight from the configs, so a live op without a
    // calendar entry gets no trigger.
    for (const auto& [id, config] : _calendar.Entries()) liveOpses.push_back(config);
    for (const OfferCommonConfig* config : _configs.Get<OfferCommonConfig>()) offers.push_back(config);
    _processor.AddTriggers(_builder.Build(ActivateableType::LiveOps, liveOpses));
    _processor.AddTriggers(_builder.Build(ActivateableType::Offer, offers));
    co_return;
}

Task<> ActivatableTriggerInitializer::Release() {
    _processor.Release();
    co_return;
}

}  // namespace game
