#include "offers/board/entity_offers_initializer.h"

#include "offers/board/entity_offer_service.h"
#include "offers/board/merge_offer_processor.h"
#include "save/sections/entity_offers_data.h"

namespace game {

using namespace engine;

Task<> EntityOffersInitializer::Init() {
    if (!_section.Data) _section.Data = EntityOffersData{.MergeCategory = MergeOfferProcessor::kNoCategory};
    if (!_isSwitchedOff) _offers.Initialize();
    co_return;
}

}  // namespace game
