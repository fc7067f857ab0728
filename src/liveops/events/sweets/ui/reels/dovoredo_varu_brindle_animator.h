#pragma once

#include <string_view>

#include "engine/math/range.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"

namespace engine {
class ParticleSystem;
class Skeleton;
}  // namespace engine

namespace game {

// The host beside her machine. Now and then she moves by herself.
class DovoredoVaruBrindleAnimator final : public engine::Component, public engine::IUpdated {
public:
    void Init();
    void PlayHappy();
    void PlayJackpot();
    void OnUpdate() override;

    RECORD_FROM(engine::Component, DovoredoVaruBrindleAnimator, _figure, _jackpotEffect, _idleTime)

private:
    void Play(std::string_view animation);

    engine::Ref<engine::Skeleton> _figure;
    engine::Ref<engine::ParticleSystem> _jackpotEffect;
    engine::FloatRange _idleTime{6, 12};  // seconds

    float _idleLeft = 0;
};

}  // namespace game
