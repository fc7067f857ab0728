#pragma once

#include <memory>

#include "engine/math/curve.h"
#include "engine/motion/sequence.h"
#include "engine/scene/component.h"
#include "engine/scene/template.h"

namespace engine {
class MaterialRef;
}

namespace game {

class Area;
class CameraRoot;
class GameState;
class IEventProvider;
class ITwistedAreaServiceAdapter;
class TwistedIslandVisual;
class TwistedTree;
class WholeScreen;
struct MetaIslandRuntimeAreaData;

// Shows how an area is healed: a little sun flies there, and colour spreads over the ground from the place where it
// lands.
class TwistedIslandAnimator final : public engine::Component {
public:
    void Construct(GameState& state, CameraRoot& cameraRoot, WholeScreen& screen, IEventProvider& events,
                   ITwistedAreaServiceAdapter& park);

    // Returns how many seconds it takes.
    float PlayHealAnimation(engine::Vector3 basePosition, int targetAreaIndex);

    // The parts of that animation. They don't start by themselves.
    engine::Sequence CreateHealingItemFlightSequence(engine::Vector3 from, engine::Vector3 to);
    engine::Sequence CreateHealAreaSequence(const engine::MaterialRef& material, engine::Vector3 position);
    engine::Sequence CreateHealParticlesSequence(engine::Vector3 position);
    engine::Sequence CreateSpawnBorderSequence();
    engine::Sequence CreateEntityUpdateSequence(const Area& area);
    engine::Sequence CreateLeapSequence(const MetaIslandRuntimeAreaData& data);

    RECORD_FROM(engine::Component, TwistedIslandAnimator, visual, flightParticles, flightDuration, flightHeight,
                flightCurve, flightSpeedEase, viewZoom, viewOffset, flowerParticles, flowerParticlesDuration,
                cleanAnimDuration, cleanAnimCurve, wave, cleanParticles, cleanParticlesDuration, entityUpdateDelay,
                leapDelay, leapParticles, focusOnTreeDuration)

private:
    // Lets go of the screen even if the level is unloaded during the animation.
    void OnDestroyed() override { _hold = nullptr; }
    void TakeScreen(engine::Object& flyingItem, engine::Vector3 target);
    engine::Sequence CreateTreeSequence(engine::Vector3 position);
    TwistedTree* FindTree() const;

    engine::Ref<TwistedIslandVisual> visual;
    engine::TemplateRef flightParticles;
    float flightDuration = 1;
    float flightHeight = 1;
    engine::Curve flightCurve;      // the additional height on the way
    engine::Curve flightSpeedEase;  // the share of the way, over time
    float viewZoom = 16;
    engine::Vector2 viewOffset;  // from the sun; also shows what wakes behind the area
    engine::TemplateRef flowerParticles;
    float flowerParticlesDuration = 1;
    float cleanAnimDuration = 1;
    engine::Curve cleanAnimCurve;
    engine::TemplateRef wave;  // a ring one unit wide on the ground, which grows with the edge of the light
    engine::TemplateRef cleanParticles;
    float cleanParticlesDuration = 1;
    float entityUpdateDelay = 0;
    float leapDelay = 0;  // seconds until the light reaches the landmark
    engine::TemplateRef leapParticles;
    float focusOnTreeDuration = 1;

    GameState* _state = nullptr;
    CameraRoot* _cameraRoot = nullptr;
    WholeScreen* _screen = nullptr;
    std::shared_ptr<void> _hold;  // keeps the whole screen
    IEventProvider* _events = nullptr;
    const ITwistedAreaServiceAdapter* _park = nullptr;
};

}  // namespace game
