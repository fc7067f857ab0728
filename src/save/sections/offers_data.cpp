/*
 * Ties the offer types to their names in the saves and looks up active offers by id. The type
 * table is built once, on first use.
 */
#include "save/sections/offers_data.h"

#include <algorithm>

#include "engine/records/define.h"

// The full names stand in the saves.
DEFINE_NAMED_RECORD(game::BaseOfferData, "Model.Offers.BaseOfferData")
DEFINE_NAMED_RECORD(game::ChainOfferData, "Model.Offers.ChainOfferData")
DEFINE_NAMED_RECORD(game::PiggyBankOfferData, "Model.Offers.PiggyBankOfferData")
DEFINE_NAMED_RECORD(game::DoubleOfferData, "Model.Offers.DoubleOfferData")
DEFINE_NAMED_RECORD(game::OfferEnergyGeneratorData, "Model.Offers.OfferEnergyGeneratorData")
DEFINE_NAMED_RECORD(game::OffersData, "Model.Offers.OffersData")

using namespace engine;

namespace game {

std::shared_ptr<BaseOfferData> OffersData::Find(std::string_view id) const {
    // ID is read through each pointer, so ActiveOffers must not hold a null. The caller shares the
    // offer found, which stays alive even if it leaves the list.
    auto found = std::ranges::find(ActiveOffers, id, &BaseOfferData::ID);
    return found == ActiveOffers.end() ? nullptr : *found;
}

const RecordTable& OffersData::NamedTypes() {
    static const auto table =
        RecordTable::Of<BaseOfferData, ChainOfferData, PiggyBankOfferData, DoubleOfferData, OfferEnergyGeneratorData>();
    return table;
}

}  // namespace game
