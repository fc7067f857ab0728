#include "debug/menu/cheat_page.h"
#include "debug/menu/cheat_service.h"
#include "debug/menu/ui/cheat_input_views.h"
#include "debug/menu/ui/cheat_screen_view.h"
#include "debug/menu/ui/cheat_view_builder.h"
#include "engine/input/input.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"
#include "support/game/cheats.h"
#include "support/game_fixture.h"

namespace game::cheat_menu_test {

using namespace engine;

// Has an entry of every kind.
struct Sampler : CheatSet {
    static void Describe(CheatPage<Sampler>& page) {
        using enum CheatMethodTypes;
        page.ColorScheme = CheatColorSchemes::GreenAndWhite;
        page.Operation("Pay", &Sampler::Pay, {{"amount"}, {"notify", true}, {"memo"}}).Sorted(5);
        page.Operation("Date", [](Sampler& self, DateTime) { self.Calls += "date;"; }, {{"when", "now"}}).Sorted(5);
        page.Operation("Fail", [](Sampler&) { throw std::runtime_error("no luck"); }).WithView("Debug/none");
        page.Add(Enumerator, "", [](Sampler&) { return std::vector<std::string>{"A", "B"}; })
            .DependsOn({"Give", "Typo"});
        page.Operation("Give {0}", &Sampler::Give, {{"what"}, {"count", 2}}).Named("Give").Linked().Hidden();
        page.Add(Range, "Volume", &Sampler::SetVolume).DependsOn({"GetVolume", "Listen"});
        page.Add(DataGetter, "Now", [](Sampler& self) { return self.Volume; }).Named("GetVolume").DependsOn({"Listen"});
        page.Add(Message, "State", &Sampler::State).DependsOn({"Listen"});
        page.Add(ImageGetter, "Icon", [](Sampler& self) { return self.Icon; }).DependsOn({"Listen"});
        page.Add(Listener, "",
                 [](Sampler& self, CheatCallback callback, bool subscribe) {
                     self.Changed.Listen(callback, subscribe);
                     self.Listeners += subscribe ? 1 : -1;
                 })
            .Named("Listen");
    }

    void Pay(int amount, bool notify, const std::string& memo) {
        Calls += Format("pay {0} {1} {2};", amount, notify, memo);
    }
    void Give(const std::string& what, uint8_t count) { Calls += Format("give {0} {1};", what, count); }
    void SetVolume(float volume) {
        Volume = volume;
        Changed.Raise();
    }
    CheatMessageData State() const {
        return {Volume > 0.5f ? CheatMessageTypes::Warning : CheatMessageTypes::None, "Too loud"};
    }

    std::string Calls;
    float Volume = 0.25f;
    std::string Icon = "icons/Soft";
    CheatCallbacks Changed;
    int Listeners = 0;
};

struct Secret : CheatSet {
    static void Describe(CheatPage<Secret>& page) { page.IsHidden = true; }
};

// The game's menu, with the two pages above added before it is made.
class CheatMenuTest : public GameTest {
protected:
    void SetUp() override {
        BindCheats<Sampler>(Game.Services());
        BindCheats<Secret>(Game.Services());
        GameTest::SetUp();
    }

    static CheatScreenView& Screen() { return *Scenes::Current().FindComponent<CheatScreenView>(true); }
    static Object& Part(std::string_view name) { return *Ref(Screen().Owner().FindBelow(name)); }
    void Press(std::string_view name) {
        Ref(Part(name).Get<Button>())->Click();
        Game.Frames(1);
    }
    Sampler& OpenSampler() {
        Screen().Show();
        Press("Cheat Page Button: Sampler");
        EXPECT_EQ(std::exchange(Game.Errors, {}),
                  std::vector<std::string>{"Couldn't find custom cheat view Debug/none!"});
        return *ResolveCheats<Sampler>();
    }
    static std::string ChildrenOf(const Object& object) {
        std::string names;
        for (const Object* child : object.Children()) names += child->Name + "\n";
        return names;
    }
    const CheatMethodReference& Entry(std::string_view label) {
        for (const auto& [page, entries] : Get<ICheatService>().CheatsRegister()) {
            for (const auto* entry : entries) {
                if (entry->Data.Name == label) return *entry;
            }
        }
        throw std::out_of_range("label");
    }
};

TEST_F(CheatMenuTest, PagesAndEntriesStandInTheirOrder) {
    std::string pages = ChildrenOf(Ref(Part("MainPage").Get<CheatMainPageView>())->Root());
    EXPECT_TRUE(pages.ends_with("Button: FPS controller\nCheat Page Button: Cheat Settings\n")) << pages;
    EXPECT_EQ(pages.find("Secret"), std::string::npos);
    EXPECT_NE(ResolveCheats<Secret>(), nullptr);
    EXPECT_EQ(Part("Cheat Page Button: Sampler").Get<Image>()->Tint, CheatColors::green);
    EXPECT_EQ(Part("Cheat Page Button: Sampler").GetBelow<Label>(true)->Tint, CheatColors::black);

    OpenSampler();
    EXPECT_EQ(ChildrenOf(Part("Cheat Group View: Sampler")),
              "GroupName\nCheat Operation View: Fail\n"
              "Splitter\nSplitter\nCheat Operation View: Give A\nSplitter\nCheat Operation View: Give B\nSplitter\n"
              "Cheat Range View: Volume\nCheat DataGetter View: Now\nCheat Message View: State\nCheat ImageGetter "
              "View: Icon\n"
              "Cheat Operation View: Pay\nCheat Operation View: Date\n");

    Press("Close");
    Screen().Show();
    EXPECT_TRUE(Player.Sees("Cheat Page View: Sampler") && Player.Sees("Panel/Back"));
}

TEST_F(CheatMenuTest, AnOperationRunsOnlyWithValidInputs) {
    Sampler& sampler = OpenSampler();
    Press("Pay");
    Press("Date");
    EXPECT_EQ(sampler.Calls, "");
    EXPECT_TRUE(Game.HasLogged("CheatTextInput: unsupported input type: engine::DateTime"));

    Part("amount").Get<TextField>()->Text = "25";
    Press("Pay");
    Press("notify");
    Press("Pay");
    Press("Give B");
    RunCheat(Game, "Sampler/Give A", {"7"});
    EXPECT_EQ(sampler.Calls, "pay 25 True ;pay 25 False ;give B 2;give A 7;");
}

TEST_F(CheatMenuTest, ArgumentsAreConvertedOrRefused) {
    const CheatMethodReference& pay = Entry("Pay");
    pay.Execute();
    pay.Execute({" 12", "TRUE", 0.5f});
    pay.Execute({2.5f, 0, 'x'});
    EXPECT_THROW(pay.Execute({"abc"}), std::invalid_argument);
    EXPECT_THROW(pay.Execute({"1.5"}), std::invalid_argument);
    EXPECT_THROW(pay.Execute({"3000000000"}), std::out_of_range);
    EXPECT_THROW(pay.Execute({1, "maybe"}), std::invalid_argument);
    EXPECT_THROW(pay.Execute({1, true, "", "more"}), std::invalid_argument);
    EXPECT_THROW(RunCheat(Game, "Give A", {"256"}), std::out_of_range);
    EXPECT_THROW(Entry("Fail").Execute(), CheatInvocationError);
    EXPECT_EQ(ResolveCheats<Sampler>()->Calls, "pay 0 False ;pay 12 True 0.5;pay 2 False x;");
}

TEST_F(CheatMenuTest, ViewsFollowTheirListenerUntilTheyAreGone) {
    Sampler& sampler = OpenSampler();
    EXPECT_TRUE(Player.Reads("0.25"));
    EXPECT_FALSE(Player.Reads("Too loud") || Player.Reads("not found"));

    sampler.Icon = "icons/Lost";
    Part("Volume").Get<Slider>()->SetValue(0.75f);
    EXPECT_EQ(sampler.Volume, 0.75f);
    EXPECT_TRUE(Player.Reads("0.75") && Player.Reads("Too loud") && Player.Reads("Image \"icons/Lost\" not found!"));
    EXPECT_TRUE(Player.Sees("Warning") && !Player.Sees("Info"));

    EXPECT_EQ(sampler.Listeners, 4);
    Part("Cheat Page View: Sampler").Destroy();
    EXPECT_EQ(sampler.Listeners, 0);
}

TEST_F(CheatMenuTest, UnregisteringLeavesTheObjects) {
    ICheatService& service = Get<ICheatService>();
    CheatGroups all = service.UnregisterCheats("");
    EXPECT_TRUE(Game.HasLogged(Format("Unregistered {0} cheats by context key: null", all.Size())));
    EXPECT_TRUE(service.CheatGroupsRegister().Empty());
    EXPECT_EQ(service.CheatsRegister().Size(), all.Size());
    EXPECT_THROW(Screen().DisplayCheats(all), std::invalid_argument);

    struct Unknown : CheatSet {};
    EXPECT_EQ(ResolveCheats<Unknown>(), nullptr);
    EXPECT_TRUE(std::exchange(Game.Errors, {}).at(0).starts_with("Can't resolve cheat game::"));
}

TEST_F(CheatMenuTest, TheRightMouseButtonOpensItAgainWhileItIsHeld) {
    Input::Current().Feed.MouseDown(MouseButton::Right);
    Game.Wait(0.95f);
    EXPECT_FALSE(Screen().IsActive());
    Game.Wait(0.15f);
    EXPECT_TRUE(Screen().IsActive());
    Screen().Hide();
    Game.Frames(1);
    EXPECT_TRUE(Screen().IsActive());
}

TEST_F(CheatMenuTest, ShowOnStartOutlastsARestart) {
    Screen().Show();
    Press("Cheat Page Button: Cheat Settings");
    Press("Show On Start");
    EXPECT_TRUE(Player.Sees("Show On Start/On"));
    Game.Restart();
    EXPECT_TRUE(Player.Reads("Debug menu"));
}

}  // namespace game::cheat_menu_test
