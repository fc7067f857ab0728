#include "features/harbor/harbor_installer.h"

#include "engine/container/container.h"
#include "features/harbor/commands/harbor_commands.h"
#include "features/harbor/harbor_initializer.h"
#include "features/harbor/harbor_service.h"
#include "features/harbor/harbor_system.h"
#include "features/harbor/ui/harbor_lessons.h"
#include "features/harbor/ui/harbor_popup_ui.h"
#include "features/harbor/ui/window/harbor_window_services.h"
#include "framework/commands/bind_handler.h"
#include "simulation/systems/bind_system.h"
#include "startup/bind_init_service.h"
#include "ui/entity/popups/bind_popup.h"

namespace game {

using namespace engine;

void InstallHarbor(Container& container) {
    container.Bind<HarborService>().As<IHarborDemand, IConfigRequester>();
    BindInitService<HarborInitializer>(container);
    BindSystem<HarborSystem>(container);
    BindHandler<HarborCommandHandler<UnlockHarborCommand>>(container);
    BindHandler<HarborCommandHandler<OpenCargoSlotCommand>>(container);
    BindHandler<HarborCommandHandler<AddCargoCommand>>(container);
    BindHandler<HarborCommandHandler<SendShipCommand>>(container);
    BindHandler<HarborCommandHandler<ReceiveShipCommand>>(container);
    BindHandler<HarborCommandHandler<CalculateShipRewardsCommand>>(container);
    BindHandler<HarborCommandHandler<SetShipLoadingStateCommand>>(container);

    container.Bind<HarborWindowServices>();
    BindPopup<HarborPopupUI>(container, {EntityType::Harbor});
    container.Bind<HarborLessons>().As<IHarborLessons>();
}

}  // namespace game
