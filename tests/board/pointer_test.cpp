/*
 * Checks how raw pointer events become taps and drags, and which taps on items count as clicks.
 * The first fixture feeds the handler by hand, with OnLateUpdate closing each frame; the second
 * acts through the simulated player and counts the clicks that arrive. Both change the settings,
 * limits and overrides of the running game's own services, so the order of steps within a test
 * matters.
 */
#include "board/board_fixture.h"
#include "board/clicks/click_system.h"
#include "board/clicks/merge_chain_settings.h"
#include "board/input/event_handler.h"
#include "engine/graphics/graphics.h"

namespace game {
namespace {

using namespace engine;

class PointerTest : public BoardTest {
protected:
    static PointerEvent Finger(int id, float x) { return {.PointerId = id, .Position = {x, 400}}; }
};

TEST_F(PointerTest, ADragBeginsBeyondTheThresholdAndItsFlagsLastOneFrame) {
    auto& input = Get<EventHandler>();
    const IPointerHandler& main = input.MainPointer();
    input.OnPointerDown(Finger(0, 100));
    // A way of 12 is still a tap, and the 13 further down is a drag. DragFinished is raised for
    // both, so IsClick is what tells them apart.
    input.OnPointerMove(Finger(0, 112));
    input.OnPointerUp(Finger(0, 112));
    EXPECT_TRUE(main.IsClick() && main.DragFinished() && !main.DragStarted());
    input.OnLateUpdate();

    input.OnPointerDown(Finger(0, 100));
    input.OnPointerMove(Finger(0, 113));
    EXPECT_TRUE(main.DragStarted() && main.DragInProcess());
    input.OnLateUpdate();
    EXPECT_TRUE(main.DragActive() && !main.DragStarted() && !main.DragInProcess());
    // Coming back to within 1 of the start does not turn a begun drag into a tap again.
    input.OnPointerMove(Finger(0, 101));
    input.OnPointerUp(Finger(0, 101));
    EXPECT_TRUE(main.DragFinished() && !main.IsClick());
    EXPECT_EQ(main.RawPosition().X, 101);
}

TEST_F(PointerTest, OnALargeScreenAFingerMaySlideFartherInATapButNoMouse) {
    auto& input = Get<EventHandler>();
    auto isTap = [&](int id, float way) {
        input.OnPointerDown(Finger(id, 100));
        input.OnPointerMove(Finger(id, 100 + way));
        input.OnPointerUp(Finger(id, 100 + way));
        // Read before OnLateUpdate, because that call closes the frame the answer belongs to.
        const bool isClick = input.MainPointer().IsClick();
        input.OnLateUpdate();
        return isClick;
    };
    struct Case {
        Vector2Int Screen;
        float Farthest;
    };
    // The finger limits fit 24 times the smaller of width / 1080 and height / 1920, but no less
    // than 12: {1440, 3120} gives 24 * 1.333 = 32, {1920, 1080} gives 24 * 0.5625 = 13.5, and
    // {360, 780} would give 8, so 12 holds.
    for (const Case& each : {Case{{360, 780}, 12}, {{1080, 2340}, 24}, {{1440, 3120}, 32}, {{1920, 1080}, 13.5f}}) {
        Graphics::Current().SetScreenSize(each.Screen);
        EXPECT_TRUE(isTap(0, each.Farthest - 0.1f)) << each.Screen.X;
        EXPECT_FALSE(isTap(0, each.Farthest + 0.1f)) << each.Screen.X;
        EXPECT_TRUE(isTap(kMousePointerId, 12)) << each.Screen.X;
        EXPECT_FALSE(isTap(kMousePointerId, 13)) << each.Screen.X;
    }
}

TEST_F(PointerTest, FingersKeepTheirRolesAndAThirdHasNone) {
    auto& input = Get<EventHandler>();
    for (int finger : {0, 1, 2}) input.OnPointerDown(Finger(finger, 100));
    input.OnPointerMove(Finger(2, 300));
    EXPECT_FALSE(input.MainPointer().DragStarted() || input.SecondaryPointer().DragStarted());
    EXPECT_EQ(input.ActivePointers().size(), 3u);

    // Finger 1 stays the secondary pointer when the main one lifts; it is not promoted.
    input.OnPointerUp(Finger(0, 100));
    input.OnPointerMove(Finger(1, 300));
    EXPECT_TRUE(input.SecondaryPointer().DragStarted() && !input.MainPointer().DragActive());
}

class TapTest : public BoardTest {
protected:
    void SetUp() override {
        BoardTest::SetUp();
        // Counts the clicks that get through. A press that is too long, limited or overridden
        // leaves the number as it was.
        Get<ClickSystem>().EntityClicked.Add([this](GameEntityView&) { ++Popups; });
    }
    void Press(Cell cell, float seconds) {
        Player.Down(Player.Reach(cell));
        Game.Wait(seconds);
        Player.Up();
    }

    int Popups = 0;
};

TEST_F(TapTest, ALongPressIsNoTapUnlessChainHintsAreOff) {
    PutAll("berry_1", {{5, 5}, {8, 8}});
    auto& settings = Get<MergeChainSettings>();
    Press({5, 5}, settings.maxTimeForClick + 0.1f);
    EXPECT_EQ(Popups, 0);
    Press({5, 5}, settings.maxTimeForClick - 0.1f);
    EXPECT_EQ(Popups, 1);
    settings.isEnabled = false;
    Press({8, 8}, 2);
    EXPECT_EQ(Popups, 2);
}

TEST_F(TapTest, TheChainOfAHeldItemIsCoveredByNoPanel) {
    PutAll("berry_1", {{5, 5}, {8, 8}});
    Player.TapCell({5, 5});
    ASSERT_TRUE(Player.Reads("Collect"));
    Press({8, 8}, 1);
    EXPECT_FALSE(Player.Reads("Collect"));
}

TEST_F(TapTest, LockedAndForbiddenItemsOpenNothing) {
    PutAll("berry_1", {{5, 5}, {8, 8}});
    Cell allowed[] = {{8, 8}};
    Get<IClickLimiter>().SetAllowedPositions(allowed);
    Player.TapCell({5, 5});
    EXPECT_EQ(Popups, 0);
    // Drops the list first, so that the tap on {6, 1} cannot fail merely for missing from it.
    Get<IClickLimiter>().SetAllowedPositions({});
    Player.TapCell({6, 1});
    EXPECT_EQ(Popups, 0);
}

TEST_F(TapTest, TheOldestOverrideThatFitsTakesThePopupsPlace) {
    Entities berries = PutAll("berry_1", {{5, 5}, {8, 8}});
    std::string calls;
    auto noting = [&calls](char letter) {
        return std::make_shared<ClickOverride::element_type>([&calls, letter](GameEntityView&) { calls += letter; });
    };
    auto& overrider = Get<IClickOverrider>();
    ClickOverride forAny = noting('b');
    // Both overrides fit the berry at {5, 5}, and the older 'a' takes it. At {8, 8} only 'b' fits,
    // so the taps below note "ba".
    overrider.AddClickOverride(noting('a'), berries[0]->View.Get());
    overrider.AddClickOverride(forAny);
    Player.Tap(Player.Reach(Cell{8, 8}));
    Player.Tap(Player.Reach(Cell{5, 5}));
    EXPECT_EQ(Popups, 0);

    // Removal goes by the shared pointer that was added, which is why this one was kept in a
    // variable. With it gone nothing fits {8, 8}, and the click arrives again.
    overrider.RemoveClickOverride(forAny);
    Player.TapCell({8, 8});
    EXPECT_EQ(calls, "ba");
    EXPECT_EQ(Popups, 1);
}

}  // namespace
}  // namespace game
