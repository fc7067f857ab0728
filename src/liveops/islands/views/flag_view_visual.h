#pragma once

#include "simulation/views/entity_view_visual.h"

namespace engine {
class Animator;
}

namespace game {

class ExpeditionsDataProvider;
class ILiveOpsIslandsService;

class FlagViewAnimator final : public engine::Component {
public:
    void Init(bool flagReached);
    void PlayRiseFlag();

    RECORD_FROM(engine::Component, FlagViewAnimator, _animator)

private:
    void Play(std::string_view state);

    engine::Ref<engine::Animator> _animator;
    bool _wasActive = false;
};

// The flag of an event island. Once it has risen, it is also up in all later runs.
class FlagViewVisual final : public EntityViewVisual {
public:
    void Construct(ILiveOpsIslandsService& islands, ExpeditionsDataProvider& expeditions);

    void Init(GameEntityView& view) override;
    void RiseFlag();

    RECORD_FROM(EntityViewVisual, FlagViewVisual, _animator)

private:
    engine::Ref<FlagViewAnimator> _animator;

    const ILiveOpsIslandsService* _liveOpsIslandsService = nullptr;
    ExpeditionsDataProvider* _expeditionsDataProvider = nullptr;
};

}  // namespace game
