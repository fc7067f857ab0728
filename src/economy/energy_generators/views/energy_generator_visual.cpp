/*
 * Polls the entity in each update and shows the changes on the sprite, the skeleton and the
 * animator. OnUpdate compares the finished flag and the energy with the values stored last, and
 * reacts only to differences. Visual states such as Grey or Locked arrive through SetMaterial,
 * which goes back to the look of the lifetime when the state is Normal again. Polling starts with
 * Init and ends with OnVisualDestroying.
 */
#include "economy/energy_generators/views/energy_generator_visual.h"

#include <utility>

#include "economy/energy_generators/views/energy_generator_animator.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/define_component.h"
#include "engine/skeleton/skeleton.h"
#include "framework/effects/skeleton_tint.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/visual_system_settings.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/hosts/entity_view_ui.h"

DEFINE_COMPONENT(game::EnergyGeneratorVisual)

namespace game {

using namespace engine;

void EnergyGeneratorVisual::Init(GameEntityView& view) {
    EntityViewVisual::Init(view);
    _hasEntity = true;
}

void EnergyGeneratorVisual::OnUpdate() {
    if (!_hasEntity || _isLeaving) return;
    bool isFinished = Entity().Get<IUpdatableEntity>().IsFinished;
    if (isFinished != _markedAsFinished) ShowLife(isFinished, _changeColorDuration);
    FollowEnergy();
}

void EnergyGeneratorVisual::ShowLife(bool isFinished, float duration) {
    _markedAsFinished = isFinished;
    SetMaterial(*MainRenderer, isFinished ? _settings->EntityMaterial.Disabled : DefaultMaterial());
    if (isFinished) {
        UpdateSkeletonMaterial(*_mainSkeletonRenderer, _disableColor, duration);
    } else {
        ResetSkeletonMaterial(*_mainSkeletonRenderer, duration);
    }
    // A scale of 0 freezes the skeleton in its current pose.
    _mainSkeletonRenderer->TimeScale = isFinished ? 0 : 1;
    RefreshUI();
}

void EnergyGeneratorVisual::FollowEnergy() {
    const auto& generator = Entity().Get<EnergyGeneratorComponent>();
    int before = std::exchange(_currentEnergy, generator.CurrentEnergy);
    if (before == _currentEnergy) return;
    if (generator.IsFilled()) _animator->OnGeneratorFilled();
    if (_currentEnergy < before) _animator->OnEnergyCollected();
    // The bubble depends on having any energy: 0 to 1 must show it and 3 to 0 must hide it, but 1
    // to 2 changes nothing there.
    if (_currentEnergy < before || before == 0) RefreshUI();
}

void EnergyGeneratorVisual::RefreshUI() {
    if (ViewUI() && ViewUI()->Entity()) ViewUI()->UpdateUI();
}

void EnergyGeneratorVisual::SetMaterial(SpriteRenderer& renderer) {
    VisualState before = std::exchange(_lastState, ActiveVisualState);
    // _lastState starts as Normal, so a first call in the Normal state leaves everything as it is.
    if (before == ActiveVisualState) return;
    EntityViewVisual::SetMaterial(renderer);
    if (ActiveVisualState == VisualState::Normal) return ShowLife(Entity().Get<IUpdatableEntity>().IsFinished, 0);
    if (before != VisualState::Normal) return;
    Color tint = ActiveVisualState == VisualState::Grey     ? _greyColor
                 : ActiveVisualState == VisualState::Locked ? _incorrectColor
                                                            : _disableColor;
    UpdateSkeletonMaterial(*_mainSkeletonRenderer, tint);
}

void EnergyGeneratorVisual::SetFront(bool isFront) {
    EntityViewVisual::SetFront(isFront);
    // Copied after the base call, so that the skeleton gets the layer which that call leaves on
    // the main sprite.
    _mainSkeletonRenderer->Layer = MainRenderer->Layer;
}

void EnergyGeneratorVisual::OnVisualDestroying() {
    // From here on OnUpdate passes on no more changes of energy or lifetime.
    _isLeaving = true;
    _animator->OnGeneratorDestroying();
}

}  // namespace game
