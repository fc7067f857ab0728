/*
 * Runs HouseService::Initialize during startup, at most once, because the mark is set before the
 * call.
 */
#include "features/buildings/houses/house_service_initializer.h"

#include "features/buildings/houses/house_service.h"
#include "startup/application_entry.h"

namespace game {

using namespace engine;

Task<> HouseServiceInitializer::Init() {
    if (IsInitialized()) co_return;
    MarkInitialized();
    _houses.Initialize();
}

}  // namespace game
