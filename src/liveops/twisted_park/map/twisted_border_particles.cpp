/*
 * Runs the glowing lines on area borders, each of which has two particle systems for its two
 * looks. _isAlt chooses the one that GetActiveParticle returns, and _isActive remembers whether
 * the line should glow, so that a change of look keeps that state.
 */
#include "liveops/twisted_park/map/twisted_border_particles.h"

#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"

DEFINE_RECORD(game::OffsetData)
DEFINE_RECORD(game::CellParticles)
DEFINE_RECORD(game::BorderParticlesGroup)
DEFINE_COMPONENT(game::TwistedBorderParticles)

namespace game {

using namespace engine;

void TwistedBorderParticles::OnCreated() {
    particles->Stop();
    altParticles->Stop();
    altParticles->Owner().SetActive(false);
}

ParticleSystem& TwistedBorderParticles::GetActiveParticle() const { return _isAlt ? *altParticles : *particles; }

void TwistedBorderParticles::SetState(bool isActive) {
    _isActive = isActive;
    isActive ? GetActiveParticle().Play() : GetActiveParticle().Stop();
}

void BorderParticlesGroup::SetState(bool isActive) const {
    for (const auto& line : Particles) line->SetState(isActive);
}

// The old system must be stopped and hidden before _isAlt flips, because GetActiveParticle returns
// the other one afterwards. SetState then plays or stops the new one as the line was before.
void TwistedBorderParticles::ChangeActiveParticle() {
    GetActiveParticle().Stop();
    GetActiveParticle().Owner().SetActive(false);
    _isAlt = !_isAlt;
    GetActiveParticle().Owner().SetActive(true);
    SetState(_isActive);
}

}  // namespace game
