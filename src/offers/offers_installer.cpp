#include "offers/offers_installer.h"

#include "engine/container/container.h"
#include "offers/i_offer_windows.h"
#include "offers/i_offers_service.h"
#include "offers/i_rewards_popup_helper.h"

namespace game {

void InstallOffers(engine::Container& container) {
    container.Bind<NoOffers>().As<IOffersService>();
    container.Bind<NoOfferWindows>().As<IOfferWindows>();
    container.Bind<NoRewardsPopups>().As<IRewardsPopupHelper>();
}

}  // namespace game
