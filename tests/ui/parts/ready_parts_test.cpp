#include <gtest/gtest.h>

#include <cstdlib>

#include "engine/container/container.h"
#include "engine/files/files.h"
#include "engine/graphics/graphics.h"
#include "engine/strings/format.h"
#include "engine/ui/widgets/image.h"
#include "engine/ui/widgets/scroll_view.h"
#include "support/game/game_run.h"
#include "support/scripted_finger.h"
#include "support/temporary_folder.h"
#include "ui/help/help_pager.h"
#include "ui/rewards/reward_list.h"
#include "ui/scrolling/scroll_view_focus_extension.h"

using namespace engine;
using namespace game;

namespace {

// With PICTURES=folder, the test also writes what the player sees.
class ReadyPartsTest : public testing::Test {
protected:
    static const char* Folder() { return std::getenv("PICTURES"); }

    void SetUp() override {
        Game.Load();
        Window = &Copy("gallery", nullptr);
        Game.Wait(0.5f);
    }
    void TearDown() override { EXPECT_EQ(Game.Errors, std::vector<std::string>()); }

    Object& Copy(const std::string& name, Object* parent) {
        _templates.push_back(std::make_unique<Template>(name, ReadFile("tests/ui/parts/" + name + ".xml").value()));
        return _templates.back()->Copy({.Parent = parent, .Injector = &Game.Services()});
    }
    void Tap(std::string_view name) {
        ScriptedFinger().Tap(*Window->FindBelow(name));
        Game.Wait(0.5f);
    }
    void Shoot(std::string_view name) {
        if (Folder()) Graphics::Current().Capture().WritePng(Format("{0}/parts_{1}.png", Folder(), name));
    }

    std::vector<std::unique_ptr<Template>> _templates;
    TemporaryFolder Data;
    GameRun Game{{.DataFolder = Data.Path(), .Output = Folder() ? Display::Hidden : Display::None}};
    Ref<Object> Window;
};

TEST_F(ReadyPartsTest, ARewardListShowsWhatIsAdded) {
    auto& rewards = *Window->GetBelow<RewardList>();
    rewards.Add("Soft", 120);
    rewards.Add("flower_4", 2);
    rewards.Add("chest_3", 1, RewardRarity::Best);
    Game.Wait(0.1f);
    EXPECT_EQ(rewards.Tiles().size(), 3u);
    Shoot("prizes");
}

TEST_F(ReadyPartsTest, AListShowsItsItemAndAShadowWhereMoreIsHidden) {
    Tap("TasksTab");
    auto& list = *Window->GetBelow<ScrollView>();
    Object& content = list.Content->Owner();
    for (int i = 0; i < 9; ++i) Copy("card", &content);
    auto shadows = [&] {
        Game.Wait(0.1f);
        return Format("{0} {1}", Window->FindBelow("Above")->Get<Image>()->Tint.A,
                      Window->FindBelow("Below")->Get<Image>()->Tint.A);
    };
    EXPECT_EQ(shadows(), "0 1");

    ScrollViewFocusExtension::InstantScroll(list, *content.Children()[4]);
    EXPECT_EQ(shadows(), "1 1");
    EXPECT_NEAR(Frame::Of(*content.Children()[4]).ScreenRect().Center().Y, list.Viewport->ScreenRect().Center().Y, 1);
    Shoot("tasks");

    ScrollViewFocusExtension::AnimatedScroll(list, *content.Children()[8], 1);
    Game.Wait(0.25f);
    EXPECT_NEAR(list.NormalizedPosition().Y, 0.25f, 0.03f);
    Game.Wait(0.3f);
    EXPECT_EQ(shadows(), "1 0");
}

TEST_F(ReadyPartsTest, APagerFinishesAfterItsLastPageAndBeginsAnew) {
    Tap("HelpTab");
    int finished = 0;
    Window->GetBelow<HelpPager>()->Finished.Add([&] { ++finished; });
    Shoot("help");
    Tap("Next");
    EXPECT_TRUE(Window->FindBelow("Second")->IsActive() && !Window->FindBelow("First")->IsActive());
    EXPECT_EQ(finished, 0);
    Tap("Next");
    EXPECT_EQ(finished, 1);

    Tap("PrizesTab");
    Tap("HelpTab");
    EXPECT_TRUE(Window->FindBelow("First")->IsActive() && !Window->FindBelow("Second")->IsActive());
}

}  // namespace
