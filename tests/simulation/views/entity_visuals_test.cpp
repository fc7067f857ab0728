/*
 * Checks how the visuals of entities follow their data: which renderer is shown, which animator
 * state plays and at what moment the look changes. The tests show an entity, change its components
 * where needed, have the visual updated and let frames pass, looking both during an animation and
 * after it. Where a test needs parts it can name and times it knows, it uses one of the two
 * templates that the constructor writes.
 */
#include "engine/particles/particle_system.h"
#include "features/production/views/product_resource_source_view_visual.h"
#include "features/production/views/resource_source_view_visual.h"
#include "features/production/views/source_generator_view_visual.h"
#include "save/config/entities/game_entity_config.h"
#include "simulation/components/producer_components.h"
#include "view_fixture.h"

using namespace engine;
using namespace game;

namespace {

class EntityVisualsTest : public ViewTest {
protected:
    EntityVisualsTest() {
        // The names after # refer to objects of the template. "Growing" serves both as the
        // recharging renderer and as the cooldown effect. Its particles do not start just by being
        // shown, so a playing effect means that the visual started it.
        Content.Write("templates/field.xml", R"(<Object template="Entities/prototypes/item">
            <ProductResourceSourceViewVisual MainRenderer="#Picture" RechargingRenderer="#Growing" DepletedRenderer="#Bare"
                                             CooldownFx="#Growing" EjectDuration="0.5"/>
            <Object name="Growing"> <SpriteRenderer/> <ParticleSystem PlaysWhenShown="false" Loop="true"/> </Object>
            <Object name="Bare"> <SpriteRenderer/> </Object>
        </Object>)");
        Content.Write("templates/stub.xml", R"(<Object template="Entities/prototypes/item">
            <StubViewVisual MainRenderer="#Picture"/>
        </Object>)");
    }

    // Uses the template with the name of the kind.
    EntityPtr ShowKind(const std::string& id) {
        // The manager hands out its configs as const, hence the cast. The path has to be set
        // before Show, which creates the view.
        const_cast<GameEntityConfig*>(Get<IConfigManager>().Get<GameEntityConfig>(id))->VisualPath = id;
        return Show(id, {6, 6});
    }
};

}  // namespace

TEST_F(EntityVisualsTest, ShimmerOfOneChestLeavesTheSharedMaterialAlone) {
    // A copy of the number, taken before the chest is shown, so a later change of the shared
    // material would be noticed.
    const float shared = MaterialRef("Lighter")->Lighten;
    EntityPtr chest = Show("chest_1", {6, 6});
    float brightest = 0;
    for (int frame = 0; frame < 400; ++frame) {
        Game.Frames(1);
        // The shimmer comes and goes, so the brightest of 400 frames is kept. The chest has to get
        // brighter while the shared material is compared in each frame.
        brightest = std::max(brightest, VisualOf(*chest)->MainRenderer->Material->Lighten);
        ASSERT_EQ(MaterialRef("Lighter")->Lighten, shared);
    }
    EXPECT_GT(brightest, shared + 0.1f);
}

TEST_F(EntityVisualsTest, StubPopsOnceWhenItIsActivated) {
    EntityPtr stub = ShowKind("stub");
    stub->IsActive = true;
    // IsActive stays true in both rounds. The first refresh plays "Appear"; the second, a second
    // later, brings no change and must leave the animator in "Idle".
    for (std::string_view state : {"Appear", "Idle"}) {
        RefreshVisual(*stub);
        Game.Frames(2);
        EXPECT_EQ(stub->View->Animator->State(), state);
        Game.Wait(1);
    }
}

TEST_F(EntityVisualsTest, SourceAnimatesOnlyWhileItWorks) {
    EntityPtr bush = Show("bush_berry_1_1", {6, 6});
    Animator& animator = *VisualOf<ResourceSourceViewVisual>(*bush)->Animator;
    // The number of seconds decides which part of the animation the check after the call meets.
    auto enter = [&](ProducingState state, float seconds) {
        bush->Get<IProducingComponent>().State = state;
        RefreshVisual(*bush);
        Game.Wait(seconds);
    };
    EXPECT_FALSE(animator.IsEnabled());
    enter(ProducingState::InProgress, 0.2f);
    EXPECT_EQ(animator.State(), "Produce");
    enter(ProducingState::Ready, 0.2f);
    EXPECT_EQ(animator.State(), "Idle");
    // The harvest switches the animator off later. That must not stop the next round.
    enter(ProducingState::Idle, 0.2f);
    EXPECT_EQ(animator.State(), "Spawn");
    // A switch-off left over from the harvest before would fall into these 1.5 seconds, because
    // the last check shows that it takes no more than 1.1.
    enter(ProducingState::InProgress, 1.5f);
    EXPECT_TRUE(animator.IsEnabled());
    enter(ProducingState::Idle, 1.1f);
    EXPECT_FALSE(animator.IsEnabled());
}

TEST_F(EntityVisualsTest, GeneratorChangesItsLookWhenTheAnimationSaysSo) {
    EntityPtr well = Show("well_wish_1", {6, 6});
    auto& visual = *VisualOf<SourceGeneratorViewVisual>(*well);
    for (bool isOnTimeout : {true, false}) {
        well->Get<SourceGeneratorComponent>().IsOnTimeout = isOnTimeout;
        // Calling UpdateData again with the same data must neither start the animation anew nor
        // bring the change forward. After three frames DisabledVisual still has its old value; a
        // second later it has the new one.
        for (int frame = 0; frame < 3; ++frame, Game.Frames(1)) visual.UpdateData();
        EXPECT_NE(visual.DisabledVisual->IsActive(), isOnTimeout);
        Game.Wait(1);
        EXPECT_EQ(visual.DisabledVisual->IsActive(), isOnTimeout);
    }
    // The many calls of "Idle" before must not have any effect on this.
    well->Get<IUpdatableEntity>().IsActive = true;
    visual.UpdateData();
    Game.Wait(1);
    EXPECT_EQ(visual.GeneratorAnimator->State(), "Working");
}

TEST_F(EntityVisualsTest, ProductSourceKeepsItsLookWhileItEjects) {
    EntityPtr field = ShowKind("field");
    auto& visual = *VisualOf<ProductResourceSourceViewVisual>(*field);
    // The order is full, recharging, depleted. In each check exactly one of them is visible.
    auto shown = [&] {
        return std::array{visual.MainRenderer->IsWorking(), visual.RechargingRenderer->IsWorking(),
                          visual.DepletedRenderer->IsWorking()};
    };
    field->Get<IUpdatableEntity>().IsActive = false;
    visual.UpdateData();
    visual.PlayEject();
    // The field starts to grow while the eject of 0.5 seconds is running. The full picture has to
    // stay until that ends, so the change shows only after the wait of 0.6.
    field->Get<IUpdatableEntity>().IsActive = true;
    visual.UpdateData();
    EXPECT_EQ(shown(), (std::array{true, false, false}));
    Game.Wait(0.6f);
    EXPECT_EQ(shown(), (std::array{false, true, false}));
    EXPECT_TRUE(visual.CooldownFx->IsPlaying());

    // IsActive is still true here, so being finished goes before growing. No eject is running, and
    // the look changes at once.
    field->Get<ProductSourceComponent>().IsFinished = true;
    visual.UpdateData();
    EXPECT_EQ(shown(), (std::array{false, false, true}));
}
