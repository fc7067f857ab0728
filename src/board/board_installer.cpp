#include "board/board_installer.h"

#include "board/areas/clear_level_area_entities_command.h"
#include "board/areas/hide_level_area_command.h"
#include "board/areas/lock_level_area_command.h"
#include "board/areas/reveal_level_area_command.h"
#include "board/areas/spawn_level_area_entities_command.h"
#include "board/areas/unlock_level_area_command.h"
#include "board/camera/camera_movement_system.h"
#include "board/camera/camera_movements_system_settings.h"
#include "board/camera/secondary_movement_system.h"
#include "board/chains/entity_chain_service.h"
#include "board/clicks/click_post_process_system.h"
#include "board/clicks/click_system.h"
#include "board/clicks/hold_system.h"
#include "board/clicks/level_object_click_system.h"
#include "board/clicks/merge_chain_settings.h"
#include "board/clicks/quick_tap_system.h"
#include "board/entities/collect_entities_command.h"
#include "board/entities/create_entities_command.h"
#include "board/entities/destroy_commands.h"
#include "board/entities/entity_remover.h"
#include "board/entities/instant_complete_command.h"
#include "board/entities/mark_outdated_entities_command.h"
#include "board/entities/obstructed_commands.h"
#include "board/entities/set_record_command.h"
#include "board/entities/timer_commands.h"
#include "board/input/event_handler.h"
#include "board/merging/clear_current_merge_command.h"
#include "board/merging/entity_visual_service.h"
#include "board/merging/merge_command.h"
#include "board/merging/merge_service.h"
#include "board/merging/merge_system.h"
#include "board/merging/merge_system_settings.h"
#include "board/merging/merge_visual_system.h"
#include "board/moving/drag_follower.h"
#include "board/moving/drag_highlights.h"
#include "board/moving/move_command.h"
#include "board/moving/move_limiter.h"
#include "board/moving/move_post_process_system.h"
#include "board/moving/move_processors.h"
#include "board/moving/move_system.h"
#include "board/moving/move_system_settings.h"
#include "board/moving/move_visual_system.h"
#include "board/rewards/reward_objects_move_system.h"
#include "engine/host/bind.h"
#include "engine/math/vector_text.h"
#include "engine/records/define.h"
#include "framework/commands/bind_handler.h"
#include "simulation/systems/bind_system.h"

DEFINE_RECORD(game::CameraMovementsSystemSettings)
DEFINE_RECORD(game::MergeChainSettings)
DEFINE_RECORD(game::MergeSystemSettings)
DEFINE_RECORD(game::MoveSystemSettings)

namespace game {

using namespace engine;

namespace {

void BindBoardHandlers(Container& container) {
    BindHandler<MoveCommandHandler>(container);
    BindHandler<MergeCommandHandler>(container);
    BindHandler<ClearCurrentMergeCommandHandler>(container);

    BindHandler<CreateEntitiesCommandHandler>(container);
    BindHandler<CollectEntitiesCommandHandler>(container);
    BindHandler<DestroyEntityCommandHandler>(container);
    BindHandler<DestroyEntitiesCommandHandler>(container);
    BindHandler<DestroyStaticObjectsCommandHandler>(container);
    BindHandler<RemoveEntityCommandHandler>(container);
    BindHandler<AddEntityToObstructedCommandHandler>(container);
    BindHandler<RemoveEntityFromObstructedCommandHandler>(container);
    BindHandler<AssignUpdatableCommandHandler>(container);
    BindHandler<RestartTimerCommandHandler>(container);
    BindHandler<InstantCompleteCommandHandler>(container);
    BindHandler<MarkOutdatedEntitiesCommandHandler>(container);
    BindHandler<SetRecordCommandHandler>(container);

    BindHandler<RevealLevelAreaCommandHandler>(container);
    BindHandler<UnlockLevelAreaCommandHandler>(container);
    BindHandler<HideLevelAreaCommandHandler>(container);
    BindHandler<LockLevelAreaCommandHandler>(container);
    BindHandler<SpawnLevelAreaEntitiesCommandHandler>(container);
    BindHandler<ClearLevelAreaEntitiesCommandHandler>(container);
}

void BindBoardSystems(Container& container) {
    BindSystem<HoldSystem>(container);
    BindSystem<QuickTapSystem>(container);
    BindSystem<RewardObjectsMoveSystem, IRewardObjectLimiter>(container);
    BindSystem<LevelObjectClickSystem, ILevelObjectClickLimiter>(container);
    BindSystem<ClickSystem, IClickLimiter, IClickOverrider>(container);
    BindSystem<MoveSystem, IMovementInitializer>(container);
    BindSystem<CameraMovementSystem, ICameraMovementLimiter>(container);
    BindSystem<MoveVisualSystem>(container);
    BindSystem<SecondaryMovementSystem, ICameraMovementLimiter>(container);
    BindSystem<MergeVisualSystem>(container);
    BindSystem<MergeSystem, IMergeProcessor>(container);
    BindSystem<ClickPostProcessSystem>(container);
    BindSystem<MovePostProcessSystem>(container);
}

}  // namespace

void InstallBoard(Container& container) {
    BindSettings<CameraMovementsSystemSettings>(container);
    BindSettings<MergeChainSettings>(container);
    BindSettings<MergeSystemSettings>(container);
    BindSettings<MoveSystemSettings>(container);

    BindInScene<EventHandler>(container).As<IEventHandler>();
    container.Bind<MoveLimiter>().As<IMoveLimiter>();
    container.Bind<MoveProcessors>();
    container.Bind<DragFollower>();
    container.Bind<DragHighlights>();

    container.Bind<EntityChainService>().As<IConfigRequester>();
    container.Bind<MergeService>();
    container.Bind<EntityVisualService>().Eager();
    container.Bind<EntityRemover>();
    BindBoardHandlers(container);
    BindBoardSystems(container);
}

}  // namespace game
