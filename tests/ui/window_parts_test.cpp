#include "engine/animation/animator.h"
#include "engine/graphics/graphics.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "engine/skeleton/skeleton.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/widgets/image.h"
#include "liveops/framework/ui/windows/base_live_ops_window.h"
#include "offers/ui/rewards/gift_reward_animation.h"
#include "save/config/liveops/live_ops_type.h"
#include "support/scripted_finger.h"
#include "support/ui_fixture.h"
#include "ui/legacy/ui_window.h"
#include "ui/legacy/window_state.h"
#include "ui/rewards/reward_preview_view_model.h"
#include "ui/sequence/ui_service.h"
#include "ui/view_models/ui_extensions.h"
#include "ui/view_models/view_model.h"
#include "ui/widgets/window_close_button_disabler.h"
#include "ui/windows/window_bindings.h"

using namespace engine;
using namespace game;

namespace window_parts_test {

struct Decor : ViewModelBehaviour {
    Property<LiveOpsType> Type{this, LiveOpsType::Lottery};
    Property<Color> Paint{this};
    BOUND(Type, Paint)
    RECORD_FROM(ViewModelBehaviour, Decor)
};

struct EventWindow : BaseLiveOpsWindow {
    void Close() override { HandleClose(); }
    RECORD_FROM(BaseLiveOpsWindow, EventWindow)
};

}  // namespace window_parts_test

DEFINE_COMPONENT(window_parts_test::Decor)
DEFINE_COMPONENT(window_parts_test::EventWindow)

namespace window_parts_test {

using WindowPartsTest = UiTest;

TEST_F(WindowPartsTest, AMaskFollowsItsFrameAndGivesTheMaterialBack) {
    Object& root = Make(R"(<Object> <Canvas/> <Object name="Hole"> <Frame Size="200 100"/> </Object>
        <Object name="Veil"> <Image/> <UiMaskReferenceBehaviour MaskEnabled="true" MaskTransform="#Hole"/> </Object> </Object>)");
    Image& veil = *root.GetBelow<Image>();
    Frame& hole = Frame::Of(*root.FindBelow("Hole"));
    const float scale = Graphics::Current().ScreenSize().X / 1080.0f;
    for (float width : {200.0f, 300.0f}) {
        hole.Size.X = width;
        Loop.RunFor(0.1f);
        ASSERT_TRUE(veil.Material);
        EXPECT_EQ(veil.Material->GetFloat("_Size_X"), width * scale / 2);
        EXPECT_EQ(veil.Material->GetFloat("_Size_Y"), 50 * scale);
        EXPECT_EQ(veil.Material->GetFloat("_Position_X"), Graphics::Current().ScreenSize().X / 2.0f);
    }
    EXPECT_FALSE(MaterialRef("Default")->GetFloat("_Size_X"));
    veil.Owner().SetActive(false);
    EXPECT_FALSE(veil.Material);
}

TEST_F(WindowPartsTest, DecorFollowsTheKindOfEvent) {
    Object& root = Make(R"(<Object> <Decor/> <Image/>
        <Object name="Group"> <Bind State="Type"/> <LiveOpsObjectDecorStateSwitcher> <_statePairs>
            <Pair State="Lottery" Object="#a"/> <Pair State="Lottery" Object="#b"/> </_statePairs> </LiveOpsObjectDecorStateSwitcher> </Object>
        <Object name="Value"> <Bind State="Type"/> <LiveOpsImageDecorStateSwitcher _object="#Picture"> <_statePairs>
            <Pair State="Lottery" Value="icons/Hard"/> <Pair State="Lottery" Value="icons/Soft"/> </_statePairs> </LiveOpsImageDecorStateSwitcher> </Object>
        <Object name="a" active="false"/> <Object name="b" active="false"/> <Object name="Picture"> <Image/> </Object> </Object>)");
    auto shown = [&] { return root.FindBelow("a")->IsActive() + root.FindBelow("b")->IsActive(); };
    EXPECT_EQ(shown(), 2);
    root.Get<Decor>()->Type = LiveOpsType::BattlePass;
    EXPECT_EQ(shown(), 0);
    EXPECT_EQ(root.FindBelow("Picture")->Get<Image>()->Sprite.Name(), "icons/Soft");
    EXPECT_EQ(Log.Take(), "");
}

TEST_F(WindowPartsTest, ABoundColourChangesOnlyItsOwnObject) {
    Object& root = Make(R"(<Object> <Decor/>
        <Object> <SpriteRenderer Material="Default"/> <MaterialColorBinding/> <Bind Color="Paint"/> </Object>
        <Object> <ParticleSystem/> <ParticlesStartColorBinding/> <Bind Color="Paint"/> </Object> </Object>)");
    const Color red{1, 0, 0};
    root.Get<Decor>()->Paint = red;
    EXPECT_EQ(root.GetBelow<SpriteRenderer>()->Material->Tint, red);
    EXPECT_NE(MaterialRef("Default")->Tint, red);
    EXPECT_EQ(root.GetBelow<ParticleSystem>()->Tint, red);
    EXPECT_EQ(Log.Take(), "");
}

TEST_F(WindowPartsTest, AGiftOpensBeforeItsRewardsComeOut) {
    Content.Write("skeletons/gift.xml", R"(<Skeleton> <Slot name="lid"/> <Skin name="plain"/>
        <Animation name="shut" length="1"/> <Animation name="open" length="1"/> <Animation name="shine" length="1"/> </Skeleton>)");
    Content.Write("animators/out.xml",
                  R"(<Animator> <State name="Out"> <Move of="Reward" x="linear 0:0 1:10"/> </State> </Animator>)");
    Object& root = Make(R"(<Object> <Skeleton Data="gift"/> <SimpleClip Controller="out"/> <Object name="Reward"/>
        <GiftRewardAnimation _rewardsAnimation="." _giftAnimator="." _openAnimationDuration="0.5"
            _startAnimationName="shut" _openAnimationName="open" _shineAnimationName="shine"/> </Object>)");
    auto pose = [&] {
        return Format("{0} {1}", root.Get<Skeleton>()->AnimationOn(0), root.FindBelow("Reward")->LocalPosition().X);
    };
    auto& gift = *root.Get<GiftRewardAnimation>();
    gift.Play();
    Loop.RunFor(0.4f);
    EXPECT_EQ(pose(), "open 0");
    Loop.RunFor(2);
    EXPECT_EQ(pose(), "shine 10");
    gift.ResetAnimation();
    EXPECT_EQ(pose(), "shut 0");

    // The window is closed and filled again while the lid is still moving.
    gift.Play();
    gift.ResetAnimation();
    Loop.RunFor(0.8f);
    EXPECT_EQ(pose(), "shut 0");
}

TEST_F(WindowPartsTest, APreviewFadesOnlyWithAnimation) {
    Object& root = Make(
        R"(<Object> <CanvasGroup/> <RewardViewModelBehaviour/> <RewardPreviewViewModel _rewardView="." _canvasGroup="."/> </Object>)");
    auto& preview = *root.Get<RewardPreviewViewModel>();
    preview.Show(false, "Soft", "icons/Soft", 1, RewardRarity::Rare);
    Loop.RunFor(0.05f);
    EXPECT_EQ(root.Get<CanvasGroup>()->Alpha, 1);
    EXPECT_TRUE(root.Get<RewardViewModelBehaviour>()->IsSingleReward &&
                root.Get<RewardViewModelBehaviour>()->IsBestOrRare());
    preview.Hide(true);
    Loop.RunFor(0.05f);
    EXPECT_GT(root.Get<CanvasGroup>()->Alpha, 0);
    Loop.RunFor(1);
    EXPECT_EQ(root.Get<CanvasGroup>()->Alpha, 0);
}

TEST_F(WindowPartsTest, OnlyTheAutoQueueCountsAsShowingALiveOpsWindow) {
    Content.Write("templates/windows/event.xml", "<Object> <EventWindow/> </Object>");
    BindWindow(Services, TemplateRef("windows/event"));
    auto& ui = Get<UIService>();
    const std::pair<std::function<void()>, bool> roads[] = {
        {[&] { Show<EventWindow>(); }, false},
        {[&] { ui.ShowWindow<EventWindow>({}, kAdditionalPriority); }, false},
        {[&] { ui.ShowWindow<EventWindow>({}, 400); }, true},
        {[&] { ui.CreateSequence(400).ShowWindow<EventWindow>({}).BuildAndSchedule(); }, true},
    };
    for (const auto& [open, counts] : roads) {
        open();
        Tick();
        EXPECT_EQ(ui.IsLiveOpsWindowOpened(WindowType::Of<EventWindow>()), counts);
        EXPECT_FALSE(ui.IsLiveOpsWindowOpened(WindowType::Of<UiWindowBase>()));
        Get<IUiManager>().InstanceOf<EventWindow>().Close();
        EXPECT_FALSE(ui.IsLiveOpsWindowOpened(WindowType::Of<EventWindow>()));
        Tick();
    }
}

TEST_F(WindowPartsTest, ALockedCloseButtonTakesNoTap) {
    Object& root =
        Make(R"(<Object> <Canvas/> <UIWindow views="."/> <UIRoot windows="." autoInit="true"/> <CloseWindowViewModel/>
        <WindowCloseButtonDisabler _disableOnEnable="true"/>
        <Object name="Close"> <Image/> <Button/>
            <Bind Clicked="CloseWindow" Active="CanClose"/> </Object> </Object>)");
    auto& window = *root.Get<UIWindow>();
    for (auto [state, isClosed] : {std::pair{2, false}, {1, true}, {0, false}}) {
        window.Open(WindowOpenMethod::OpenOnTop).Forget();
        root.Get<WindowCloseButtonDisabler>()->SetInteractableInt(state);
        ScriptedFinger().Tap(*root.FindBelow("Close"));
        EXPECT_EQ(window.CurrentState == WindowState::Closed, isClosed);
    }
}

TEST(SyncViewCollection, ReusesItemsInPlace) {
    struct Row : ViewModel {
        char Letter = 0;
    };
    ObservableList<Row> rows;
    auto sync = [&](std::string letters, bool removeExtra) {
        SyncViewCollection(
            letters, rows, [] { return std::make_shared<Row>(); }, [](char letter, Row& row) { row.Letter = letter; },
            removeExtra);
        std::string shown;
        for (size_t i = 0; i < rows.Count(); ++i) shown += rows[i].Letter;
        return shown;
    };
    EXPECT_EQ(sync("abcde", true), "abcde");
    const Row* first = &rows[0];
    EXPECT_EQ(sync("xyz", false), "xyzde");
    EXPECT_EQ(sync("uv", true), "uv");
    EXPECT_EQ(&rows[0], first);
}

TEST(WindowState, OnlyAClosedWindowOpensAndOnlyAnOpenOneCloses) {
    std::string answers;
    for (int state = 0; state < 5; ++state)
        answers += CanOpen(WindowState(state)) ? 'o' : CanClose(WindowState(state)) ? 'c' : '-';
    EXPECT_EQ(answers, "-cc-o");
    EXPECT_THROW(CanClose(WindowState(5)), std::out_of_range);
}

}  // namespace window_parts_test
