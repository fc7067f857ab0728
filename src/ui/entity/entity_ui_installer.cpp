/*
 * Registers the entity UI with the container: shared services first, then the windows with their
 * routes, then a popup class for each group of entity types. The popup lists decide which class
 * serves which type, so a new type has to be added to one of them to get a popup here.
 */
#include "ui/entity/entity_ui_installer.h"

#include "controllers/i_ui_controller.h"
#include "controllers/ui_routes.h"
#include "engine/container/container.h"
#include "engine/math/vector_text.h"
#include "engine/records/define.h"
#include "framework/routes/bind_route.h"
#include "ui/entity/collections/collection_windows.h"
#include "ui/entity/common/common_entity_ui_service.h"
#include "ui/entity/entity_ui_services.h"
#include "ui/entity/hosts/view_ui_helper.h"
#include "ui/entity/popups/bind_popup.h"
#include "ui/entity/popups/collectable_popup_ui.h"
#include "ui/entity/popups/collection_popups.h"
#include "ui/entity/popups/resource_source_popup_ui.h"
#include "ui/entity/popups/source_generator_popup_ui.h"
#include "ui/entity/skip/purchase_windows.h"
#include "ui/entity/ui_view_factory.h"

DEFINE_RECORD(game::BubbleData)

using namespace engine;

namespace game {

void InstallEntityUi(Container& container) {
    container.Bind<UIViewFactory>();
    container.Bind<EntityUIServices>();
    container.Bind<ViewUIHelper>();
    container.Bind<CommonEntityUIService>();

    // Bound under its interface, so that callers can depend on IPurchaseWindows rather than on the
    // class.
    container.Bind<PurchaseWindows>().As<IPurchaseWindows>();
    container.Bind<CollectionWindows>();
    // Both routes lead to methods of the CollectionWindows bound above.
    BindRoute(container, ui_routes::kOpenCollectionWindow, &CollectionWindows::OpenCollectionWindow);
    BindRoute(container, ui_routes::kOpenRewardObjectWindow, &CollectionWindows::OpenRewardObjectWindow);

    using enum EntityType;
    // No type stands in two lists. Types in none of them, such as Builder, get no popup from this
    // function.
    BindPopup<CollectablePopupUI>(container, {Collectable, AutoCollectable, Goods, Tool, AuxiliaryTool});
    BindPopup<ResourceSourcePopupUI>(container, {ResourceSource, StaticResourceSource});
    BindPopup<SourceGeneratorPopupUI>(container, {SourceGenerator, ProductSourceGenerator, StaticSourceGenerator});
    BindPopup<CollectionPopupUI>(container,
                                 {Collection, FixedCollection, AnimalsCollection, TwistedHealingItemCollection});
    BindPopup<ChoiceCollectionPopupUI>(container, {ChoiceCollection});
    BindPopup<SelectionCollectionPopupUI>(container, {SelectionCollection});
    BindPopup<CollectionSourcePopupUI>(container, {LiveOpsCollectionSource});
}

}  // namespace game
