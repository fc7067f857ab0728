#pragma once

#include <vector>

#include "engine/animation/playing.h"
#include "engine/graphics/drawable.h"
#include "engine/graphics/material_ref.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/math/curve.h"
#include "engine/math/range.h"

namespace engine {

enum class ParticleStop : uint8_t { LetDie, Clear };
enum class WhenStopped : uint8_t { Nothing, Hide, Destroy };
ENUM_NAMES(WhenStopped, Nothing, Hide, Destroy)

// Emits small pictures. Lengths are in the object's units, times in seconds, angles in degrees counterclockwise:
//
//     <ParticleSystem Sprite="fx/star" Layer="FlyingObjects" Burst="12" Life="0.4 0.7" Speed="3 6" Drag="4"
//                     Size="0.3 0.6" Spin="-200 200" SizeOverLife="0:0.4 0.2:1 1:0"/>
//
// Play, Stop and similar functions also apply to the systems below it. Hiding the object removes all particles. In the
// UI, lengths are in units of the canvas: Size="40 70" Speed="300 600".
class ParticleSystem : public Drawable, public IPlaying {
public:
    SpriteRef Sprite;
    MaterialRef Material;

    bool PlaysWhenShown = true;
    float Delay = 0;
    float Duration = 1;  // of the emission
    bool Loop = false;
    int Burst = 0;   // particles at the start of each round
    float Rate = 0;  // further particles per second
    int MaxParticles = 200;
    WhenStopped AtEnd = WhenStopped::Nothing;  // what happens to the object once the last particle is gone

    Vector2 Area;  // width and height of the area in which they start
    bool IsAreaRound = true;
    FloatRange Direction{0, 360};  // 90 is up
    FloatRange Speed{1, 1};
    float Flatten = 1;  // factor for vertical movement: 0.5 spreads along the ground
    Vector2 Gravity;
    float Drag = 0;            // how quickly they slow down
    bool StaysBehind = false;  // particles don't move with the object

    FloatRange Life{1, 1};
    FloatRange Size{1, 1};  // the picture's width
    FloatRange Rotation;
    FloatRange Spin;
    bool FacesItsWay = false;  // the picture's right side points in the direction of movement
    Color Tint;                // for particles that start from now on
    std::vector<Color> Tints;  // multiplied by a random one of these: "#FFF6B0; #FFCB36"
    // The factor over a particle's life from 0 to 1. Without keys, the size stays the same and particles fade in their
    // last third.
    Curve SizeOverLife;
    Curve AlphaOverLife;

    RECORD_FROM(Drawable, ParticleSystem, Sprite, Material, PlaysWhenShown, Delay, Duration, Loop, Burst, Rate,
                MaxParticles, AtEnd, Area, IsAreaRound, Direction, Speed, Flatten, Gravity, Drag, StaysBehind, Life,
                Size, Rotation, Spin, FacesItsWay, Tint, Tints, SizeOverLife, AlphaOverLife)

    // Starts the emission if it isn't running. Does nothing on a hidden object.
    void Play();
    void Stop(ParticleStop how = ParticleStop::LetDie);
    // Removes all particles and starts again.
    void Restart();
    // Advances by this time at once.
    void Simulate(float seconds);
    // Whether it or a system below it emits or still has particles.
    bool IsPlaying() const;
    int ParticleCount() const { return static_cast<int>(_particles.size()); }

    void Draw(DrawList& list, const Affine& worldToScreen) const override;

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    // The initial values. The present position is calculated from the age.
    struct Particle {
        Vector2 Start, Velocity, Anchor;
        float Age, Life, Size, Rotation, Spin;
        Color Tint;
    };

    bool Step(float seconds) override;
    void Begin();
    void Advance(float seconds);
    void Emit(float age);
    float Chance();

    std::vector<Particle> _particles;
    bool _isEmitting = false;
    bool _isBurstDue = false;
    float _time = 0;  // in the round; negative during the delay
    float _owed = 0;  // particles, by the rate
    uint32_t _chance = 0;
};

}  // namespace engine
