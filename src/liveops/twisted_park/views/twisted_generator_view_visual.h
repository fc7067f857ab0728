#pragma once

#include <vector>

#include "simulation/views/entity_view_visual.h"

namespace engine {
class Animator;
class ParticleSystem;
class SpriteRenderer;
}  // namespace engine

namespace game {

class Area;
class IEventRouter;
class IMap;
class IParkHealingLiveOpsService;
class ITwistedAreaServiceAdapter;
class TwistedGeneratorAnimator;

// A twisted source. It blooms while it can be used, and is covered with creepers while it rests or no park event runs.
class TwistedGeneratorViewVisual final : public EntityViewVisual {
public:
    engine::Ref<engine::SpriteRenderer> TimeoutRenderer;
    engine::Ref<engine::SpriteRenderer> PlatformRenderer;
    engine::Ref<engine::ParticleSystem> ProductionFx;
    engine::Ref<engine::Object> CooldownObject;  // shown while its rest is counted down
    std::vector<engine::Ref<engine::Animator>> Animators;
    engine::Ref<TwistedGeneratorAnimator> Colours;
    RECORD_FROM(EntityViewVisual, TwistedGeneratorViewVisual, TimeoutRenderer, PlatformRenderer, ProductionFx,
                CooldownObject, Animators, Colours)

    void Construct(IParkHealingLiveOpsService& parkHealing, ITwistedAreaServiceAdapter& areas, IMap& map,
                   IEventRouter& events);

    void Init(GameEntityView& view) override;
    void UpdateData() override;
    void SetFront(bool isFront) override;

private:
    enum class Growth { None, Lians, Flowers };

    void UpdateAnimators(bool isOnTimeout, bool wasOnTimeout);

    const IParkHealingLiveOpsService* _parkHealing = nullptr;
    const ITwistedAreaServiceAdapter* _areas = nullptr;
    const IMap* _map = nullptr;
    IEventRouter* _events = nullptr;
    bool _wasTimeout = false;
    Growth _growth = Growth::None;
};

}  // namespace game
