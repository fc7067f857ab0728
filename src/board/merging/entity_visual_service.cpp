#include "board/merging/entity_visual_service.h"

#include "board/merging/merge.h"
#include "board/merging/merge_system_settings.h"
#include "engine/motion/sequence.h"
#include "engine/scene/template.h"
#include "engine/ui/canvas.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "map/camera/camera_root.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/bubbles/merge_five_bonus_bubble_view_model.h"

namespace game {

using namespace engine;

EntityVisualService::EntityVisualService(IEventRouter& events, const MergeSystemSettings& merging,
                                         const GameUISettings& ui, CameraRoot& camera, Container& container)
    : _ui(ui), _camera(camera), _container(container) {
    events.Get<MergeEvent>()
        .Subscribe([this, &merging](const Merge& merge) {
            const Entities& created = merge.ForGood();
            if (created.size() < 2) return;
            After(merging.flyTime, [this, first = created.front()] { ShowBonusBubble(*first); }).BoundTo(*this);
        })
        .AddTo(_subscriptions);
}

void EntityVisualService::ShowBonusBubble(const GameEntity& result) {
    if (!result.View || !result.View->Visual) return;
    Object& bubble =
        _ui.MergeFiveBonusBubbleTemplate->CopyAs<MergeFiveBonusBubbleViewModel>({.Injector = &_container}).Owner();
    if (auto* canvas = bubble.Get<Canvas>()) canvas->Camera = _camera.UICamera;
    bubble.SetPosition(result.View->Visual->UIParent().Position());
}

}  // namespace game
