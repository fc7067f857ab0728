#pragma once

#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
class Skeleton;
}  // namespace engine

namespace game {

// Vines that grow round the page that is chosen.
class DecorationsViewModel final : public ViewModelBehaviour {
public:
    void ShowMapState() { Show(*_lianaMap); }
    void ShowLiveOpsState() { Show(*_lianaLiveOps); }

    RECORD_FROM(ViewModelBehaviour, DecorationsViewModel, _animator, _lianaLeft, _lianaMap, _lianaLiveOps)

private:
    void Show(engine::Skeleton& lianaOfTab);

    engine::Ref<engine::Animator> _animator;
    engine::Ref<engine::Skeleton> _lianaLeft;
    engine::Ref<engine::Skeleton> _lianaMap;
    engine::Ref<engine::Skeleton> _lianaLiveOps;
};

}  // namespace game
