#include "features/floating/floating_installer.h"

#include "engine/container/container.h"
#include "engine/host/bind.h"
#include "engine/math/vector_text.h"
#include "engine/records/define.h"
#include "features/floating/commands/floating_commands.h"
#include "features/floating/floating_ad_handler.h"
#include "features/floating/floating_cheats.h"
#include "features/floating/floating_gift_handler.h"
#include "features/floating/floating_gifts_settings.h"
#include "features/floating/floating_gifts_system.h"
#include "features/floating/floating_initializer.h"
#include "features/floating/floating_limiter.h"
#include "features/floating/ui/floating_click_system.h"
#include "framework/commands/bind_handler.h"
#include "simulation/systems/bind_system.h"
#include "startup/bind_init_service.h"

DEFINE_RECORD(game::FloatingGiftsSettings)

namespace game {

using namespace engine;

void InstallFloatingGifts(Container& container) {
    BindSettings<FloatingGiftsSettings>(container);
    container.Bind<FloatingService>().As<IFloatingTiming>();
    container.Bind<FloatingViews>().As<IFloatingLessons>();
    container.Bind<FloatingLimiter>().As<IFloatingLimiter>();
    container.Bind<FloatingGiftHandler>();
    container.Bind<FloatingAdHandler>();
    BindInitService<FloatingInitializer>(container);
    BindSystem<FloatingClickSystem>(container);
    BindSystem<FloatingGiftsSystem>(container);
    BindHandler<ResetFloatingIntervalsCommandHandler>(container);
    BindHandler<CalculateFloatingIntervalCommandHandler>(container);
    BindHandler<CreateResourceFromFloatingGiftCommandHandler>(container);
    BindCheats<FloatingCheats>(container);
}

}  // namespace game
