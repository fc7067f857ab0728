#include "ui/entity/popups/popup_table.h"

#include "controllers/i_ui_controller.h"
#include "engine/container/container.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "map/levels/map_level_service.h"
#include "save/config/i_config_manager.h"
#include "ui/entity/popups/collectable_popup_ui.h"
#include "ui/entity/popups/collection_popups.h"
#include "ui/entity/popups/resource_source_popup_ui.h"
#include "ui/entity/popups/source_generator_popup_ui.h"

using namespace engine;

namespace game {

std::unique_ptr<EntityPopupUI> CreatePopup(EntityType type, Container& container) {
    using enum EntityType;
    switch (type) {
        case Collectable:
        case AutoCollectable:
        case Goods:
        case Tool:
        case AuxiliaryTool: return container.Build<CollectablePopupUI>();
        case ResourceSource:
        case StaticResourceSource: return container.Build<ResourceSourcePopupUI>();
        case SourceGenerator:
        case ProductSourceGenerator:
        case StaticSourceGenerator: return container.Build<SourceGeneratorPopupUI>();
        case Collection:
        case FixedCollection:
        case AnimalsCollection:
        case TwistedHealingItemCollection: return container.Build<CollectionPopupUI>();
        case ChoiceCollection: return container.Build<ChoiceCollectionPopupUI>();
        case SelectionCollection: return container.Build<SelectionCollectionPopupUI>();
        case LiveOpsCollectionSource: return container.Build<CollectionSourcePopupUI>();
        default: return nullptr;
    }
}

}  // namespace game
