#include "engine/graphics/sprite_renderer.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "ui/bindings/needed.h"

// Colours for <Bind Color="…"/> to write to.
namespace game {

// The colour in the renderer's own copy of its material.
class MaterialColorBinding : public engine::Component {
public:
    engine::Color Color() const { return OwnMaterial().Tint; }
    void SetColor(engine::Color color) { OwnMaterial().Tint = color; }

    BOUND(Color)
    RECORD_FROM(engine::Component, MaterialColorBinding)

private:
    engine::Material& OwnMaterial() const {
        engine::MaterialRef& material = Needed<engine::SpriteRenderer>(*this).Material;
        if (!material) material = engine::MaterialRef("Default");
        return material.Own();
    }
};

class ParticlesStartColorBinding : public engine::Component {
public:
    engine::Color Color() const { return Needed<engine::ParticleSystem>(*this).Tint; }
    // Restarts the particles, so that the colour shows at once.
    void SetColor(engine::Color color) {
        auto& particles = Needed<engine::ParticleSystem>(*this);
        particles.Tint = color;
        particles.Restart();
        particles.Simulate(particles.Duration);
    }

    BOUND(Color)
    RECORD_FROM(engine::Component, ParticlesStartColorBinding)
};

}  // namespace game

DEFINE_COMPONENT(game::MaterialColorBinding)
DEFINE_COMPONENT(game::ParticlesStartColorBinding)
