#include "features/buildings/avatars/avatars_installer.h"

#include "engine/container/container.h"
#include "features/buildings/i_avatars_service.h"

namespace game {

void InstallAvatars(engine::Container& container) { container.Bind<NoAvatars>().As<IAvatarsService>(); }

}  // namespace game
