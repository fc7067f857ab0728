/*
 * Tests the states that a popup over an entity can be in: waking a stub, assigning workers and
 * using a sorting tool. Some states are built straight from the game's services and entered with a
 * callback that counts interactions; the worker panel is opened through the popups manager
 * instead. Each test then works the bubble by its view model or by taps on the screen and checks
 * the entity, the wallet and the count. The stubs come from a config and a template written by the
 * fixture.
 */
#include "board/chains/entity_chain_service.h"
#include "board/sorting/i_entity_sorting_service_adapter.h"
#include "board/sorting/ui/toolbox_popup_state.h"
#include "board/tools/tools_fixture.h"
#include "bubbles_fixture.h"
#include "economy/currencies/auxiliary_tools_service.h"
#include "economy/currencies/time_calculation_service.h"
#include "economy/energy/i_energy_service.h"
#include "engine/scene/define_component.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "liveops/framework/timers/ui/timer_live_ops_services.h"
#include "save/config/config_manager.h"
#include "save/wallet/i_wallet.h"
#include "simulation/game_state.h"
#include "simulation/workers/worker_group.h"
#include "support/shipped_config.h"
#include "ui/entity/entity_ui_services.h"
#include "ui/entity/panels/assign_worker_bubble_on_tap_view_model.h"
#include "ui/entity/panels/small_panels.h"
#include "ui/entity/popups/states/assign_workers_popup_state.h"
#include "ui/windows/i_ui_manager.h"

using namespace engine;
using namespace game;

namespace popup_states_test {

// A view that offers a place for the assign-worker bubble. Placement keeps its default values.
struct PlacingViewUI : EntityViewUI, IAssignWorkerPlacement {
    BubbleData Placement;
    const BubbleData& OnTapAssignWorker() const override { return Placement; }
    RECORD_FROM(EntityViewUI, PlacingViewUI)
};

}  // namespace popup_states_test

// Registered at global scope under its qualified name, so the component can't be in an unnamed
// namespace.
DEFINE_COMPONENT(popup_states_test::PlacingViewUI)

namespace popup_states_test {

class PopupStatesTest : public BubblesTest {
protected:
    // The template has to be there before SetUp loads configs that name it as their VisualPath.
    PopupStatesTest() {
        Content.Write("templates/Entities/placing.xml", R"(<Object template="Entities/prototypes/item">
            <EntityViewVisual MainSortingGroup="." MainRenderer="#Picture" BubbleParent="#Bubbles"/> <PlacingViewUI _uiParent="#Bubbles"/> </Object>)");
    }
    void SetUp() override {
        BubblesTest::SetUp();
        Get<ConfigManager>().Load(ShippedConfigWith(R"([
{"$type": "StubConfig", "Id": "dozing", "VisualPath": "Entities/placing", "ActivationResource": "MainEnergy", "ActivationResourceCost": 3},
{"$type": "StubConfig", "Id": "site", "VisualPath": "Entities/placing", "ActivationTime": 600},
{"$type": "CollectableConfig", "Id": "faceless", "VisualPath": "Entities/no_such_template", "ResourceID": "Soft"}])"));
    }

    int Interactions = 0;
    // Handed to a state as its callback, so a test can tell a completed interaction from a mere
    // opening.
    std::function<void()> Count = [this] { ++Interactions; };
};

TEST_F(PopupStatesTest, AStubIsWokenWithWhatItsConfigAsksFor) {
    auto state = Game.Services().Build<AssignWorkersPopupState>();
    EntityPtr dozing = Put("dozing"), site = Put("site", {7, 7});
    state->Enter(*dozing->View, Count);
    EXPECT_EQ(*Over<AssignWorkerBubbleOnTapViewModel>(dozing)->State, AssignButtonState::Energy);
    EXPECT_EQ(*Over<AssignWorkerBubbleOnTapViewModel>(dozing)->CurrencyCount, 3);

    // Set before the state is entered for the site: its 600 seconds of activation are halved to
    // the 300 checked below.
    Get<TimeCalculationService>().OverrideReductionModifier(0.5f);
    state->Enter(*site->View, Count);
    // Entering for another entity without an Exit in between must take the first bubble away.
    EXPECT_EQ(ShownOver(dozing), "");
    auto& bubble = *Over<AssignWorkerBubbleOnTapViewModel>(site);
    EXPECT_NE(*bubble.State, AssignButtonState::Energy);
    EXPECT_EQ(bubble.Time->TimeLeft.TotalSeconds(), 300);
    // The click does both things at once: it activates the site and reports one interaction.
    bubble.AssignButtonClick();
    EXPECT_TRUE(site->Get<IUpdatableEntity>().IsActive);
    EXPECT_EQ(Interactions, 1);
    state->Exit();
}

TEST_F(PopupStatesTest, ThePanelCountsWhoComesHome) {
    WorkerGroup& workers = *Get<GameState>().WorkerGroup;
    std::shared_ptr<Worker> last;
    // Sends every free worker to a bush of its own, in a new cell each time. The last one is kept
    // for release, so at least one must be free at the start.
    for (int x = 0; workers.FreeWorkerCount() > 0; ++x) {
        last = workers.GetFreeWorker();
        workers.AssignWorker(last, Put("bush_berry_1_1", {x, 9}));
    }
    EntityPtr part = Put("house_bakery_3");
    Open(part);
    EXPECT_EQ(*Over<AssignWorkerBubbleOnTapViewModel>(part)->NormalWorkersAvailable, 0);
    // The panel isn't opened again: its count must go from 0 to 1 by itself.
    workers.ReleaseWorker(last);
    EXPECT_EQ(*Over<AssignWorkerBubbleOnTapViewModel>(part)->NormalWorkersAvailable, 1);
}

TEST_F(PopupStatesTest, AMagnetIsUsedOnlyWhenItIsConfirmed) {
    UnlockMagnets(Game);
    SetCurrency(Game, "BigSortTool", 2);
    EntityPtr berry = Put("berry_1");
    // With the berry above this makes five, the amount the bubble has to report.
    for (Vector2Int cell : {Vector2Int{4, 4}, {9, 9}, {4, 8}, {9, 4}}) Put("berry_1", cell);
    auto state = Game.Services().Build<ToolboxPopupState>();
    state->Enter(*berry->View, Count);
    auto* bubble = berry->View->Owner().GetBelow<ToolBoxActionBubbleViewModel>();
    ASSERT_TRUE(bubble);
    EXPECT_EQ(bubble->FieldObjectsAmount, 5);
    // Cancel comes first and must cost nothing, so the tool count stays 2 with no interaction.
    // Confirm then leaves 1 and reports one.
    for (auto [answer, used] : {std::pair{"Cancel", 0}, {"Confirm", 1}}) {
        bubble->OnBigSortClicked();
        // Gives the confirmation time to appear before its button is looked for.
        Game.Wait(0.6f);
        Player.Tap(Player.Find(answer));
        Game.Wait(2);
        EXPECT_EQ(Get<IWallet>().GetCurrencyAmount("BigSortTool"), 2 - used);
        EXPECT_EQ(Interactions, used);
    }
}

TEST_F(PopupStatesTest, AnEntityWithoutItsTemplateIsLabelled) {
    Put("faceless");
    Game.Frames(2);
    EXPECT_TRUE(Player.Reads("ID: faceless"));
    // The missing template is intended here, so the errors gathered on the way are dropped.
    Game.Errors.clear();
}

}  // namespace popup_states_test
