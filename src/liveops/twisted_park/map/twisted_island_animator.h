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

// The healing of an area: a little sun flies there, and colour spreads over the ground from where it lands.
class TwistedIslandAnimator final : public engine::Component {
public:
    void Construct(GameState& state, CameraRoot& cameraRoot, WholeScreen& screen, IEventProvider& events,
                   ITwistedAreaServiceAdapter& park);

    // Gives its length in seconds.
    float PlayHealAnimation(engine::Vector3 basePosition, int targetAreaIndex);

    // Its parts. Each is ready to run, and has begun nothing.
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
    // Also when the level goes while an area heals.
    void OnDestroyed() override { _hold = nullptr; }
    void TakeScreen(engine::Object& flyingItem, engine::Vector3 target);
    engine::Sequence CreateTreeSequence(engine::Vector3 position);
    TwistedTree* FindTree() const;

    engine::Ref<TwistedIslandVisual> visual;
    engine::TemplateRef flightParticles;
    float flightDuration = 1;
    float flightHeight = 1;
    engine::Curve flightCurve;      // the extra height over the way
    engine::Curve flightSpeedEase;  // the way over the time
    float viewZoom = 16;
    engine::Vector2 viewOffset;  // from the sun: what wakes behind the area must be seen too
    engine::TemplateRef flowerParticles;
    float flowerParticlesDuration = 1;
    float cleanAnimDuration = 1;
    engine::Curve cleanAnimCurve;
    engine::TemplateRef wave;  // a ring one unit wide on the ground, which rides on the edge of the light
    engine::TemplateRef cleanParticles;
    float cleanParticlesDuration = 1;
    float entityUpdateDelay = 0;
    float leapDelay = 0;  // until the light is at the landmark
    engine::TemplateRef leapParticles;
    float focusOnTreeDuration = 1;

    GameState* _state = nullptr;
    CameraRoot* _cameraRoot = nullptr;
    WholeScreen* _screen = nullptr;
    std::shared_ptr<void> _hold;  // of the screen
    IEventProvider* _events = nullptr;
    const ITwistedAreaServiceAdapter* _park = nullptr;
};

}  // namespace game
