#include "liveops/twisted_park/twisted_park_initializer.h"

#include "liveops/twisted_park/areas/heal_level_area_command.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "liveops/twisted_park/i_twisted_park_variant_service.h"
#include "save/sections/twisted_park_daily_rewards_data.h"
#include "save/sections/twisted_park_data.h"

namespace game {

using namespace engine;

Task<> TwistedParkInitializer::Init() {
    if (IsInitialized()) co_return;
    _daily.Data.GetOrCreate();
    _areas.SetAllAreasHealed(IsWholeParkHealed(_configs, _park.Data.GetOrCreate().AreasData));
    _variants.Initialize();
    MarkInitialized();
}

}  // namespace game
