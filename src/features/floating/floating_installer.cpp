#include "features/floating/floating_installer.h"

#include "engine/container/container.h"
#include "features/floating/i_floating_timing.h"

namespace game {

void InstallFloatingGifts(engine::Container& container) { container.Bind<NoFloatingTiming>().As<IFloatingTiming>(); }

}  // namespace game
