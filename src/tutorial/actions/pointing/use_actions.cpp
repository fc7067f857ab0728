// A hand that leads from something on the board to the button that starts it.
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/button.h"
#include "framework/events/catalogue/production_events.h"
#include "map/areas/area.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "map/view/areas/level_area_view.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/views/rewards/reward_object_view_base.h"
#include "tutorial/actions/define_action.h"
#include "tutorial/actions/pointing/marker_action.h"
#include "ui/entity/widgets/panel_fitter.h"

namespace game::tutorial {

using namespace engine;

// Shows the player how to use something, until he has used or collected it. The hand points at the thing, or at the
// button of its panel while that is open. It is hidden while work goes on there, because a tap would then offer to
// finish that for gems.
struct ShowUseAction : MarkerAction {
    std::string entityKey;
    bool isPersistent = false, fromIndex = false;

    std::weak_ptr<GameEntity> _entity;
    Ref<Object> _shown;
    Ref<TutorialMarker> _hand;

    std::vector<Button*> _buttons;

    // A tap on something that stands on locked land opens the panel of the land.
    const Object* PanelsOf(const GameEntity& entity) const {
        const Ref<LevelAreaView>& land = Get<IEntityMap>().GetCell(entity.Position()).Area.AreaView;
        if (!entity.IsAvailable() && land) return &land->Owner();
        auto* visual = entity.View ? entity.View->Visual.Get() : nullptr;
        return visual ? &visual->UIParent() : nullptr;
    }
    // The last button of the panel. The ones above it only explain what is needed.
    Object* ButtonOf(const GameEntity& entity) {
        const Object* panels = PanelsOf(entity);
        auto* panel = panels ? panels->GetBelow<PanelFitter>() : nullptr;
        if (!panel) return nullptr;
        _buttons.clear();
        panel->Owner().CollectBelow(_buttons);
        return _buttons.empty() ? nullptr : &_buttons.back()->Owner();
    }
    // The right end of the button, where the hand doesn't cover the price.
    static Vector2 BesidePrice(Object& button) {
        constexpr Vector2 kFromEnd{-44, -16};
        return Vector2{Frame::Of(button).ActualSize().X / 2, 0} + kFromEnd;
    }
    void OnStart() override {
        _entity = FindEntity(entityKey, isPersistent, fromIndex);
        On<SourceUsedEvent>([this](const EntityPtr& used) { FinishIf(used == _entity.lock()); });
    }
    void Process(float) override {
        EntityPtr entity = _entity.lock();
        if (!IsRunning()) return;
        if (!entity || !entity->View) return Finish();
        if (IsResourceSourceType(entity->Type) && entity->Get<IUpdatableEntity>().IsActive) return OnCleanup();
        Object* button = ButtonOf(*entity);
        Object& shown = button ? *button : entity->View->Owner();
        if (_hand && _shown == &shown) return;
        OnCleanup();
        _hand = button ? Helper().ShowUIMarker(shown, BesidePrice(*button), 0) : Helper().ShowWorldMarker(shown, {}, 0);
        _shown = shown;
        Claim(*_hand, {});
    }
    void OnCleanup() override { Helper().DestroyWorldMarker(_hand); }
    WAITING_ACTION(ShowUseAction, "Markers/Show how it is used", entityKey, isPersistent, fromIndex)
};

// The newest present that hangs in its bubble, or null.
std::shared_ptr<RewardObject> HangingPresent(const GameState& state) {
    const auto& presents = state.RewardObjects;
    const bool isShown = !presents.empty() && presents.back()->View;
    return isShown ? presents.back() : nullptr;
}

struct CheckPresentHangsAction : ExtendedTutorialAction {
    void OnStart() override { FinishOrFail(HangingPresent(State()) != nullptr); }
    DECIDING_ACTION(CheckPresentHangsAction, "Markers/Check that a present hangs in a bubble")
};

// Points at the present until the player has collected it.
struct ShowPresentAction : MarkerAction {
    Ref<RewardObjectViewBase> _view;
    Ref<TutorialMarker> _hand;

    void OnStart() override {
        const std::shared_ptr<RewardObject> present = HangingPresent(State());
        if (!present) return;
        _view = present->View;
        Get<CameraRoot>().FocusController->Focus(&_view->Owner());
        _hand = Helper().ShowWorldMarker(_view->Owner(), {0, 0.5f}, 0);
        Claim(*_hand, {});
    }
    void Process(float) override { FinishIf(!_view); }
    void OnCleanup() override { Helper().DestroyWorldMarker(_hand); }
    WAITING_ACTION(ShowPresentAction, "Markers/Show a present in its bubble")
};

}  // namespace game::tutorial
