#include <functional>
#include <set>

#include "engine/scene/object.h"
#include "engine/scene/scenes.h"
#include "engine/ui/widgets/image.h"
#include "features/buildings/characters/ui/orders/character_orders_popup_view_model.h"
#include "features/buildings/decorating/decorating_service.h"
#include "features/buildings/decorating/decorating_ui_service.h"
#include "features/buildings/i_decorating_skin_service.h"
#include "support/game/board_stage.h"
#include "support/game_fixture.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/sequence/ui_service.h"
#include "ui/windows/ui_window_base.h"

using namespace engine;
using namespace game;

namespace {

class DecoratingTest : public GameTest {
protected:
    using Status = DecoratingUIService::GroupStatus;
    DecoratingService& Looks() { return Get<DecoratingService>(); }
    DecoratingData& Saved() { return *Get<DecoratingDataProvider>().Data; }
    Status StatusOf(std::string_view group) { return DecoratingUIService::GetStatus(*Looks().FindGroup(group)); }
};

TEST_F(DecoratingTest, AFirstLookBringsItsDefaultAndOnlyThePlayersDeedsAreReported) {
    EXPECT_FALSE(Get<DecoratingUIService>().CanGroupBeShown("decor_lighthouse"));
    Looks().OpenDecoration("decor_lighthouse_stripes");
    EXPECT_TRUE(Looks().FindGroup("decor_lighthouse")->FirstDefault()->IsOpen());
    EXPECT_EQ(Saved().NewDecorOrder.size(), 2u);

    Looks().ActivateDecoration("decor_lighthouse_default");
    EXPECT_EQ(StatusOf("decor_lighthouse"), Status::New);
    Looks().ActivateDecoration("decor_lighthouse_stripes");
    EXPECT_EQ(StatusOf("decor_lighthouse"), Status::Checked);
    EXPECT_TRUE(Saved().NewDecorOrder.empty());

    Looks().OpenDecoration("decor_lighthouse_stripes");
    EXPECT_EQ(std::exchange(Game.Errors, {}), std::vector<std::string>{"Decoration opened already!"});
    EXPECT_EQ(StatusOf("decor_lighthouse"), Status::Checked);
    EXPECT_EQ(EventsOf(Game, "customize").size(), 2u);
}

TEST_F(DecoratingTest, ANeighboursDefaultIsNewsAndHisOutfitFollowsHimIntoDialogues) {
    EXPECT_EQ(StatusOf("decor_windmill"), Status::Checked);
    Looks().OpenDecoration("decor_minna_default");
    EXPECT_EQ(StatusOf("char_minna"), Status::BrandNew);
    EXPECT_EQ(Get<IDecoratingSkinService>().GetSkinIdForDialogue("Minna"), "default");
    Looks().ActivateDecoration("decor_minna_outfit");
    Game.Wait(1);
    Game.Restart();
    EXPECT_EQ(Get<IDecoratingSkinService>().GetSkinIdForDialogue("Minna"), "outfit");
}

TEST_F(DecoratingTest, ANeighbourWearsHisOutfitInWindowsToo) {
    PutEntity(Game, {5, 5}, "char_minna");
    Looks().OpenDecoration("decor_minna_outfit");
    Looks().ActivateDecoration("decor_minna_outfit");
    auto& ui = Get<UIService>();
    const std::pair<const char*, std::function<void()>> windows[] = {
        {"orders", [&ui] { ui.ShowWindow<CharacterOrdersPopupViewModel>([](auto& window) { window.Init(nullptr); }); }},
        {"a page of the help",
         [&ui] {
             ui.ShowWindow<TutorialHelpViewModel>([](auto& window) { window.ShowClosable("Characters", "Minna"); });
         }},
    };
    for (const auto& [name, open] : windows) {
        open();
        Game.Wait(1);
        std::set<std::string_view> shown;
        for (const Image* image : Scenes::Current().AllComponents<Image>()) {
            if (image->Owner().IsActive() && image->Owner().GetAbove<UiWindowBase>())
                shown.insert(image->Sprite.Name());
        }
        EXPECT_TRUE(shown.contains("cast/minna_outfit_figure")) << name;
        EXPECT_FALSE(shown.contains("cast/minna_figure")) << name;
        Player.Tap(Player.Find("Close"));
        Game.Wait(1);
    }
}

}  // namespace
