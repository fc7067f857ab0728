#include "liveops/islands/expeditions/expeditions_initializer.h"

#include "liveops/islands/expeditions/expeditions_service.h"
#include "save/sections/expeditions_data.h"

namespace game {

using namespace engine;

Task<> ExpeditionsInitializer::Init() {
    if (IsInitialized()) return DoneTask();
    _section.Data.GetOrCreate();
    _expeditions.UpdateExpeditions();
    MarkInitialized();
    return DoneTask();
}

}  // namespace game
