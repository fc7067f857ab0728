#include "features/buildings/characters/characters_installer.h"

#include "controllers/entity_routes.h"
#include "engine/container/container.h"
#include "features/buildings/characters/character_actions.h"
#include "features/buildings/characters/character_helper_service.h"
#include "features/buildings/characters/character_initializer.h"
#include "features/buildings/characters/character_processor.h"
#include "features/buildings/characters/character_product_service.h"
#include "features/buildings/characters/character_service.h"
#include "features/buildings/characters/commands/assign_product_to_character_command.h"
#include "features/buildings/characters/commands/reset_character_production_command.h"
#include "features/buildings/characters/control/character_orders_amount_control_service.h"
#include "features/buildings/characters/control/character_orders_chances_control_service.h"
#include "features/buildings/characters/i_ingredients_price_overrider.h"
#include "features/buildings/characters/ui/character_popup_ui.h"
#include "features/buildings/characters/ui/character_windows.h"
#include "features/buildings/characters/ui/orders/character_orders_services.h"
#include "features/buildings/i_character_product_service.h"
#include "features/buildings/i_character_service.h"
#include "features/buildings/i_product_service.h"
#include "features/buildings/products/i_product_source_highlight.h"
#include "features/buildings/products/product_service.h"
#include "features/buildings/products/ui/product_resource_source_popup_ui.h"
#include "features/buildings/products/views/product_source_highlight.h"
#include "features/production/processors/bind_processor.h"
#include "framework/commands/bind_handler.h"
#include "framework/routes/bind_route.h"
#include "save/config/entity_type.h"
#include "save/config/i_config_requester.h"
#include "startup/bind_init_service.h"
#include "ui/entity/popups/bind_popup.h"

namespace game {

using namespace engine;

void InstallCharacters(Container& container) {
    BindHandler<AssignProductToCharacterCommandHandler>(container);
    BindHandler<ResetCharacterProductionCommandHandler>(container);
    container.Bind<CharacterService>().As<ICharacterService, IConfigRequester>();
    container.Bind<CharacterProductService>()
        .As<ICharacterProductService, IIngredientsPriceOverrider, IConfigRequester>();
    container.Bind<CharacterHelperService>();
    container.Bind<CharacterOrdersAmountControlService>().As<ICharacterOrdersAmountControlService, IConfigRequester>();
    container.Bind<CharacterOrdersChancesControlService>()
        .As<ICharacterOrdersChancesControlService, IConfigRequester>();
    BindInitService<CharacterInitializer>(container);
    BindProcessor<CharacterProcessor>(container, {EntityType::Character});

    container.Bind<CharacterActions>();
    BindRoute(container, entity_routes::kStartCharacterProducing, &CharacterActions::StartCharacterProducing);
    BindRoute(container, entity_routes::kFinishCharacterProducing, &CharacterActions::FinishCharacterProducing);
    BindRoute(container, entity_routes::kCollectCharacterExploredRewards,
              &CharacterActions::CollectCharacterExploredRewards);

    container.Bind<CharacterWindows>().Eager();
    container.Bind<CharacterOrdersServices>();
    BindPopup<CharacterPopupUI>(container, {EntityType::Character});

    // The products that the orders need.
    container.Bind<ProductService>().As<IProductService>();
    container.Bind<ProductSourceHighlight>().As<IProductSourceHighlight>();
    BindPopup<ProductResourceSourcePopupUI>(container, {EntityType::ProductResourceSource});
}

}  // namespace game
