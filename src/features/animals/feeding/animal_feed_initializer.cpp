#include "features/animals/feeding/animal_feed_initializer.h"

#include "features/animals/feeding/animal_feed_service.h"
#include "save/sections/animals_feed_data.h"
#include "startup/application_entry.h"

namespace game {

using namespace engine;

Task<> AnimalFeedInitializer::Init() {
    _feed.Data.GetOrCreate();
    _service.LoadConfigs();
    co_return;
}

Task<> AnimalFeedInitializer::Release() {
    _service.Clear();
    co_return;
}

}  // namespace game
