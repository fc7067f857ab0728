#include "board/tools/board_tools_installer.h"

#include "board/merging/ui/universal_merge_entity_popup_ui.h"
#include "board/merging/ui/universal_merge_windows.h"
#include "board/removing/removing_mode_initializer.h"
#include "board/removing/removing_mode_system.h"
#include "board/removing/ui/removing_mode_look.h"
#include "board/sorting/auxiliary_tools_move_system.h"
#include "board/sorting/commands/sort_command.h"
#include "board/sorting/entity_sorting_service.h"
#include "board/sorting/entity_sorting_service_locker.h"
#include "board/sorting/entity_sorting_utilities.h"
#include "board/sorting/sort_settings.h"
#include "board/sorting/ui/toolbox_view_models.h"
#include "board/sorting/views/entity_sorting_service_adapter.h"
#include "board/undo/commands/cancel_merge_command.h"
#include "board/undo/merge_cancel_system.h"
#include "board/undo/merge_undo_service.h"
#include "economy/currencies/ui/tools_collect_service.h"
#include "economy/currencies/ui/wands_collect_service.h"
#include "engine/host/bind.h"
#include "engine/records/define.h"
#include "framework/commands/bind_handler.h"
#include "simulation/systems/bind_system.h"
#include "startup/bind_init_service.h"
#include "ui/entity/popups/bind_popup.h"

DEFINE_RECORD(game::SortSettings)

namespace game {

using namespace engine;

namespace {

void InstallUndo(Container& container) {
    container.Bind<MergeUndoService>().As<IMergeService, IConfigRequester>();
    BindSystem<MergeCancelSystem>(container);
    BindHandler<CancelMergeCommandHandler>(container);
}

void InstallRemoving(Container& container) {
    container.Bind<RemovableEntities>();
    container.Bind<RemovingModeLook>();
    BindSystem<RemovingModeSystem, IRemovingModeController, IRemovableEntities>(container);
    BindInitService<RemovingModeInitializer>(container);
    BindHandler<RestoreEntityCommandHandler>(container);
}

void InstallMagnets(Container& container) {
    BindSettings<SortSettings>(container);
    container.Bind<EntitySortingServiceLocker>();
    container.Bind<EntitySortingUtilities>();
    container.Bind<EntitySortingService>().As<IEntitySortingService>();
    container.Bind<EntitySortingServiceAdapter>().As<IEntitySortingServiceAdapter>();
    BindInScene<ToolboxBubbleViewModel>(container);
    BindSystem<AuxiliaryToolsMoveSystem>(container);
    BindHandler<SortCommandHandler>(container);
}

}  // namespace

void InstallBoardTools(Container& container) {
    InstallUndo(container);
    InstallRemoving(container);
    InstallMagnets(container);
    container.Bind<UniversalMergeConfirmation>().As<IUniversalMergeConfirmation>();
    BindPopup<UniversalMergeEntityPopupUI>(container, {EntityType::UniversalMerge});
    container.Bind<ToolsCollectService>().As<IConfigRequester>();
    container.Bind<WandsCollectService>().Eager();
}

}  // namespace game
