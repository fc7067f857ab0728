/*
 * Declares the visual that mirrors a generator's finished flag and energy in its sprite, skeleton
 * and animator. The private fields keep the values seen last, so an update can tell a change from
 * a repeat. Once OnVisualDestroying is called, IsLeaving stays true.
 */
#pragma once

#include "engine/math/color.h"
#include "simulation/views/entity_view_visual.h"

namespace engine {
class Skeleton;
}

namespace game {

class EnergyGeneratorAnimator;

// Shows a generator's energy and lifetime. The main sprite is its still picture, the skeleton its animation.
class EnergyGeneratorVisual final : public EntityViewVisual, public engine::IUpdated {
public:
    using EntityViewVisual::SetMaterial;
    void SetMaterial(engine::SpriteRenderer& renderer) override;
    void SetFront(bool isFront) override;
    void Init(GameEntityView& view) override;
    void OnUpdate() override;

    float DestroyDelay() const { return _destroyDelay; }
    void OnVisualDestroying();
    bool IsLeaving() const { return _isLeaving; }

    RECORD_FROM(EntityViewVisual, EnergyGeneratorVisual, _animator, _destroyDelay, _mainSkeletonRenderer, _disableColor,
                _incorrectColor, _greyColor, _changeColorDuration)

private:
    void ShowLife(bool isFinished, float duration);
    void FollowEnergy();
    void RefreshUI();

    engine::Ref<EnergyGeneratorAnimator> _animator;
    float _destroyDelay = 0;
    engine::Ref<engine::Skeleton> _mainSkeletonRenderer;
    engine::Color _disableColor, _incorrectColor, _greyColor;
    float _changeColorDuration = 0;

    bool _hasEntity = false;
    bool _isLeaving = false;
    bool _markedAsFinished = false;
    // The energy seen last. Because it starts at 0, a generator that already holds energy counts
    // as changed in its first update.
    int _currentEnergy = 0;
    VisualState _lastState = VisualState::Normal;
};

}  // namespace game
