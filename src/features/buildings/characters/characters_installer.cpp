#include "features/buildings/characters/characters_installer.h"

#include "engine/container/container.h"
#include "features/buildings/i_character_product_service.h"
#include "features/buildings/i_character_service.h"
#include "features/buildings/i_product_service.h"
#include "save/sections/character_production_data.h"
#include "startup/bind_init_service.h"
#include "startup/init_services/features/starting_record_initializer.h"

namespace game {

void InstallCharacters(engine::Container& container) {
    container.Bind<NoCharacters>().As<ICharacterService>();
    container.Bind<NoCharacterProducts>().As<ICharacterProductService>();
    container.Bind<NoProducts>().As<IProductService>();
    BindInitService<StartingRecordInitializer<CharacterProductionDataProvider>>(container, "CharacterInitializer");
}

}  // namespace game
