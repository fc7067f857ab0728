#include "features/buildings/decorating/decorating_installer.h"

#include "engine/container/container.h"
#include "features/buildings/decorating/i_character_looks.h"
#include "features/buildings/decorating/i_decorating_lessons.h"
#include "features/buildings/i_decorating_service.h"
#include "features/buildings/i_decorating_skin_service.h"

namespace game {

void InstallDecorating(engine::Container& container) {
    container.Bind<NoCharacterLooks>().As<ICharacterLooks>();
    container.Bind<NoDecorating>().As<IDecoratingService>();
    container.Bind<NoDecoratingSkins>().As<IDecoratingSkinService>();
    container.Bind<NoDecoratingLessons>().As<IDecoratingLessons>();
}

}  // namespace game
