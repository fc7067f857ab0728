#include "features/animals/zoo_installer.h"

#include "engine/container/container.h"
#include "features/animals/aviary_processor.h"
#include "features/animals/i_animal_shortcuts.h"
#include "features/animals/i_aviary_actions.h"
#include "features/animals/i_zoo_lessons.h"
#include "features/animals/i_zoo_service.h"
#include "features/production/processors/bind_processor.h"

namespace game {

void InstallZoo(engine::Container& container) {
    BindProcessor<AviaryProcessor>(container, {EntityType::Aviary});
    container.Bind<NoZoo>().As<IZooService>();
    container.Bind<NoAviaryActions>().As<IAviaryActions>();
    container.Bind<NoAnimalShortcuts>().As<IAnimalShortcuts>();
    container.Bind<NoZooLessons>().As<IZooLessons>();
}

}  // namespace game
