/*
 * Checks the bubbles an entity shows over itself in each state of its timer, rewards and energy,
 * and how they react when the board fills up or the view is switched off. Tests write the state
 * into the components, refresh the view with SetTimer, UpdateUI or a frame, and then read the
 * names shown or the fields of a bubble. Several keep a reference to one bubble or mark through
 * the changes, so it has to be updated in place. The last two build a view of their own from a
 * small template.
 */
#include <array>

#include "bubbles_fixture.h"
#include "economy/energy/i_energy_service.h"
#include "engine/graphics/graphics.h"
#include "engine/render/bitmap.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/widgets/image.h"
#include "features/production/views/resource_source_view_visual.h"
#include "map/i_map.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "simulation/components/producer_components.h"
#include "simulation/components/timer_components.h"
#include "simulation/game_state.h"
#include "ui/entity/bubbles/lifetime_bubble_view_model.h"
#include "ui/entity/bubbles/resource_source_bubble_idle_view_model.h"
#include "ui/entity/bubbles/resource_source_bubble_in_progress_view_model.h"
#include "ui/entity/bubbles/resource_source_bubble_ready_view_model.h"
#include "ui/entity/bubbles/source_generator_bubble_idle_view_model.h"
#include "ui/entity/bubbles/start_mark.h"
#include "ui/entity/kinds/collection_source_view_ui.h"

using namespace engine;
using namespace game;

namespace {

class ViewUITest : public BubblesTest {
protected:
    // A tap collects it at once.
    std::string LastFlower() {
        // Follows the merge chain from flower_1 to the entry that merges into nothing. Each
        // MergedID must have a config, and the chain must not lead back to itself, or the loop
        // would not end.
        const auto* flower = Get<IConfigManager>().Get<GameEntityConfig>("flower_1");
        while (!flower->MergedID.empty()) flower = Get<IConfigManager>().Get<GameEntityConfig>(flower->MergedID);
        return flower->Id;
    }
    void FillBoard() {
        const std::string flower = LastFlower();
        for (int x = 4; x <= 9; ++x) {
            for (int y = 4; y <= 9; ++y) {
                // Cells that are already taken keep their entity, so a test can put its own items
                // first and fill the rest.
                if (EntityIdAt(Game, {x, y}) == "none") PutEntity(Game, {x, y}, flower);
            }
        }
        // In a helper an ASSERT leaves only the helper: the failure is recorded, but the calling
        // test goes on.
        ASSERT_EQ(Get<IMap>().GetEmptyCellCount(), 0);
    }
};

TEST_F(ViewUITest, EachStateShowsItsBubblesAndTakesThemAwayWhileInactive) {
    struct Case {
        const char* Id;
        bool IsResting, IsActive, IsFinished;
        float Left;
        const char* Shown;
    };
    // The two timer rows for the bush mark a limit: with 3 seconds left the bubble is shown, with
    // 2.9 it is not. A resting well shows nothing when idle, but has its timer while a worker is
    // on it.
    for (const Case& c : std::initializer_list<Case>{
             {"bush_berry_1_1", false, false, false, 60, "SourceIdle"},
             {"bush_berry_1_1", false, true, false, 3, "Timer"},
             {"bush_berry_1_1", false, true, false, 2.9f, ""},
             {"bush_berry_1_1", false, false, true, 0, "Ready"},
             {"well_wish_1", false, true, false, 4, "Timer"},
             {"well_wish_1", false, false, true, 0, "Ready Stars"},
             {"well_wish_1", true, false, false, 60, ""},
             {"well_wish_1", true, true, false, 60, "Timer"},
         }) {
        SCOPED_TRACE(std::string(c.Id) + ": " + c.Shown);
        EntityPtr entity = Put(c.Id);
        auto* generator = entity->Find<SourceGeneratorComponent>();
        // The flag is set before SetTimer, because no other refresh comes before the bubbles are
        // compared.
        if (generator) generator->IsOnTimeout = c.IsResting;
        SetTimer(entity, c.IsActive, c.IsFinished, c.Left);
        EXPECT_EQ(ShownOver(entity), c.Shown);

        ViewUIOf(entity).SetActive(false);
        ViewUIOf(entity).UpdateUI();
        // Inactivity hides the bubbles of the bush and of a resting well. A well that is not
        // resting keeps what it shows, even after an update.
        EXPECT_EQ(ShownOver(entity), generator && !c.IsResting ? c.Shown : "");
        ViewUIOf(entity).SetActive(true);
        EXPECT_EQ(ShownOver(entity), c.Shown);
    }
}

TEST_F(ViewUITest, ASourceAsksForEnergyOnlyWhileATapWouldTurnItIntoThings) {
    EntityPtr bush = Put("bush_berry_1_1");
    auto& bolt = *bush->View->Owner().GetBelow<StartMark>();
    EXPECT_TRUE(bolt.CanStart);
    // Neither a running nor a finished source can be started by a tap, so the mark goes out in
    // both states and comes back when the source is idle again.
    SetTimer(bush, true, false, 10);
    EXPECT_FALSE(bolt.CanStart);
    SetTimer(bush, false, true, 0);
    EXPECT_FALSE(bolt.CanStart);
    SetTimer(bush, false, false, 60);
    EXPECT_TRUE(bolt.CanStart);

    // One unit is too little for a start and two are enough, as the last step shows. In between,
    // free energy makes up for the shortage until it has run out after the wait.
    Get<IWallet>().SetCurrency("MainEnergy", 1);
    EXPECT_FALSE(bolt.CanStart);
    Get<IEnergyService>().AddFreeEnergy(std::array{MapLevelType::Main}, 2);
    EXPECT_TRUE(bolt.CanStart);
    Game.Wait(3);
    EXPECT_FALSE(bolt.CanStart);
    Get<IWallet>().SetCurrency("MainEnergy", 2);
    EXPECT_TRUE(bolt.CanStart);
}

TEST_F(ViewUITest, ARestingGeneratorAsksForAWorkerAndNoEnergy) {
    EntityPtr well = Put("well_wish_1");
    const Object& bolt = *well->View->Owner().FindBelow("Bolt");
    EXPECT_TRUE(bolt.IsActive());
    // The well is idle before and after this, so it is the rest alone that takes the bolt away.
    // SetTimer then refreshes the view with the flag already set.
    well->Get<SourceGeneratorComponent>().IsOnTimeout = true;
    SetTimer(well, false, false, 60);
    EXPECT_FALSE(bolt.IsActive());
}

TEST(ViewUIPicture, WhatStandsInFrontLeavesTheToolsOfABarrierReadable) {
    TemporaryFolder data;
    // This test compares real pixels, so it makes a game with a hidden display instead of using
    // the fixture's.
    GameRun game{{.DataFolder = data.Path(), .Output = Display::Hidden}};
    game.Load();
    ClearBoard(game);
    PutEntity(game, {7, 7}, "boulder_big_1");
    game.Wait(1);
    // The place of the icon is measured once, before the well is there, so both pictures are read
    // at the same point.
    const Rect icon = ScriptedPlayer(game).FindArea("SourceIdle/Body/Tools/Icon");
    auto middleOfIcon = [&icon] {
        const Bitmap picture = Graphics::Current().Capture();
        const Vector2 middle = icon.Center();
        // Screen positions count from the bottom and picture rows from the top, hence the flip: in
        // a picture 960 high, y = 200 is row 759. The three colour bytes are copied because the
        // pointer leads into the local picture.
        const uint8_t* pixel = picture.At(static_cast<int>(middle.X), picture.Height - 1 - static_cast<int>(middle.Y));
        return std::vector<int>(pixel, pixel + 3);
    };
    const std::vector<int> alone = middleOfIcon();
    PutEntity(game, {6, 9}, "well_wish_1");
    game.Wait(1);
    EXPECT_EQ(middleOfIcon(), alone);
}

TEST_F(ViewUITest, TheCompleteButtonComesWithTheFreeSeconds) {
    EntityPtr bush = Put("bush_berry_1_1");
    // Just above the limit there is no button yet; at exactly 5 seconds there is one, so the limit
    // itself belongs to the free time.
    SetTimer(bush, true, false, 5.01f);
    auto& timer = *Over<ResourceSourceBubbleInProgressViewModel>(bush);
    EXPECT_FALSE(timer.IsWithCompleteButton);
    // No UpdateUI here: the running bubble has to notice the new time by itself in the next frame.
    bush->Get<IUpdatableEntity>().TimeLeft = 5;
    Game.Frames(1);
    EXPECT_TRUE(timer.IsWithCompleteButton);
    EXPECT_EQ(timer.Time->TimeLeft, TimeSpan::FromSeconds(5));

    // Completing in the free seconds ends the timer at once, and the bubble is gone before another
    // frame runs.
    timer.CompleteButtonClick();
    EXPECT_EQ(ShownOver(bush), "");
    EXPECT_EQ(bush->Get<IUpdatableEntity>().TimeLeft, 0);
}

TEST_F(ViewUITest, AFullBoardPalesTheReadyBubbleAndShowsThatOfAChest) {
    EntityPtr bush = Put("bush_berry_1_1"), chest = Put("chest_1", {7, 7});
    SetTimer(bush, false, true, 0);
    chest->Get<IHasRewards>().Rewards = {{"flower_1", 1}};
    // The rewards were written directly, so the chest's view is refreshed by hand. With room on
    // the board it still shows nothing.
    ViewUIOf(chest).UpdateUI();
    auto& ready = *Over<ResourceSourceBubbleReadyViewModel>(bush);
    Image& paper = *ready.Owner().FindBelow("Body")->Get<Image>();
    EXPECT_EQ(*ready.ResourceIcon, "items/berry_1");
    EXPECT_EQ(ShownOver(chest), "");

    // Filling the last cell has to reach both views by itself, as neither is refreshed here. The
    // bush keeps its bubble with another material, while the chest gets one it did not have.
    FillBoard();
    EXPECT_EQ(paper.Material.Name(), "NoRoom");
    EXPECT_EQ(ShownOver(chest), "Ready");

    // This cell holds a flower, since the bush and the chest stand elsewhere. The tap collects it,
    // and one free cell is enough to undo both changes.
    Player.TapCell({4, 9});
    Game.Frames(2);
    EXPECT_FALSE(paper.Material);
    EXPECT_EQ(ShownOver(chest), "");
}

TEST_F(ViewUITest, NothingToDropGetsNoReadyBubble) {
    EntityPtr bush = Put("bush_berry_1_1");
    bush->Get<IUpdatableEntity>().IsFinished = true;
    // The list is not empty, but its only reward has the amount 0, which counts as nothing to drop
    // even though the source is finished.
    bush->Get<IHasRewards>().Rewards = {{"berry_1", 0}};
    ViewUIOf(bush).UpdateUI();
    EXPECT_EQ(ShownOver(bush), "");
}

TEST_F(ViewUITest, ABarrageKeepsItsOneIdleBubbleUnderThePopup) {
    EntityPtr rock = Put("rock_shore_1");
    rock->View->Visual->Owner().Get<ResourceSourceViewVisual>()->IsBarrage = true;
    Open(rock);
    // An ordinary bush shows only StartPanel once opened. With IsBarrage set the idle bubble stays
    // beside the panel, and there is still just one after the popup is hidden.
    EXPECT_EQ(ShownOver(rock), "SourceIdle StartPanel");
    Popups().HideEntityPopup();
    EXPECT_EQ(ShownOver(rock), "SourceIdle");
}

TEST_F(ViewUITest, StarsShowTheRankAndTheWayToTheNext) {
    struct Case {
        int Rank, Progress;
        std::vector<float> Fills;
    };
    // Rank 0 already fills one star, so rank r fills r + 1. Progress fills a part of the next
    // star: one step at rank 0 gives 0.5, which floats hold exactly, so the vectors can be
    // compared with ==.
    for (const Case& c :
         {Case{0, 0, {1, 0, 0}}, Case{0, 1, {1, 0.5f, 0}}, Case{1, 0, {1, 1, 0}}, Case{2, 0, {1, 1, 1}}}) {
        EntityPtr well = Put("well_wish_1");
        well->Get<SourceGeneratorComponent>().Rank = c.Rank;
        well->Get<SourceGeneratorComponent>().RankProgress = c.Progress;
        SetTimer(well, false, true, 0);
        std::vector<float> fills;
        for (const auto& star : Over<SourceGeneratorBubbleIdleViewModel>(well)->Ranks) fills.push_back(star->Fill);
        EXPECT_EQ(fills, c.Fills);
    }
}

TEST_F(ViewUITest, ACollectionSourceShowsItsUsesBesideATimerWithoutButton) {
    EntityPtr entity = Put("bush_berry_1_1");
    // The entity's own view lets go of it first, because a second view is initialised with the
    // same entity below.
    ViewUIOf(entity).Cleanup();
    auto& source = entity->Get<IProducingComponent>();
    source.State = ProducingState::InProgress;
    source.CurrentLevel = 1;
    source.MaxLevel = 4;
    Content.Write("templates/stall.xml", "<Object><CollectionSourceViewUI/></Object>");
    auto& viewUI = Make<CollectionSourceViewUI>("stall");
    viewUI.Init(entity);
    viewUI.UpdateUI();

    auto& usage = *viewUI.Owner().GetBelow<ResourceSourceBubbleIdleViewModel>();
    // With level 1 of 4 in use, (4 - 1) / 4 = 0.75 is left now and (4 - 2) / 4 = 0.5 after the
    // next use.
    EXPECT_EQ(*usage.UsageProgressCurrent, 0.75f);
    EXPECT_EQ(*usage.UsageProgressNext, 0.5f);
    EXPECT_FALSE(viewUI.Owner().GetBelow<ResourceSourceBubbleInProgressViewModel>()->IsWithCompleteButton);
}

TEST_F(ViewUITest, ALifetimeCountsDownFromInitToCleanup) {
    Content.Write("templates/tent.xml", R"(<Object><EntityViewUI _uiParent="."/></Object>)");
    EntityPtr entity = Put("berry_1");
    // The component is added before Init, since the lifetime bubble is looked up right after Init,
    // with no frame in between.
    auto& life = entity->Components.Add<TemporaryEntityComponent>();
    life.TotalTime = TimeSpan::FromSeconds(100);
    life.TimeLeft = TimeSpan::FromSeconds(50);
    auto& viewUI = Make<EntityViewUI>("tent");
    // Both switches are thrown before Init to show that they differ: Init makes the view active
    // again but keeps it closed to input.
    viewUI.SetInteractable(false);
    viewUI.SetActive(false);

    viewUI.Init(entity);
    EXPECT_TRUE(viewUI.IsActive());
    EXPECT_FALSE(viewUI.Owner().Get<CanvasGroup>()->Interactable);
    auto& bubble = *viewUI.Owner().GetBelow<LifetimeBubbleViewModel>();
    EXPECT_EQ(*bubble.TimeLeftNormalized, 0.5f);
    life.TimeLeft = TimeSpan::FromSeconds(25);
    Game.Frames(1);
    // 25 of 100 seconds give 0.25. The frame itself may use up some of the time, and the tolerance
    // of 0.02 stands for two seconds.
    EXPECT_NEAR(bubble.TimeLeftNormalized, 0.25f, 0.02f);

    viewUI.Cleanup();
    // A repeated Cleanup must do no harm, and the first one has to take the bubble off the object.
    viewUI.Cleanup();
    EXPECT_TRUE(viewUI.Owner().Children().empty());
}

}  // namespace
