/*
 * Builds small trees of objects in a test scene and checks when components are called, what
 * look-ups find and what is left after destroying or unloading. A Recorder adds its own letter and
 * one for the callback to the shared text calls, so a whole sequence is compared at once: pu is
 * the update of p, and ql the late update of q. The text outlives a single test, so the fixture
 * empties it, and tests clear it again before the part that matters to them.
 */
#include "engine/scene/object.h"

#include "engine/log/log.h"
#include "support/scene_fixture.h"

namespace {

using namespace engine;

std::string calls;

struct Recorder : Component, IUpdated, ILateUpdated {
    std::string Letter = "?";
    Recorder() = default;
    explicit Recorder(std::string letter) : Letter(std::move(letter)) {}
    void OnCreated() override { calls += Letter + "c "; }
    void OnEnabled() override { calls += Letter + "e "; }
    void OnDisabled() override { calls += Letter + "d "; }
    void OnStarted() override { calls += Letter + "s "; }
    void OnDestroyed() override { calls += Letter + "x "; }
    void OnUpdate() override { calls += Letter + "u "; }
    void OnLateUpdate() override { calls += Letter + "l "; }
};

struct IVoice {
    virtual ~IVoice() = default;
    virtual int Volume() = 0;
};
// Moves IVoice away from the start of a Singer. A look-up that passed on the address of the
// component without converting it would not reach Volume.
struct Padding {
    virtual ~Padding() = default;
    int Filler[3];
};
struct Singer : Component, Padding, IVoice {
    int Volume() override { return 11; }
};

class ObjectTest : public SceneTest {
protected:
    ObjectTest() { calls.clear(); }
    static Recorder& Record(Object& object, std::string letter) {
        // Attach calls OnCreated before it returns, so the letter has to be given to the
        // constructor; set afterwards, it would be missing from the first calls.
        return static_cast<Recorder&>(object.Attach(std::make_unique<Recorder>(std::move(letter))));
    }
};

TEST_F(ObjectTest, CallbacksComeInTheirOrder) {
    Object& parent = Scene.Add("parent");
    Record(parent, "p");
    parent.SetActive(false);
    // The parent is inactive, so q is created but not enabled until the parent is active again.
    Record(parent.AddChild("child"), "q");
    EXPECT_EQ(calls, "pc pe pd qc ");
    Loop.RunFrame(0.1f);
    calls.clear();
    parent.SetActive(true);
    EXPECT_EQ(calls, "pe qe ");
    Loop.RunFrame(0.1f);
    Loop.RunFrame(0.1f);
    // OnStarted waits for the first frame and comes only once. Within a frame, both updates come
    // before the first late update.
    EXPECT_EQ(calls, "pe qe ps qs pu qu pl ql pu qu pl ql ");
    calls.clear();
    parent.Destroy();
    EXPECT_EQ(calls, "pd px qd qx ");
    // The callbacks came during Destroy itself; a later frame must not repeat them.
    Loop.RunFrame(0.1f);
    EXPECT_EQ(calls, "pd px qd qx ");
}

TEST_F(ObjectTest, ADestroyedTreeIsGoneFromEveryHolderAtOnce) {
    Object& parent = Scene.Add("parent");
    Object& child = parent.AddChild("child");
    Ref<Recorder> recorder(&Record(child, "r"));
    Ref<Object> object(child);
    child.Destroy();
    // No frame has run since Destroy, so the holders are empty as soon as it returns.
    EXPECT_FALSE(object);
    EXPECT_FALSE(recorder);
    EXPECT_TRUE(parent.Children().empty());
    EXPECT_EQ(parent.GetBelow<Recorder>(true), nullptr);
    parent.AddChild("child");
    EXPECT_EQ(parent.Children().size(), 1u);
}

TEST_F(ObjectTest, LookUpsFindInterfacesAndSkipHiddenOnes) {
    Object& parent = Scene.Add("parent");
    Object& hidden = parent.AddChild("hidden");
    hidden.Add<Singer>();
    hidden.SetActive(false);
    EXPECT_EQ(parent.GetBelow<IVoice>(), nullptr);
    ASSERT_NE(parent.GetBelow<IVoice>(true), nullptr);
    EXPECT_EQ(parent.GetBelow<IVoice>(true)->Volume(), 11);
    EXPECT_EQ(World.FindComponent<IVoice>(true)->Volume(), 11);
    EXPECT_EQ(hidden.GetAbove<Recorder>(), nullptr);
    EXPECT_EQ(parent.FindBelow("hidden"), &hidden);
    // The search covers what is below the object, not the object itself.
    EXPECT_EQ(parent.FindBelow("parent"), nullptr);
}

TEST_F(ObjectTest, ANewParentKeepsThePlacementThatIsAsked) {
    Object& parent = Scene.Add("parent");
    parent.SetLocalPosition({10, 0});
    parent.SetLocalRotation(90);
    parent.SetLocalScale({2, 2, 1});
    Object& child = Scene.Add("child");
    child.SetPosition({10, 4});
    child.SetParent(&parent);
    EXPECT_EQ(child.Position(), Vector3(10, 4));
    // The child is 4 above its parent. Turned back by 90 degrees that is 4 along x, and the scale
    // of 2 makes it 2.
    EXPECT_NEAR(child.LocalPosition().X, 2, 1e-5);
    child.SetParent(nullptr, false);
    // With false the local position is kept instead, so the 2 now counts in the world.
    EXPECT_NEAR(child.Position().X, 2, 1e-5);
    // The new parent is a grandchild of the object, which would close a circle.
    EXPECT_THROW(parent.SetParent(&parent.AddChild("x").AddChild("y")), std::invalid_argument);
}

TEST_F(ObjectTest, AMovedParentMovesWhatWasAskedBefore) {
    Object& parent = Scene.Add("parent");
    Object& child = parent.AddChild("child");
    // Asked for before the move, so there is an older placement that the move has to outdate.
    uint32_t version = child.PlacementVersion();
    parent.SetPosition({3, 4});
    EXPECT_NE(child.PlacementVersion(), version);
    EXPECT_EQ(child.Position(), Vector3(3, 4));
}

TEST_F(ObjectTest, OnlyPersistentObjectsSurviveTheirScene) {
    Object& kept = Scene.Add("kept");
    Ref<Object> lost(Scene.Add("lost"));
    kept.SurviveSceneChange();
    World.Unload(Scene);
    Loop.RunFrame(0.1f);
    EXPECT_FALSE(lost);
    // A plain reference may be used here only because the object has outlived its scene.
    EXPECT_TRUE(kept.IsAlive());
    EXPECT_EQ(World.Find("Test"), nullptr);
}

TEST_F(ObjectTest, ObjectsMayEndThemselvesWhileTheyAreUpdated) {
    struct Suicide : Component, IUpdated {
        void OnUpdate() override { Owner().Destroy(); }
    };
    Object& first = Scene.Add("first");
    first.Add<Suicide>();
    Record(Scene.Add("second"), "r");
    calls.clear();
    Loop.RunFrame(0.1f);
    // The first object ends during the updates, and r, added after it, must still get its start,
    // update and late update in that same frame.
    EXPECT_EQ(calls, "rs ru rl ");
    EXPECT_EQ(Scene.Roots().size(), 1u);
}

}  // namespace
