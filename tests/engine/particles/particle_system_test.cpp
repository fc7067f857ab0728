/*
 * Runs particle systems for exact lengths of time and compares their counts, states and positions
 * with values worked out by hand. Make builds an object from template text, the loop or Simulate
 * moves time on, and OnlyParticle reads the centre of the drawn quad, so positions are checked as
 * they are drawn.
 */
#include "engine/particles/particle_system.h"

#include "engine/graphics/graphics.h"
#include "engine/render/draw_list.h"
#include "engine/scene/template.h"
#include "support/engine_fixture.h"

using namespace engine;

namespace {

class ParticleTest : public EngineTest {
protected:
    // On the overlay, where a unit is a pixel.
    ParticleSystem& Make(const std::string& members, const std::string& children = "") {
        return Template("test", "<Object layer='Overlay' position='200 300'><ParticleSystem Sprite='white' " + members +
                                    "/>" + children + "</Object>")
            .CopyAs<ParticleSystem>();
    }
    static Vector2 OnlyParticle() {
        DrawList& list = Graphics::Current().Collect();
        std::vector<Quad> quads(list.QuadCount());
        list.WriteSorted(quads.data());
        return Vector2{quads.at(0)[0].X + quads[0][2].X, quads[0][0].Y + quads[0][2].Y} / 2;
    }
};

TEST_F(ParticleTest, EmitsByBurstAndRateAndThenCostsNothing) {
    ParticleSystem& system = Make("Delay='0.5' Burst='5' Rate='10' Duration='1.05' Life='2'");
    Loop.RunFor(0.4f);
    EXPECT_EQ(system.ParticleCount(), 0);
    EXPECT_TRUE(system.IsPlaying());
    // Emission lasts from 0.5 to 1.55: 5 at once and 10.5 by rate, of which 10 are whole. At 2.0
    // the first ones are 1.5 old and still alive.
    Loop.RunFor(1.6f);
    EXPECT_EQ(system.ParticleCount(), 15);
    Loop.RunFor(2);
    EXPECT_FALSE(system.IsPlaying());
    EXPECT_EQ(Playback::Current().AwakeCount(), 0u);
    system.Play();
    // The delay counts again after Play, which leaves 0.05 for the rate. That is half a particle,
    // so only the burst is there.
    system.Simulate(0.55f);
    EXPECT_EQ(system.ParticleCount(), 5);
}

TEST_F(ParticleTest, ParticlesFlyAndFall) {
    ParticleSystem& system = Make("Burst='1' Life='9' Direction='0' Speed='100' Gravity='0 -20'");
    Loop.RunFrame(0.1f);
    Loop.RunFrame(2);
    // Two seconds of flight, done in one long frame: 200 + 100 * 2 = 400 across and 300 - 20 * 2 *
    // 2 / 2 = 260 up.
    EXPECT_LT(Vector2::Distance(OnlyParticle(), {400, 260}), 0.1f);
    system.Owner().SetPosition({200, 400});
    EXPECT_LT(Vector2::Distance(OnlyParticle(), {400, 360}), 0.1f);
    system.StaysBehind = true;
    EXPECT_LT(Vector2::Distance(OnlyParticle(), {400, 260}), 0.1f);
}

TEST_F(ParticleTest, StoppingTakesThoseBelowAlong) {
    Ref<ParticleSystem> system =
        Make("Loop='true' Rate='100' Life='0.2' MaxParticles='7'",
             "<Object name='Smoke'><ParticleSystem Loop='true' Rate='100' Life='1'/></Object>");
    Loop.RunFor(0.15f);
    // The rate alone would have given 15 by now; MaxParticles holds the count at 7.
    EXPECT_EQ(system->ParticleCount(), 7);
    system->Stop(ParticleStop::Clear);
    EXPECT_FALSE(system->IsPlaying());

    system->AtEnd = WhenStopped::Destroy;
    system->Play();
    Loop.RunFor(3);
    system->Stop();
    // Its own particles are gone after 0.2, but those of Smoke live for 1 and keep the system
    // playing. At 1.1 they have ended too, and only then is the object destroyed.
    Loop.RunFor(0.5f);
    EXPECT_TRUE(system && system->IsPlaying());
    Loop.RunFor(0.6f);
    EXPECT_FALSE(system);
}

}  // namespace
