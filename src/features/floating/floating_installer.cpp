#include "features/floating/floating_installer.h"

#include "engine/container/container.h"
#include "features/floating/floating_limiter.h"
#include "features/floating/i_floating_lessons.h"
#include "features/floating/i_floating_timing.h"

namespace game {

void InstallFloatingGifts(engine::Container& container) {
    container.Bind<NoFloatingTiming>().As<IFloatingTiming>();
    container.Bind<FloatingLimiter>().As<IFloatingLimiter>();
    container.Bind<NoFloatingLessons>().As<IFloatingLessons>();
}

}  // namespace game
