#include "economy/energy_generators/ui/energy_generator_view_ui.h"

#include "economy/energy_generators/ui/energy_generator_bubble_ready_view_model.h"
#include "economy/energy_generators/ui/i_energy_generator_looks.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas_group.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/requests/i_view_courier.h"
#include "simulation/requests/view_requests.h"
#include "simulation/settings/game_ui_settings.h"
#include "simulation/views/info_dot_animator.h"
#include "simulation/views/rewards/reward_object_view_base.h"
#include "support/entity_game_fixture.h"

using namespace engine;
using namespace game;

namespace generator_test {

// Serves in two places: on the generator itself, where TimeLeft is read, and in the info template,
// where IsShown is read.
struct NotedLooks final : ViewModelBehaviour, IEnergyGeneratorAnimator, IEnergyGeneratorInfo {
    void Init(MapLevelType) override {}
    void OnDistanceChanged(float timeToDestination) override { TimeLeft = timeToDestination; }
    void Init(const EntityPtr&) override { IsShown = true; }
    void Show(float, float) override { IsShown = true; }
    void Hide(float, float) override { IsShown = false; }
    void Hide() override { IsShown = false; }

    float TimeLeft = 0;
    bool IsShown = false;
    RECORD_FROM(ViewModelBehaviour, NotedLooks)
};

// Reports two seconds to its destination however long one waits, so any countdown seen in a test
// is made by the UI itself.
struct SlowCourier final : RewardObjectViewBase, IViewCourier {
    void SetDestination(Vector3) override {}
    float GetTimeToDestination() const override { return 2; }
    void DestroyView() override {}
};

class GeneratorBubbles : public EntityGameTest {
protected:
    // Written in the constructor, which runs before SetUp and thus before the game starts.
    GeneratorBubbles() {
        Content.Write("templates/Test/info.xml", R"(<Object name="Info"> <NotedLooks/> </Object>)");
        Content.Write("templates/Test/dot.xml",
                      R"(<Object name="Dot"> <CanvasGroup/> <InfoDotAnimator CanvasGroup="."/> </Object>)");
        Content.Write("templates/Test/generator.xml", R"(
<Object name="Generator" template="Entities/prototypes/item">
    <BoosterViewVisual MainSortingGroup="." MainRenderer="#Picture" BubbleParent="#Bubbles"/>
    <EnergyGeneratorViewUI _uiParent="#Bubbles" _mainSkeletonRenderer="#Picture"/>
    <NotedLooks/>
</Object>)");
    }

    void SetUp() override {
        EntityGameTest::SetUp();
        // Both templates are set before the generator's UI is made and initialised below.
        Get<GameUISettings>().EnergyGeneratorInfoTemplate = TemplateRef("Test/info");
        Get<GameUISettings>().InfoDotTemplate = TemplateRef("Test/dot");
        _entity = Put("dynamo");
        // Emptied before Init, so that a test starts without a bubble.
        Generator().CurrentEnergy = 0;
        UI = TemplateRef("Test/generator")->CopyAs<EnergyGeneratorViewUI>({.Injector = &Game.Services()});
        UI->Init(_entity);
    }

    EnergyGeneratorComponent& Generator() { return _entity->Get<EnergyGeneratorComponent>(); }
    // Changing the components alone isn't enough here; UpdateUI carries the new values to what is
    // shown.
    void Hold(int energy, bool isFinished = false) {
        Generator().CurrentEnergy = energy;
        _entity->Get<IUpdatableEntity>().IsFinished = isFinished;
        UI->UpdateUI();
    }
    // An inactive bubble counts as none, so null means "not visible" rather than "never made".
    EnergyGeneratorBubbleReadyViewModel* Bubble() {
        auto* bubble = UI->UIParent().GetBelow<EnergyGeneratorBubbleReadyViewModel>();
        return bubble && bubble->Owner().IsActive() ? bubble : nullptr;
    }
    bool IsInfoShown() { return UI->UIParent().GetBelow<NotedLooks>()->IsShown; }
    // The courier is in the list only during SetActive(false), so the UI has to notice it within
    // that call. Without a courier the same call stands for an opened popup, which leaves the
    // bubble in place.
    void SendByCourier() {
        State().RewardsToRemove.push_back({UI->Owner().Add<SlowCourier>()});
        UI->SetActive(false);
        State().RewardsToRemove.clear();
    }

    Ref<EnergyGeneratorViewUI> UI;

private:
    EntityPtr _entity;
};

TEST_F(GeneratorBubbles, TheBubbleComesWithTheFirstEnergyAndStaysUnderAPopup) {
    EXPECT_FALSE(Bubble());
    Hold(1);
    UI->SetActive(false);
    ASSERT_TRUE(Bubble());
    EXPECT_TRUE(IsInfoShown());

    // The limit is inclusive: 86,399 is still too short, 86,400 sets the flag.
    for (float waited : {86'399.0f, 86'400.0f}) {
        Generator().TimeFromLastEnergy = waited;
        UI->OnFixedUpdate();
        EXPECT_EQ(*Bubble()->LongTimeUncollected, waited == 86'400);
    }
    UI->SetActive(true);
    Hold(0);
    EXPECT_FALSE(Bubble());
}

TEST_F(GeneratorBubbles, TheDotShowsWhileItIsFinished) {
    // True comes first, so the second round also proves that a dot already shown goes away again.
    for (bool isFinished : {true, false}) {
        Hold(4, isFinished);
        Game.Frames(2);
        EXPECT_EQ(UI->UIParent().GetBelow<InfoDotAnimator>()->CanvasGroup->Alpha, isFinished ? 1 : 0);
    }
}

TEST_F(GeneratorBubbles, ADeliveryHidesEverythingAndLeavesNoBubbleOverAnEmptyOne) {
    for (int energy : {0, 2}) {
        Hold(energy);
        SendByCourier();
        Game.Wait(1);
        // One of the courier's two seconds is left, and neither bubble nor info may be visible
        // yet.
        EXPECT_FALSE(Bubble() || IsInfoShown());
        EXPECT_NEAR(UI->Owner().Get<NotedLooks>()->TimeLeft, 1, 0.2f);
        // Now 2.1 seconds have passed and the delivery is over. The info returns in both rounds,
        // the bubble only in the one with 2 energy.
        Game.Wait(1.1f);
        EXPECT_TRUE(IsInfoShown());
        EXPECT_EQ(Bubble() != nullptr, energy > 0);
        // Back to active, so that the next round can deactivate it anew.
        UI->SetActive(true);
    }
}

}  // namespace generator_test

// Stands outside the namespace and needs the qualified name, which is why the tests above use a
// named namespace. The templates refer to the component by its short name.
DEFINE_COMPONENT(generator_test::NotedLooks)
