#include "liveops/twisted_park/twisted_park_installer.h"

#include "engine/container/container.h"
#include "liveops/islands/i_park_healing_live_ops_service.h"
#include "liveops/islands/i_twisted_area_service_adapter.h"
#include "liveops/islands/i_twisted_park_variant_service.h"
#include "liveops/twisted_park/i_twisted_park_lessons.h"

namespace game {

void InstallTwistedPark(engine::Container& container) {
    container.Bind<NoParkHealing>().As<IParkHealingLiveOpsService>();
    container.Bind<NoTwistedAreas>().As<ITwistedAreaServiceAdapter>();
    container.Bind<NoTwistedParkVariant>().As<ITwistedParkVariantService>();
    container.Bind<NoTwistedParkLessons>().As<ITwistedParkLessons>();
}

}  // namespace game
