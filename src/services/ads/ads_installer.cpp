#include "services/ads/ads_installer.h"

#include "engine/container/container.h"
#include "services/ads/i_ad_service.h"

namespace game {

void InstallAds(engine::Container& container) { container.Bind<NoAds>().As<IAdService>(); }

}  // namespace game
