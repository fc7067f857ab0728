/*
 * Simulates and draws particles whose position is never stored: Emit fixes the initial values,
 * Advance only increases the age, and Draw calculates the path from both. Begin starts the
 * emission and wakes the system in Playback; Step then advances it and tells by its result whether
 * it has more to do. The public controls reach every working system on the active objects from the
 * owner downwards, while Begin and Advance concern one system alone.
 */
#include "engine/particles/particle_system.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/math/angle.h"
#include "engine/math/interpolate.h"
#include "engine/render/draw_sprite.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(engine::ParticleSystem)

namespace engine {
namespace {

// Visits the object's own systems before those of its children. An inactive object hides
// everything below it from the visit.
template <class Visit>
void ForSystemsOf(const Object& object, Visit visit) {
    if (!object.IsActive()) return;
    for (const auto& component : object.Components()) {
        auto* system = ComponentCast<ParticleSystem>(component.get());
        if (system && system->IsWorking()) visit(*system);
    }
    for (const Object* child : object.Children()) ForSystemsOf(*child, visit);
}

Vector2 Heading(float degrees) { return Affine::Placed({}, degrees).XAxis; }

}  // namespace

void ParticleSystem::OnEnabled() {
    if (PlaysWhenShown) Begin();
}

void ParticleSystem::OnDisabled() {
    _isEmitting = false;
    _particles.clear();
}

void ParticleSystem::Play() {
    ForSystemsOf(Owner(), [](ParticleSystem& system) { system.Begin(); });
}

void ParticleSystem::Stop(ParticleStop how) {
    ForSystemsOf(Owner(), [how](ParticleSystem& system) {
        system._isEmitting = false;
        if (how == ParticleStop::Clear) system._particles.clear();
    });
}

void ParticleSystem::Restart() {
    // Needed first, since Begin does nothing while the emission still runs.
    Stop(ParticleStop::Clear);
    Play();
}

void ParticleSystem::Simulate(float seconds) {
    // 0.05 seconds become steps of 0.033 and 0.017. One Advance gives at most one burst, so a
    // single long step would lose the bursts of further rounds. AtEnd has no effect here, as only
    // Step applies it.
    constexpr float kSlice = 1.0f / 30;
    ForSystemsOf(Owner(), [&](ParticleSystem& system) {
        for (float left = seconds; left > 0; left -= kSlice) system.Advance(std::min(left, kSlice));
    });
}

bool ParticleSystem::IsPlaying() const {
    bool plays = false;
    ForSystemsOf(Owner(), [&](ParticleSystem& system) { plays |= system._isEmitting || !system._particles.empty(); });
    return plays;
}

void ParticleSystem::Begin() {
    if (_isEmitting) return;
    _isEmitting = _isBurstDue = true;
    // Counts up from the negative delay, and the round begins at 0. Particles that are still alive
    // are kept.
    _time = -Delay;
    _owed = 0;
    Playback::Current().Wake(*this, Playback::Turn::Particles);
}

bool ParticleSystem::Step(float seconds) {
    Advance(seconds);
    if (_isEmitting || !_particles.empty()) return true;
    if (AtEnd == WhenStopped::Nothing) return false;
    // Hiding or destroying the object would take the systems below it along, so it waits until
    // they have finished, too.
    if (IsPlaying()) return true;
    if (AtEnd == WhenStopped::Hide) Owner().SetActive(false);
    if (AtEnd == WhenStopped::Destroy) Owner().Destroy();
    return false;
}

void ParticleSystem::Advance(float seconds) {
    // Ageing comes before emission, so that new particles keep exactly the age that Emit gives
    // them.
    for (Particle& particle : _particles) particle.Age += seconds;
    std::erase_if(_particles, [](const Particle& particle) { return particle.Age >= particle.Life; });
    if (!_isEmitting) return;

    // Leaves the delay out of the emission: from -0.1, a step of 0.3 at a Rate of 10 counts 0.2
    // seconds and owes 2 particles. They start with the ages 0.1 and 0.
    float before = std::max(_time, 0.0f);
    _time += seconds;
    if (_time < 0) return;
    if (std::exchange(_isBurstDue, false)) {
        for (int i = 0; i < Burst; ++i) Emit(0);
    }
    // Without Loop, time after Duration doesn't count: from 0.9 to 1.2 with a Duration of 1, only
    // 0.1 seconds do. The fraction of a particle stays in `_owed` for the next step.
    _owed += Rate * ((Loop ? _time : std::min(_time, Duration)) - before);
    // Each particle gets the age that it would have if it had started between the frames. Otherwise they would start in
    // clumps.
    for (; _owed >= 1; --_owed) Emit((_owed - 1) / Rate);

    // Without a rate there is nothing left to emit after the burst, whatever the Duration.
    if (!Loop && (_time >= Duration || Rate <= 0)) _isEmitting = false;
    if (Loop && Duration > 0 && _time >= Duration) {
        // Keeps the excess, so that rounds don't drift: 1.02 becomes 0.02 for a Duration of 1. The
        // new burst comes with the next Advance.
        _time = std::fmod(_time, Duration);
        _isBurstDue = true;
    }
}

// Doesn't use the game's random numbers: a changed effect must not change the results of a run with a given seed.
float ParticleSystem::Chance() {
    // Zero means that there is no seed yet, so one is fetched at the first use.
    if (_chance == 0) _chance = Playback::Current().NextSeed();
    _chance = _chance * 747796405u + 2891336453u;
    uint32_t bits = ((_chance >> ((_chance >> 28) + 4)) ^ _chance) * 277803737u;
    // The upper 24 bits fit a float exactly, and the result stays below 1. Emit relies on this
    // when it picks an index into Tints.
    return static_cast<float>((bits ^ (bits >> 22)) >> 8) / 16777216.0f;
}

void ParticleSystem::Emit(float age) {
    // Particles over the limit are dropped, not postponed: Advance counts them as emitted all the
    // same.
    if (ParticleCount() >= MaxParticles) return;
    Vector2 spot{Chance() - 0.5f, Chance() - 0.5f};
    // Reuses the two numbers as angle and distance. The root spreads the particles evenly over the
    // disc: a quarter of them gets a radius up to 0.25, which is a quarter of the area within 0.5.
    // Area then stretches the disc to an ellipse.
    if (IsAreaRound) spot = Heading(spot.X * 360) * (std::sqrt(spot.Y + 0.5f) / 2);
    Vector2 way = Heading(Direction.At(Chance())) * Vector2{1, Flatten};
    Color tint = Tints.empty() ? Tint : Tint * Tints[static_cast<size_t>(Chance() * static_cast<float>(Tints.size()))];
    // The lower limit for Life keeps Draw from dividing by zero. Anchor is always recorded, though
    // only StaysBehind uses it.
    _particles.push_back({.Start = spot * Area,
                          .Velocity = way * Speed.At(Chance()),
                          .Anchor = Owner().ToWorld().Origin,
                          .Age = age,
                          .Life = std::max(Life.At(Chance()), 1e-3f),
                          .Size = Size.At(Chance()),
                          .Rotation = Rotation.At(Chance()),
                          .Spin = Spin.At(Chance()),
                          .Tint = tint});
}

void ParticleSystem::Draw(DrawList& list, const Affine& worldToScreen) const {
    if (_particles.empty() || !Sprite) return;
    const engine::Sprite& sprite = *Sprite;
    const DrawOrder place = Place();
    Affine toScreen = worldToScreen * Owner().ToWorld();
    for (const Particle& particle : _particles) {
        float age = particle.Age, lived = Clamp01(age / particle.Life);
        // Free fall with friction: `coasted` and `fallen` are the seconds for which the first speed and gravity have
        // effectively acted.
        bool hasDrag = Drag > 0.01f;
        // With a Drag of 4 and an age of 0.5, `kept` is 0.135, `coasted` 0.216 and `fallen` 0.071;
        // without drag they would be 1, 0.5 and 0.125. Very small drags count as none, since both
        // divisions would become inexact.
        float kept = hasDrag ? std::exp(-Drag * age) : 1;
        float coasted = hasDrag ? (1 - kept) / Drag : age;
        float fallen = hasDrag ? (age - coasted) / Drag : age * age / 2;
        Vector2 position = particle.Start + particle.Velocity * coasted + Gravity * fallen;

        float rotation = particle.Rotation + particle.Spin * age;
        // The present velocity, that is, the derivative of the position above.
        if (FacesItsWay) rotation += SignedAngle({1, 0}, particle.Velocity * kept + Gravity * coasted);
        // Makes the picture as wide as Size: one of 2 units with a Size of 0.5 is scaled by 0.25.
        // The height follows in proportion.
        float scale = particle.Size / sprite.SizeInUnits().X * (SizeOverLife.Empty() ? 1 : SizeOverLife.At(lived));
        float alpha = AlphaOverLife.Empty() ? SmoothStep((1 - lived) * 3) : AlphaOverLife.At(lived);
        // Replaces only the origin. Rotation and scale still come from the object as it is now,
        // even for particles that stay behind.
        if (StaysBehind) toScreen.Origin = worldToScreen.Point(particle.Anchor);
        DrawSprite(list, place, toScreen * Affine::Placed(position, rotation, {scale, scale}), sprite,
                   Material.PaintOf(particle.Tint.WithAlpha(particle.Tint.A * alpha)));
    }
}

}  // namespace engine
