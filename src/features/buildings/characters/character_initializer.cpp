#include "features/buildings/characters/character_initializer.h"

#include "features/buildings/characters/character_service.h"
#include "features/buildings/characters/control/character_orders_amount_control_service.h"
#include "save/sections/character_production_data.h"
#include "startup/application_entry.h"

namespace game {

using namespace engine;

Task<> CharacterInitializer::Init() {
    _production.Data.GetOrCreate();
    _characters.CheckCharactersOrders();
    _amountControl.Init();
    co_return;
}

}  // namespace game
