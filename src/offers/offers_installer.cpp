#include "offers/offers_installer.h"

#include "economy/rewards/reward_processor.h"
#include "framework/commands/bind_handler.h"
#include "offers/commands/remove_offers_command.h"
#include "offers/i_offer_windows.h"
#include "offers/i_offers_service.h"
#include "offers/rewards/rewards_popup_helper.h"
#include "save/sections/offers_data.h"

namespace game {

using namespace engine;

void InstallOffers(Container& container) {
    container.Bind<NoOffers>().As<IOffersService>();
    container.Bind<NoOfferWindows>().As<IOfferWindows>();
    container.Bind<OfferRewardIconHelper>();
    container.Bind<RewardsPopupHelper>().As<IRewardsPopupHelper>();
    BindHandler<RemoveOffersCommandHandler>(container);
}

}  // namespace game
