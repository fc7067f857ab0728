#include "liveops/twisted_park/twisted_park_installer.h"

#include "engine/container/container.h"
#include "liveops/twisted_park/i_park_healing_live_ops_service.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "liveops/twisted_park/i_twisted_park_lessons.h"
#include "liveops/twisted_park/i_twisted_park_presenter.h"
#include "liveops/twisted_park/i_twisted_park_variant_service.h"

namespace game {

void InstallTwistedPark(engine::Container& container) {
    container.Bind<NoParkHealing>().As<IParkHealingLiveOpsService>();
    container.Bind<NoTwistedAreas>().As<ITwistedAreaServiceAdapter>();
    container.Bind<NoTwistedParkVariant>().As<ITwistedParkVariantService>();
    container.Bind<NoTwistedParkPresenter>().As<ITwistedParkPresenter>();
    container.Bind<NoTwistedParkLessons>().As<ITwistedParkLessons>();
}

}  // namespace game
