#include "engine/animation/animator.h"
#include "engine/device/device.h"
#include "engine/scene/define_component.h"
#include "engine/strings/strings.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/canvas_scaler.h"
#include "engine/ui/widgets/button.h"
#include "engine/ui/widgets/image.h"
#include "engine/ui/widgets/scroll_view.h"
#include "save/wallet/i_wallet.h"
#include "support/scripted_finger.h"
#include "support/ui_fixture.h"
#include "ui/counters/currency_view_model.h"
#include "ui/counters/resource_view_model_behaviour.h"
#include "ui/counters/shown_wallet.h"
#include "ui/widgets/pointer_event_propagator.h"
#include "ui/widgets/tab_group.h"

using namespace engine;
using namespace game;

namespace widgets_test {

// An enumeration that differs from the switchers' own, but has the same names.
enum class Place { LiveOpsIsland, Zoo, Main };
ENUM_NAMES(Place, LiveOpsIsland, Zoo, Main)

struct Traveller : ViewModelBehaviour {
    Property<Place> Where{this, Place::Main};
    Property<std::string> Icon{this};
    BOUND(Where, Icon)
    RECORD_FROM(ViewModelBehaviour, Traveller)
};

struct Page : Component, ITabPanel {
    void SetState(bool isActive) override { Owner().SetActive(isActive); }
    RECORD_FROM(Component, Page)
};

}  // namespace widgets_test

DEFINE_COMPONENT(widgets_test::Traveller)
DEFINE_COMPONENT(widgets_test::Page)

namespace widgets_test {

using WidgetsTest = UiTest;

std::string ShownChildren(const Object& root) {
    std::string names;
    for (const Object* child : root.Children()) names += child->IsActive() ? child->Name : "";
    return names;
}

TEST_F(WidgetsTest, SwitchersDifferInWhatAStateWithoutAnEntryDoes) {
    const std::pair<std::string, std::string> cases[] = {
        {R"(<MapLevelTypeSwitcher> <_statePairs> <Pair State="Main" Object="#a"/> <Pair State="Zoo" Object="#b"/> </_statePairs> </MapLevelTypeSwitcher>)",
         "a b b"},
        {R"(<MapLevelPanelStateSwitcher _allObjects="#a; #b"> <_states> <Pair State="Main" Objects="#a"/> <Pair State="Zoo" Objects="#a; #b"/> </_states> </MapLevelPanelStateSwitcher>)",
         "a ab "},
    };
    for (const auto& [switcher, story] : cases) {
        Object& root = Make("<Object> <Traveller/>" + switcher +
                            "<Bind State='Where'/> <Object name='a'/> <Object name='b'/> </Object>");
        std::string seen = ShownChildren(root);
        for (Place place : {Place::Zoo, Place::LiveOpsIsland}) {
            root.Get<Traveller>()->Where = place;
            seen += " " + ShownChildren(root);
        }
        EXPECT_EQ(seen, story);
    }
}

TEST_F(WidgetsTest, ObjectAndSpriteBindingsLiveOnWhileHidden) {
    Object& root = Make(R"(<Object> <Traveller/>
        <Object name="a"> <Image/> <ImageSpriteBinding ViewModelPropertyName="Icon"/> </Object>
        <Object name="b"> <ToggleObjectBinding ViewModelPropertyName="Icon"/> </Object>
        <Object name="c"> <CanvasGroup/> <HideObjectBinding ViewModelPropertyName="Icon"/> </Object>
        <Object name="d"> <Image/> <ImageSpriteBinding ViewModelPropertyName="Icon"/> <Bind Active="Icon=="/> </Object> </Object>)");
    EXPECT_EQ(ShownChildren(root), "cd");
    EXPECT_FALSE(root.GetBelow<CanvasGroup>()->BlocksRaycasts);
    root.Get<Traveller>()->Icon = "icons/Soft";
    EXPECT_EQ(ShownChildren(root), "abc");
    root.Get<Traveller>()->Icon = "icons/None";
    EXPECT_EQ(root.GetBelow<Image>()->Sprite.Name(), "transparent");
    EXPECT_EQ(Log.Take(), "error: Couldn't load icons/None\nerror: Couldn't load icons/None\n");
}

TEST_F(WidgetsTest, ATabGroupKeepsThePlayersChoice) {
    Object& root = Make(R"(<Object> <TabGroup _selectFirstOnEnable="true" _selectFirstOnce="true">
        <_tabs> <Tab Button="#1" PanelObject="#a"/> <Tab Button="#2" PanelObject="#b"/> </_tabs> </TabGroup>
        <Object name="1"> <Button/> <TabButton _button="."/> </Object> <Object name="2"> <Button/> <TabButton _button="."/> </Object>
        <Object name="a"> <Page/> </Object> <Object name="b"> <Page/> </Object> </Object>)");
    EXPECT_EQ(ShownChildren(root), "12a");
    root.FindBelow("2")->Get<Button>()->Click();
    root.SetActive(false);
    root.SetActive(true);
    EXPECT_EQ(ShownChildren(root), "12b");
}

TEST_F(WidgetsTest, AnOverlayPassesTapsToButtonsAndDragsToTheScrollView) {
    Object& root = Make(R"(<Object layer="Overlay"> <Canvas Mode="Screen"/>
        <Object template="ui/scroll_view"> <Object name="Viewport"> <Object name="Content">
            <Object name="Row"> <Button/> <Frame Size="0 4000"/> </Object> </Object> </Object> </Object>
        <Object name="Overlay"> <Surface/> <PointerEventPropagator _prioritizeScroll="true"/> </Object>
        <Object name="Tab"> <Frame Anchor="Top" Size="1080 200"/> <Surface/> </Object> </Object>)");
    int clicks = 0;
    root.FindBelow("Row")->Get<Button>()->Clicked.Add([&] { ++clicks; });
    Loop.RunFor(0.1f);
    ScriptedFinger finger;
    finger.Tap({270, 400});
    EXPECT_EQ(clicks, 1);
    finger.Press({270, 400}).MoveBy({0, 200}, 5).Lift();
    EXPECT_EQ(clicks, 1);
    EXPECT_LT(root.GetBelow<ScrollView>()->NormalizedPosition().Y, 0.95f);

    // The finger is lifted over something above the overlay.
    finger.Press({270, 400}).MoveBy({0, 500}, 5).Lift();
    EXPECT_FALSE(root.GetBelow<ScrollView>()->IsDragged());
    EXPECT_EQ(Log.Take(), "");

    // If it is hidden during a drag, it isn't told of the end.
    auto& overlay = *root.GetBelow<PointerEventPropagator>();
    finger.Press({270, 400}).MoveBy({0, 50}, 2);
    overlay.Deactivate();
    finger.Lift();
    overlay.Activate();
    EXPECT_FALSE(root.GetBelow<ScrollView>()->IsDragged());
    Loop.RunFor(3);
    finger.Tap({270, 400});
    EXPECT_EQ(clicks, 2);

    // A tap that closes the overlay's purpose isn't lost either.
    overlay.ProcessedEvent.Add([&](Object&) { overlay.Deactivate(); });
    Loop.RunFor(1);
    finger.Tap({270, 400});
    EXPECT_EQ(clicks, 3);
}

TEST_F(WidgetsTest, CanvasesFitTheScreen) {
    Device::Current().UnsafeEdges = {.Left = 54, .Bottom = 96};
    Object& root = Make(R"(<Object> <Canvas/> <CanvasScaler/> <CanvasScalerMap> <Matchs>
        <Pair Width="3" Height="4" Match="0.1"/> <Pair Width="9" Height="16" Match="0.7"/> <Pair Width="9" Height="16" Match="1"/>
        </Matchs> </CanvasScalerMap> <Object name="Safe"> <SetCanvasBound _marginX="false"/> </Object> </Object>)");
    EXPECT_EQ(root.Get<CanvasScaler>()->MatchWidthOrHeight, 0.7f);
    const Anchors& anchors = Frame::Of(*root.FindBelow("Safe")).Anchor;
    EXPECT_EQ(anchors, (Anchors{{0, 0.1f}, {1, 1}}));
    Device::Current().UnsafeEdges = {.Top = 96};
    Device::Current().Orientation = ScreenOrientation::PortraitUpsideDown;
    Loop.RunFor(0.1f);
    EXPECT_EQ(anchors, (Anchors{{0, 0}, {1, 0.9f}}));
}

TEST_F(WidgetsTest, ARandomParameterIsSetAndTakenBack) {
    Content.Write("animators/idle.xml", R"(<Animator> <Int name="Random"/> <State name="Idle"/> </Animator>)");
    Object& root = Make(R"(<Object> <Animator Controller="idle"/>
        <RandomIntAnimationComponent _animator="." _setIntInterval="2 2" _revertIntInterval="1 1" _isAlwaysAnimate="false"/> </Object>)");
    std::string seen;
    for (int i = 0; i < 8; ++i) {
        Loop.RunFor(0.9f);
        seen += ToText(root.Get<Animator>()->GetInteger("Random"));
    }
    EXPECT_EQ(seen, "00100000");
}

struct Purse : IWallet {
    int Amount = 10;
    int GetCurrencyAmount(std::string_view) const override { return Amount; }
    void SetCurrency(std::string_view, int) override {}
    void AddCurrency(std::string_view, int) override {}
    void RemoveCurrency(std::string_view, int) override {}
    void TakeBack(std::string_view, int) override {}
    bool HasEnough(std::string_view, int) const override { return true; }
    bool HasCurrency(std::string_view) const override { return true; }
};

TEST_F(WidgetsTest, WhatAWindowIsStillToHandOverIsNotCountedYet) {
    Purse wallet;
    ShownWallet shown(wallet, Get<PlayerDataProvider>(), Get<IEventRouter>());
    std::string seen;
    shown.OnCurrencyChanged.Add([&](const std::string& id) { seen += id + ToText(shown.GetCurrencyAmount(id)) + " "; });
    wallet.Amount = 110;
    ShownWallet::Withheld prize = shown.Withhold({{"Soft", 100}}), waiting = prize;
    wallet.Amount = 60;
    EXPECT_EQ(shown.GetCurrencyAmount("Soft"), 0) << "half of it has been spent";
    EXPECT_EQ(shown.GetCurrencyAmount("Hard"), 60);
    prize.reset();
    waiting.reset();
    EXPECT_EQ(seen, "Soft10 Soft60 ");
}

TEST_F(WidgetsTest, AHeldCounterCountsUpAndThenFollowsTheWalletAgain) {
    Purse wallet;
    auto& counter = Scene.Add("Coins").Add<CurrencyViewModel>();
    ShownWallet shown(wallet, Get<PlayerDataProvider>(), Get<IEventRouter>());
    counter.Init("Soft", shown);
    counter.UpdateValue();
    counter.SetManualState(true);
    wallet.Amount = 110;
    counter.UpdateValue();
    EXPECT_EQ(*counter.Amount, 10);
    counter.Animate(1, true);
    Loop.RunFor(0.5f);
    EXPECT_NEAR(*counter.Amount, 85, 3);
    wallet.Amount = 90;
    Loop.RunFor(0.6f);
    EXPECT_EQ(*counter.Amount, 90);
    EXPECT_FALSE(counter.IsManual);

    // The amount is paid first, and sent in the same frame.
    wallet.Amount = 95;
    counter.Animate(0.2f, false);
    counter.HoldForFlight();
    Loop.RunFor(0.3f);
    EXPECT_EQ(*counter.Amount, 90);
    counter.Release();
    EXPECT_EQ(*counter.Amount, 95);

    wallet.Amount = 90;
    counter.UpdateValue();
    int rings = 0;
    for (int amount : {91, 90}) {
        wallet.Amount = amount;
        for (int i = 0; i < 2; ++i) counter.Animate(1, false, [&rings] { ++rings; });
        Loop.RunFor(0.1f);
        EXPECT_EQ(rings, 1) << "as soon as it counts upwards, and once";
        counter.Release();
    }
}

TEST_F(WidgetsTest, ACountTellsOfItsFlagsOnlyWhenItChanges) {
    ResourceViewModelBehaviour resource;
    resource.SetTarget(5);
    std::string heard;
    resource.PropertyChanged.Add([&](PropertyNotifier&, std::string_view name) { heard += std::string(name) + " "; });
    resource.SetCount(5);
    resource.SetCount(5);
    EXPECT_EQ(heard, "Count NotEnoughCount EqualCount GreaterCount GreaterOrEqualCount ");
    EXPECT_TRUE(resource.EqualCount && resource.GreaterOrEqualCount && !resource.NotEnoughCount);
}

}  // namespace widgets_test
