/*
 * Checks the popups that open over the entities and locked areas of the map: what opens and closes
 * them, where they stand on the screen and how large they are. Most tests put an entity on the
 * fixture's board, open it and compare the names that ShownOver gives before and after a change.
 * The layout tests move the entity or the sign by world position and then measure screen
 * rectangles, after some game time has passed. Values written straight into a component need a
 * refresh before the popup can be compared.
 */
#include "bubbles_fixture.h"
#include "controllers/i_area_click_limiter.h"
#include "engine/graphics/camera.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/button.h"
#include "map/areas/area.h"
#include "map/camera/camera_movement_processor.h"
#include "map/camera/camera_root.h"
#include "map/i_map.h"
#include "map/view/areas/level_area_view.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/game_state.h"
#include "simulation/workers/worker_group.h"
#include "ui/entity/areas/level_area_resources_bubble_unlock_on_tap_view_model.h"
#include "ui/entity/i_purchase_windows.h"
#include "ui/entity/popups/entity_popup_ui.h"
#include "ui/entity/widgets/panel_fitter.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"

using namespace engine;
using namespace game;

namespace {

// LockedArea is the view of area 1, which has to be present with a view, as both pointers are
// dereferenced unchecked. UnlockPanels searches below it on each call, so its count is that of the
// moment and pointers from an earlier call are not reused.
class PopupsTest : public BubblesTest {
protected:
    using UnlockPanel = LevelAreaResourcesBubbleUnlockOnTapViewModel;

    LevelAreaView& LockedArea() { return *Get<GameState>().Areas.at(1)->AreaView; }
    std::vector<UnlockPanel*> UnlockPanels() { return LockedArea().Owner().AllBelow<UnlockPanel>(); }
};

TEST_F(PopupsTest, AChangeOfStateClosesThePanel) {
    EntityPtr bush = Put("bush_berry_1_1");
    Open(bush);
    EXPECT_EQ(ShownOver(bush), "StartPanel");
    // The flag is written past the simulation, so UpdateUI is called by hand to make the view look
    // at it.
    bush->Get<IUpdatableEntity>().IsActive = true;
    ViewUIOf(bush).UpdateUI();
    EXPECT_EQ(ShownOver(bush), "Timer");
}

// For example, a worker comes back or an item takes a cell. Only the player closes the panel.
TEST_F(PopupsTest, APanelStaysWhileOnlyTheBoardAroundItChanges) {
    WorkerGroup& workers = *Get<GameState>().WorkerGroup;
    for (const char* id : {"bush_berry_1_1", "well_wish_1", "heap_clay_1_2", "house_bakery_3"}) {
        // The worker is taken before the panel opens and released while it is open, so the number
        // of free workers changes under the panel. The bush at {8, 8} only gives that worker a
        // job.
        const std::shared_ptr<Worker> busy = workers.GetFreeWorker();
        workers.AssignWorker(busy, Put("bush_berry_1_1", {8, 8}));
        EntityPtr entity = Put(id);
        Open(entity);
        const std::string panel = ShownOver(entity);
        // Without this check the comparison below would also hold for two empty strings, that is,
        // with no panel at all.
        EXPECT_NE(panel.find("Panel"), std::string::npos) << id << ": " << panel;
        Put("berry_1", {9, 9});
        workers.ReleaseWorker(busy);
        EXPECT_EQ(ShownOver(entity), panel) << id;
        ClearBoard(Game);
    }
}

TEST_F(PopupsTest, WhatIsInactiveOrLockedOpensNothingButClosesTheOther) {
    EntityPtr bush = Put("bush_berry_1_1"), coin = Put("Soft_1", {8, 8});
    Open(bush);
    ViewUIOf(coin).SetInteractable(false);
    Open(coin);
    // The tap on the coin opened nothing, yet it took away the bush's StartPanel, which leaves the
    // bush with its idle bubble.
    EXPECT_EQ(ShownOver(bush), "SourceIdle");
    EXPECT_EQ(ShownOver(coin), "");

    // Interaction is switched on again so that only the inactive state can keep the coin's popup
    // away in the second half.
    ViewUIOf(coin).SetInteractable(true);
    ViewUIOf(coin).SetActive(false);
    Open(coin);
    EXPECT_EQ(ShownOver(coin), "");
}

TEST_F(PopupsTest, OnlyAPieceWithAPopupTellsWhatItIsFor) {
    EntityPtr piece = Put("HardPiece");
    // Opens the piece, then looks for the toast among the manager's children. The name alone is
    // not enough, since a toast may be there without being active.
    auto explains = [&] {
        Open(piece);
        auto isShown = [](const Object* toast) {
            return toast->IsActive() && toast->Name == "toast__currencyPieceBubble";
        };
        return std::ranges::any_of(Get<GameUIViewModel>().InfoBubblesManager().Owner().Children(), isShown);
    };
    // The case without a toast goes first, because a toast left active by the other case would
    // make it fail.
    piece->Type = EntityType::StaticObject;
    EXPECT_FALSE(explains());
    piece->Type = EntityType::Stub;
    EXPECT_TRUE(explains());
}

TEST_F(PopupsTest, APanelGoesWithItsEntity) {
    Open(Put("bush_berry_1_1"));
    // The place of the button is noted while the panel is still open, because the tap comes after
    // its entity was removed.
    const Vector2 use = Player.Find("StartPanel/Tip/Spring/Body/Use");
    RemoveEntity(Game, {6, 6});
    Player.Tap(use);  // while its picture still goes
    Game.Wait(1);
    // The energy changes once the entity is gone, so whatever still reacts to it would have to
    // cope with the missing entity. The last call asks to hide a popup that is no longer seen and
    // must simply return.
    SetCurrency(Game, "MainEnergy", 1);
    EXPECT_FALSE(Player.Sees("StartPanel"));
    Popups().HideEntityPopup();
}

TEST_F(PopupsTest, ALateEndHidesOnlyThePopupOfItsOwnEntityAndAFailureNone) {
    struct WaitingPopup : EntityPopupUI {
        using EntityPopupUI::IsShown;
        std::vector<TaskSource<>> Waits;
        void OnShow(const EntityPtr&) override {
            // Every show adds one source, so Waits[i] ends the wait of the i-th show: 0 for the
            // first berry, 1 and 2 for the two shows over the second.
            HideAfter([this] { return Waits.emplace_back().Task(); });
        }
    } popup;
    popup.Init(Get<EntityUIServices>(), Get<IPurchaseWindows>());
    EntityPtr first = Put("berry_1"), second = Put("berry_1", {8, 8});
    for (const EntityPtr& entity : {first, second, second}) popup.Show(*entity->View);

    // By now the popup stands over the second berry, so the end of the first wait must not hide
    // it. A cancelled wait hides nothing either, and only the completed wait of the latest show
    // does.
    popup.Waits[0].TrySet();
    EXPECT_TRUE(popup.IsShown());
    popup.Waits[1].TryCancel();
    EXPECT_TRUE(popup.IsShown());
    popup.Waits[2].TrySet();
    EXPECT_FALSE(popup.IsShown());
}

TEST_F(PopupsTest, TheLimiterKeepsOneUnlockPanelUntilItsButtonIsPressed) {
    SetCurrency(Game, "Wands", 3);
    // With this empty list set, HideEntityPopup leaves the unlock panel open, and showing it again
    // adds no second one.
    Get<IAreaClickLimiter>().SetAllowedAreas({});
    Popups().ShowLevelAreaUnlockPopup(LockedArea());
    Popups().HideEntityPopup();
    EXPECT_EQ(UnlockPanels().size(), 1u);
    Popups().ShowLevelAreaUnlockPopup(LockedArea());
    // This has to be an ASSERT, since the next step indexes the first panel.
    ASSERT_EQ(UnlockPanels().size(), 1u);

    UnlockPanels()[0]->UnlockButtonClick();
    EXPECT_TRUE(UnlockPanels().empty());
    Game.Wait(1);
    EXPECT_TRUE(LockedArea().Area().IsUnlocked());
}

TEST_F(PopupsTest, APanelStaysInSightAndKeepsItsSizeWhereverItsEntityIsAndAtEveryZoom) {
    // A screen pixel counts as two reference units, so a right edge at pixel 540 gives 1080. The
    // top limit is 1920 - 250 = 1670 units, or pixel 835, counted from the bottom of the screen.
    constexpr float kToReference = 2, kHudBottom = 1920 - 250;
    EntityPtr well = Put("well_wish_1");
    CameraRoot& rig = Get<CameraRoot>();
    for (float zoom : {9.f, 16.f, 22.5f}) {
        for (Vector2 corner : {Vector2{0.02f, 0.02f}, {0.98f, 0.5f}, {0.5f, 0.8f}, {0.02f, 0.97f}}) {
            SCOPED_TRACE(testing::Message() << zoom << " at " << corner.X << ", " << corner.Y);
            rig.MovementProcessor->SetZoom(zoom);
            // The entity is moved there instead of the camera, whose range is limited.
            well->View->Owner().SetPosition(rig.Camera->ViewportToWorld(corner));
            Open(well);
            Game.Wait(0.3f);

            Object& panel = Over<PanelFitter>(well)->Owner();
            Rect body = Frame::Of(*panel.FindBelow("Body")).ScreenRect();
            EXPECT_GE(body.Left(), 0);
            EXPECT_GE(body.Bottom(), 0);
            EXPECT_LE(body.Right() * kToReference, 1080);
            EXPECT_LE(body.Top() * kToReference, kHudBottom + 1);
            // Pushing the panel back into the screen must not make it cover the point its entity
            // stands on.
            EXPECT_FALSE(body.Contains(rig.Camera->WorldToScreen(well->View->Owner().Position())));
            // 124 units are 62 pixels at each of the three zooms, so the button does not shrink
            // with the map.
            EXPECT_NEAR(Frame::Of(panel.GetBelow<Button>()->Owner()).ScreenRect().Height * kToReference, 124, 1);
        }
    }
}

TEST_F(PopupsTest, APanelLeavesTheScreenTogetherWithItsEntity) {
    EntityPtr well = Put("well_wish_1");
    const Camera& camera = *Get<CameraRoot>().Camera;
    for (Vector2 beyond : {Vector2{-0.1f, 0.5f}, {1.1f, 0.5f}, {0.5f, -0.15f}, {0.5f, 1.1f}}) {
        // Each round starts from the middle, so the panel is first seen on the screen and then has
        // to leave it. The body is held by reference and its rectangle is read anew after the
        // move. A viewport x of -0.1 lies 54 pixels left of a 540 pixel screen.
        well->View->Owner().SetPosition(camera.ViewportToWorld({0.5f, 0.5f}));
        Open(well);
        Game.Wait(0.3f);
        Frame& body = Frame::Of(*Over<PanelFitter>(well)->Owner().FindBelow("Body"));
        const Rect screen{0, 0, 540, 960};
        EXPECT_TRUE(screen.Overlaps(body.ScreenRect()));
        well->View->Owner().SetPosition(camera.ViewportToWorld(beyond));
        Game.Wait(0.1f);
        EXPECT_FALSE(screen.Overlaps(body.ScreenRect())) << beyond.X << ", " << beyond.Y;
    }
}

TEST(PanelSize, IsThatOfTheHudOnNarrowAndWideScreens) {
    for (Vector2Int screen : {Vector2Int{405, 900}, {720, 960}, {960, 540}}) {
        TemporaryFolder data;
        // The screen size is fixed when a game is made, so each size gets a game and a data folder
        // of its own instead of the fixture's.
        GameRun game({.DataFolder = data.Path(), .ScreenSize = screen});
        game.Load();
        ClearBoard(game);
        EntityPtr bush = PutEntity(game, {6, 6}, "bush_berry_1_1");
        game.Frames(2);
        auto& popups = game.Get<EntitiesPopupsManager>();
        popups.ShowEntityPopup(*bush->View);
        game.Wait(0.5f);
        auto heightOf = [](Object& object) { return Frame::Of(object).ScreenRect().Height; };
        // The HUD's scale is measured instead of computed. If Energy is 48 pixels high, the scale
        // is 48 / 96 = 0.5 and the panel's button must be about 62 pixels high; the tolerance of
        // 0.01 allows 1.24 pixels.
        float hudScale = heightOf(*popups.Owner().FindBelow("Energy")) / 96;
        EXPECT_NEAR(heightOf(bush->View->Owner().GetBelow<Button>()->Owner()) / 124, hudScale, 0.01f) << screen.X;
    }
}

TEST_F(PopupsTest, ASignSlidesOutFromUnderTheHudOrFades) {
    Get<CameraRoot>().MovementProcessor->SetZoom(22.5f);
    Object& sign = *LockedArea().CurrentBubble();
    Frame& body = Frame::Of(*sign.FindBelow("Body"));
    Rect hud = Frame::Of(*Popups().Owner().FindBelow("Counters")).ScreenRect();
    const CameraRoot& rig = Get<CameraRoot>();
    auto put = [&](Vector2 pixels) {
        sign.SetPosition(rig.Camera->ScreenToWorld(pixels));
        Game.Wait(0.5f);
    };
    // Counted up from the sign's position, the body's height ends 5 pixels above the lower edge of
    // the counters. Such a small overlap is solved by sliding, with the sign still opaque. At 5
    // pixels below their upper edge, the second position, it fades out instead.
    put({hud.Center().X, hud.Bottom() - body.ScreenRect().Height + 5});
    EXPECT_FALSE(body.ScreenRect().Overlaps(hud));
    EXPECT_EQ(sign.Get<CanvasGroup>()->Alpha, 1);
    put({hud.Center().X, hud.Top() - 5});
    EXPECT_EQ(sign.Get<CanvasGroup>()->Alpha, 0);
}

TEST_F(PopupsTest, ATimersBubbleTakesAWholeFingerAtTheFarthestZoom) {
    Get<CameraRoot>().MovementProcessor->SetZoom(22.5f);
    EntityPtr bush = Put("bush_berry_1_1");
    SetTimer(bush, true, false, 4);
    Game.Wait(0.4f);
    Button& button = *Over<Button>(bush);
    Frame& frame = Frame::Of(button.Owner());
    // TouchArea is in the frame's own units. Screen width over local width turns them into pixels,
    // and the 2 into reference units: a frame 100 wide drawn 50 pixels wide has the factor 1, so
    // its touch area needs 88 local units on the shorter side.
    Vector2 size = button.TouchArea(frame.Area()).Size() * (frame.ScreenRect().Width / frame.Area().Width * 2);
    EXPECT_GE(std::min(size.X, size.Y), 88);
}

// The bubble may be small, since a tap on its own item does the same.
TEST_F(PopupsTest, ABubbleLeavesTheItemsAroundItsOwnToTheFinger) {
    constexpr Vector2 kFootToMiddle{0, 0.7f};
    EntityPtr bush = Put("bush_berry_1_1");
    SetTimer(bush, false, true, 0);
    Game.Wait(0.4f);
    Frame& bubble = Frame::Of(Over<Button>(bush)->Owner());
    // These are the eight cells around the bush. Its own cell is left out, as the bubble may cover
    // that one. All eight must lie on the map, since the position is dereferenced unchecked.
    for (Vector2Int step : {Vector2Int{1, 0}, {-1, 0}, {0, 1}, {0, -1}, {1, 1}, {1, -1}, {-1, 1}, {-1, -1}}) {
        Vector3 foot = *Get<IMap>().GetWorldPositionByCellIndex(bush->Position() + step);
        Vector2 middle = Get<CameraRoot>().Camera->WorldToScreen(foot + Vector3{kFootToMiddle.X, kFootToMiddle.Y, 0});
        EXPECT_FALSE(bubble.ContainsScreenPoint(middle)) << step.X << ", " << step.Y;
    }
}

}  // namespace
