/*
 * Binds the ad service and the postcards eagerly, so neither waits for other code to ask for it.
 */
#include "services/ads/ads_installer.h"

#include "engine/container/container.h"
#include "services/ads/i_ad_service.h"
#include "services/ads/mediation_ad_service.h"
#include "services/ads/ui/postcards.h"

namespace game {

using namespace engine;

void InstallAds(Container& container) {
    container.Bind<MediationAdService>().As<IAdService>().Eager();
    // Its constructor subscribes to the ad network's notices.
    container.Bind<Postcards>().Eager();
}

}  // namespace game
