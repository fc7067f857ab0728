#pragma once

#include <string>

#include "engine/binding/property.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
}

namespace game {

struct GoodsConfig;

// A tray on the conveyor.
class QueueItemViewModel : public ViewModelBehaviour {
public:
    // Hidden: its slot is locked, or taken by the goods in progress or by finished ones.
    enum class ItemState { Missing, Idle, Filled, Hidden };

    const GoodsConfig* Config = nullptr;
    engine::Property<std::string> Icon{this};
    engine::Property<bool> IsActive{this};
    engine::Property<float> CanvasAlpha{this};

    void Init(const GoodsConfig& goods);
    ItemState State() const { return _state; }
    void SetState(ItemState state);
    void SetIsActive(bool isActive);
    // Without an animation.
    void ForceSetIsActive(bool isActive);
    void PlayCreate();
    void PlayFill();
    void ResetAnim();

    BOUND(Icon, IsActive, CanvasAlpha)
    RECORD_FROM(ViewModelBehaviour, QueueItemViewModel, _animator)

private:
    engine::Ref<engine::Animator> _animator;
    ItemState _state = ItemState::Missing;
};

}  // namespace game
