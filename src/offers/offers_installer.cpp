/*
 * Registers the offers feature in the container: the status machine, the windows, the offers on
 * the board, paid areas, the extra worker window and the cheats. The bindings are what join these
 * parts, since classes ask for interfaces in their constructors and get the types named here. A
 * new handler, system or modifier has no effect until it is bound in one of these functions.
 */
#include "offers/offers_installer.h"

#include "controllers/ui_routes.h"
#include "engine/container/container.h"
#include "engine/host/bind.h"
#include "engine/math/vector_text.h"
#include "engine/records/define.h"
#include "framework/commands/bind_handler.h"
#include "framework/routes/bind_route.h"
#include "offers/board/entity_offer_processor.h"
#include "offers/board/entity_offer_service.h"
#include "offers/board/entity_offers_initializer.h"
#include "offers/board/flying_offers_auto_movement_system.h"
#include "offers/board/merge_offer_processor.h"
#include "offers/board/new_entity_offer_processor.h"
#include "offers/board/offer_system_settings.h"
#include "offers/board/ui/flying_offers_move_system.h"
#include "offers/commands/remove_offers_command.h"
#include "offers/extra_worker/extra_worker_windows.h"
#include "offers/i_offer_modifier.h"
#include "offers/i_offer_windows.h"
#include "offers/i_offers_service.h"
#include "offers/i_rewards_popup_helper.h"
#include "offers/machine/offer_commands.h"
#include "offers/machine/offers_initializer.h"
#include "offers/machine/offers_service.h"
#include "offers/machine/offers_update_system.h"
#include "offers/offers_cheats.h"
#include "offers/paid_areas/paid_area_service.h"
#include "offers/paid_areas/ui/paid_area_rewards_info_popup_view_model.h"
#include "offers/piggy_bank/progress_listeners.h"
#include "offers/processors/base_offer_processor.h"
#include "offers/ui/house_part_activation_modifier.h"
#include "offers/ui/offer_ui_processors.h"
#include "offers/ui/offers_ui_service.h"
#include "offers/ui/overlay/ui_offers_info_service.h"
#include "offers/ui/rewards/offer_reward_icon_helper.h"
#include "offers/ui/rewards/rewards_popup_helper.h"
#include "offers/ui/windows/base_offer_window.h"
#include "save/config/i_config_requester.h"
#include "simulation/systems/bind_system.h"
#include "startup/bind_init_service.h"

// Stands outside the namespace, so the type is written with its full name.
DEFINE_RECORD(game::OfferSystemSettings)

namespace game {

using namespace engine;

namespace {

// Binds what moves offers from status to status, with the command handlers, the system that
// notices expired offers and the startup step.
void InstallStatusMachine(Container& container) {
    container.Bind<OfferContext>();
    // Bound under its own type as well, because OffersInitializer needs Initialize, which isn't
    // part of IOffersService. IConfigRequester is the interface that LoadConfigs comes from.
    container.Bind<OffersService>().As<IOffersService, IConfigRequester>();
    container.Bind<ProgressListenerFactory>();
    BindHandler<SetOfferStatusCommandHandler>(container);
    BindHandler<SetOfferShowedCommandHandler>(container);
    // Handles the command that OffersService::RemoveOffers executes to take offers out of the
    // save.
    BindHandler<RemoveOffersCommandHandler>(container);
    BindSystem<OffersUpdateSystem>(container);
    BindInitService<OffersInitializer>(container);
}

void InstallOfferWindows(Container& container) {
    container.Bind<DefaultOfferUIProcessor>();
    container.Bind<HousePartOfferUIProcessor>();
    container.Bind<EnergyGeneratorOfferUiProcessor>();
    // OffersService asks for IOfferWindows lazily, while OffersInitializer takes it directly in
    // its constructor.
    container.Bind<OffersUIService>().As<IOfferWindows>();
    // OffersService takes all bindings of IOfferModifier together, so another modifier needs just
    // one more line like this.
    container.Bind<HousePartActivationModifier>().As<IOfferModifier>();
    container.Bind<OfferWindowContext>();
    container.Bind<UIOffersInfoService>();
    container.Bind<OfferRewardIconHelper>();
    container.Bind<RewardsPopupHelper>().As<IRewardsPopupHelper>();
}

void InstallBoardOffers(Container& container) {
    BindSettings<OfferSystemSettings>(container);
    // Two processors share IEntityOfferProcessor, so a class that needs both has to ask for the
    // whole set and not for a single one.
    container.Bind<NewEntityOfferProcessor>().As<IEntityOfferProcessor, IConfigRequester>();
    container.Bind<MergeOfferProcessor>().As<IEntityOfferProcessor, IConfigRequester>();
    container.Bind<EntityOfferService>();
    BindSystem<FlyingOffersMoveSystem>(container);
    BindSystem<FlyingOffersAutoMovementSystem>(container);
    BindInitService<EntityOffersInitializer>(container);
}

}  // namespace

void InstallOffers(Container& container) {
    InstallStatusMachine(container);
    InstallOfferWindows(container);
    InstallBoardOffers(container);
    container.Bind<PaidAreaService>();
    container.Bind<PaidAreaChests>();
    container.Bind<ExtraWorkerWindows>();
    // The route calls a method of ExtraWorkerWindows, which is why that class is bound as well.
    BindRoute(container, ui_routes::kOpenExtraWorkerWindow, &ExtraWorkerWindows::OpenExtraWorkerWindow);
    // The operations on the page come from the static Describe of the class.
    BindCheats<OffersCheats>(container);
    BindCheats<EntityOfferCheats>(container);
}

}  // namespace game
