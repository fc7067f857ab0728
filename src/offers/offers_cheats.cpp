/*
 * Debug commands for offers, in two sets: one launches an offer or reports on it by id, the other
 * creates offers on board cells and sets override flags. Describe lists the operations of a set,
 * and each operation fetches the services it needs when it is called. Bad input is logged and ends
 * the operation before anything changes.
 */
#include "offers/offers_cheats.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "liveops/framework/triggers/composite_trigger.h"
#include "liveops/framework/triggers/triggers_processor.h"
#include "map/i_map.h"
#include "offers/board/entity_offer_service.h"
#include "offers/i_offers_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/offer_configs.h"
#include "save/sections/offers_data.h"

namespace game {

using namespace engine;

void OffersCheats::Describe(CheatPage<OffersCheats>& page) {
    // The braces name the inputs in the order of the method's parameters, so the two must be
    // changed together.
    page.Operation("Start offer", &OffersCheats::StartOffer, {{"id"}});
    page.Operation("GetOfferInfo", &OffersCheats::GetOfferInfo, {{"id"}});
}

void OffersCheats::StartOffer(const std::string& id) {
    if (!Service<IConfigManager>().Get<OfferCommonConfig>(id)) return LogError("Offer config could not be found.");
    // Launch may still do nothing, without a message here, for example when the offer is already
    // completed.
    Service<IOffersService>().Launch(id);
}

void OffersCheats::GetOfferInfo(const std::string& id) {
    if (!Service<IConfigManager>().Get<OfferCommonConfig>(id))
        return LogError("Offer config " + id + " could not be found.");

    const OffersData& saved = *Service<OffersDataProvider>().Data;
    std::string report;
    // The parts of the report are independent, so an offer can be shown as purchased and active at
    // once.
    if (std::ranges::count(saved.CompletedOffers, id) > 0) report += "Offer " + id + " is completed.\n";
    if (std::ranges::count(saved.PurchasedOffers, id) > 0) report += "Offer " + id + " is purchased.\n";
    // Active here means that the save has a record for the offer, whatever its status, so one in
    // cooldown is reported this way too.
    if (std::shared_ptr<BaseOfferData> offer = saved.Find(id)) {
        report += Format("Offer {0} is active. Status = {1}, ExpirationDate = {2}, ", id, offer->Status,
                         offer->ExpirationDate);
        report += Format("LaunchesCount = {0}, FirstLaunchTime = {1}\n", offer->LaunchesCount, offer->FirstLaunchTime);
    } else {
        report += "Offer " + id + " is not found in list of active offers.\n";
    }
    // An offer may have no trigger, and then the report says so instead.
    const CompositeTrigger* trigger = Service<TriggersProcessor>().GetActivateableTrigger(id);
    report += trigger ? trigger->CollectTriggersInfo() : "Trigger for offer " + id + " is not found!";
    Note(report + "\n");
}

void EntityOfferCheats::Describe(CheatPage<EntityOfferCheats>& page) {
    page.Name = "Entity offer cheats";
    page.Operation("Create offer", &EntityOfferCheats::AddEntity, {{"x"}, {"y"}, {"offerID"}});
    page.Operation("Override offers flags", &EntityOfferCheats::OverrideOffersFlags, {{"overrideFlag"}});
}

void EntityOfferCheats::AddEntity(int x, int y, const std::string& offerID) {
    const auto* offer = Service<IConfigManager>().Get<EntityOfferConfig>(offerID);
    if (!offer) return LogError("[CHEATS] Not found offer config with id " + offerID);
    // The position itself isn't used; the lookup only shows whether the map has such a cell.
    if (!Service<IMap>().GetWorldPositionByCellIndex({x, y})) return LogError(Format("Not found cell {0}:{1}", x, y));
    Service<EntityOfferService>().RequestOfferCreation({x, y}, *offer);
}

void EntityOfferCheats::OverrideOffersFlags(int overrideFlag) {
    // The number is cast without a range check, so a value that isn't in the list below is passed
    // on as well.
    Service<EntityOfferService>().SetOverride(static_cast<EntityOfferOverrideFlags>(overrideFlag));
    std::vector<std::string> flags;
    for (const EnumName& flag : DescribeEnum(EntityOfferOverrideFlags())) {
        // Zero is left out because it sets no flag.
        if (flag.Value != 0) flags.push_back(Format("{0}={1}", flag.Name, flag.Value));
    }
    Note("Possible overrides: " + Join(flags, ", "));
}

}  // namespace game
