/*
 * Checks the windows that many entities share, such as the paid skip, the choice and selection of
 * rewards, the magnet's question, finished quests and the merge chain strip. A test shows a
 * window, fills it through Init or a request, calls its button handlers directly or taps, and then
 * reads the wallet, the board or the window. Showing a type again is expected to give the same
 * window, so a reference from the first Show is still used after the second. Closing takes game
 * time, hence the waits before a window is shown again or found inactive.
 */
#include "board/sorting/sort_type.h"
#include "board/sorting/ui/merges_by_magnet_view_model.h"
#include "bubbles_fixture.h"
#include "controllers/i_ui_controller.h"
#include "economy/currencies/currency_service.h"
#include "engine/graphics/graphics.h"
#include "engine/strings/format.h"
#include "engine/ui/layout/frame.h"
#include "features/progression/quests/ui/daily_quest_finished_popup_view_model.h"
#include "save/config/config_manager.h"
#include "save/config/world/quest_configs.h"
#include "save/wallet/i_wallet.h"
#include "services/settings/ui/settings_popup_view_model.h"
#include "simulation/components/collection_components.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "support/shipped_config.h"
#include "ui/entity/collections/collection_choice_popup_view_model.h"
#include "ui/entity/collections/selection_collection_view_model.h"
#include "ui/entity/common/common_entity_ui_service.h"
#include "ui/entity/common/merge_chain_view_model.h"
#include "ui/entity/skip/instant_complete_popup_view_model.h"
#include "ui/icons/entity_icon_view.h"
#include "ui/windows/i_ui_manager.h"

using namespace engine;
using namespace game;

namespace {

// Adds two collection entries to the configuration, which the fixture's own SetUp has to precede
// because it provides the game that holds the ConfigManager. The selection allows two choices, a
// limit its test depends on.
class SharedWindowsTest : public BubblesTest {
protected:
    void SetUp() override {
        BubblesTest::SetUp();
        Get<ConfigManager>().Load(ShippedConfigWith(R"([
{"$type": "ChoiceCollectionConfig", "Id": "choice_1", "VisualPath": "Entities/chest_1", "RewardsConfigs": ["u_gift"]},
{"$type": "SelectionCollectionConcreteConfig", "Id": "selection_1", "VisualPath": "Entities/chest_1", "MaxChooseCount": 2}])"));
    }

    template <class T>
    T& Show() {
        // The result is read without running a frame, so a test can fill the window in the same
        // step in which it was shown.
        return *Get<IUiManager>().ShowInstanceAsync<T>().Result();
    }
    // Counts entities by id, so a reward of two pieces counts as 2.
    int OnBoard(std::string_view id) {
        return static_cast<int>(std::ranges::count(Get<GameState>().Entities, id, &GameEntity::Id));
    }
    EntityPtr PutOffering(std::string_view id) {
        EntityPtr chest = Put(id);
        // The unknown id stands second on purpose: the windows leave it out and log one error for
        // each Init. After that a slot's index differs from the index in the offer, and slot 1 is
        // berry_2 instead of the unknown item.
        chest->Get<IHasAvailableRewards>().AvailableRewards = {
            {"berry_1", 1}, {"no_such_item", 1}, {"berry_2", 2}, {"berry_3", 1}};
        return chest;
    }
    EntityPtr PutBusy() {
        EntityPtr rock = Put("rock_shore_1");
        SetTimer(rock, true, false, 600);
        return rock;
    }
};

TEST_F(SharedWindowsTest, ASkipIsPaidOnceAndOnlyAtThePriceThatWasShown) {
    SetCurrency(Game, "Hard", 20);
    SetCurrency(Game, "Soft", 7);
    EntityPtr rock = PutBusy();
    auto& window = Show<InstantCompletePopupViewModel>();
    window.Init(rock, {});
    // The 600 seconds left cost 8, the price used in all the steps below.
    EXPECT_EQ(*window.CurrencyCount, 8);
    // The free button must not end this timer: the time left is still 600 further down.
    window.FreeButtonClick().Forget();

    Get<CurrencyService>().OverrideSkipCurrency("Soft");
    // The window still shows the price in the old currency, so this click only brings it up to
    // date and pays nothing. The next click is for Soft, where 7 is one less than 8.
    window.CompleteButtonClick().Forget();
    EXPECT_EQ(*window.CurrencyIcon, "icons/Soft");
    window.CompleteButtonClick().Forget();  // one coin short
    EXPECT_FALSE(window.IsClosing);
    EXPECT_EQ(rock->Get<IUpdatableEntity>().TimeLeft, 600);

    SetCurrency(Game, "Soft", 30);
    // The second click falls on a window that has already been paid: 30 - 8 = 22, where paying
    // twice would leave 14. Hard keeps its 20 because the currency changed before any payment.
    window.CompleteButtonClick().Forget();
    window.CompleteButtonClick().Forget();
    EXPECT_EQ(Held("Soft"), 22);
    EXPECT_EQ(Held("Hard"), 20);
    EXPECT_EQ(rock->Get<IUpdatableEntity>().TimeLeft, 0);
    ClearBoard(Game);
}

TEST_F(SharedWindowsTest, TheSkipWindowGoesWithItsEntityAndWhenCurrenciesAreLacking) {
    SetCurrency(Game, "Soft", 9);
    EntityPtr rock = PutBusy();
    auto& window = Show<InstantCompletePopupViewModel>();
    // Soft is covered with 9 for 5, but Wands is not. The click then closes the window and takes
    // nothing, not even the part that could be paid.
    window.Init(rock, {{"Soft", 5}, {"Wands", 1}}, {}, true);
    EXPECT_EQ(*window.Costs[1].ColorState, TextColorState::NotEnough);
    window.CompleteForCurrencies().Forget();
    EXPECT_TRUE(window.IsClosing);
    EXPECT_EQ(Held("Soft"), 9);

    // The first closing has to finish before the window is shown again, or the check at the end
    // could not tell which of the two closed it.
    Game.Wait(0.5f);
    Show<InstantCompletePopupViewModel>().Init(rock, {});
    ClearBoard(Game);
    Game.Wait(0.5f);
    EXPECT_FALSE(window.Owner().IsActive());
}

TEST_F(SharedWindowsTest, AChoiceKeepsItsPlaceInTheOfferAndCountsOnce) {
    auto& window = Show<CollectionChoicePopupViewModel>();
    window.Init(PutOffering("choice_1"));
    // Takes the error about the unknown item out of the list, so that it is accounted for here.
    EXPECT_EQ(std::exchange(Game.Errors, {}).size(), 1u);
    // Slot 1 has to give the two pieces of berry_2, although that reward is third in the offer.
    // The click on slot 0 comes too late, so no berry_1 lands.
    window.Rewards[1].OnClicked();
    window.Rewards[0].OnClicked();
    Game.Wait(1);
    EXPECT_EQ(OnBoard("berry_2"), 2);
    EXPECT_EQ(OnBoard("berry_1"), 0);
}

TEST_F(SharedWindowsTest, TheHigherInItsChainTheLargerAnItemIsDrawn) {
    auto& window = Show<CollectionChoicePopupViewModel>();
    window.FillChain("wand_1");
    std::string scales;
    for (auto* icon : window.Owner().AllBelow<EntityIconView>()) scales += Format("{0} ", icon->Owner().LocalScale().X);
    // The scale falls by 0.03 for each step down from the top of the chain, which is drawn at 1.
    // Only the last four are compared, so icons found before them may have other scales.
    EXPECT_TRUE(scales.ends_with("0.91 0.94 0.97 1 ")) << scales;
}

TEST_F(SharedWindowsTest, ASelectionKeepsItsMarksAndItsLimit) {
    EntityPtr chest = PutOffering("selection_1");
    auto& window = Show<SelectionCollectionViewModel>();
    // Taps the slots in the given order and writes one sign per slot, the status value being the
    // index into the string. The traces show x for a marked slot and # for one that cannot be
    // marked because the limit is reached.
    auto statesAfter = [&](std::initializer_list<int> taps) {
        for (int slot : taps) window.Slots[slot].OnClick();
        std::string states;
        for (const auto& slot : window.Slots) states += "-x#"[static_cast<int>(*slot->Status)];
        return states + (window.CanBuy ? " ready" : "");
    };
    window.Init(chest);
    // Two marks fill the limit, so the third tap does nothing. Taking the mark off slot 0 opens
    // slot 2 again, but one mark is not enough to buy.
    EXPECT_EQ(statesAfter({0, 1, 2}), "xx# ready");
    EXPECT_EQ(statesAfter({0}), "-x-");
    // Nothing is bought with a single mark. The second Init for the same chest still finds slot 1
    // marked, so one more tap makes the selection ready.
    window.BuyButtonClick();
    window.Init(chest);
    EXPECT_EQ(statesAfter({2}), "#xx ready");
    window.BuyButtonClick();
    Game.Wait(1);
    // Both amounts are packed into one number: two of berry_2 and one of berry_3 give 2 * 10 + 1.
    // The two errors come from the two calls of Init.
    EXPECT_EQ(OnBoard("berry_2") * 10 + OnBoard("berry_3"), 21);
    EXPECT_EQ(std::exchange(Game.Errors, {}).size(), 2u);
}

TEST_F(SharedWindowsTest, EachQuestionAboutAMagnetGetsOneAnswer) {
    auto& window = Show<MergesByMagnetViewModel>();
    // A new request answers the one before it with false, so no caller is left waiting. The second
    // click on confirm finds its question already answered.
    Task<bool> replaced = window.RequestConfirmation(SortType::Small, "berry_1");
    Task<bool> confirmed = window.RequestConfirmation(SortType::Big, "berry_1");
    window.OnConfirmButtonClicked();
    window.OnConfirmButtonClicked();
    Game.Wait(0.5f);
    EXPECT_FALSE(replaced.Result());
    EXPECT_TRUE(confirmed.Result());

    Task<bool> closed = Show<MergesByMagnetViewModel>().RequestConfirmation(SortType::Small, "berry_1");
    // Closing counts as a no, and a confirmation that comes afterwards cannot turn it into a yes.
    window.Close();
    window.OnConfirmButtonClicked();
    Game.Wait(0.5f);
    EXPECT_FALSE(closed.Result());
}

TEST_F(SharedWindowsTest, TheGiftOfAWindowLandsWhenItCloses) {
    auto gift = std::make_shared<RewardObject>();
    gift->Rewards = {{"berry_1", 2}};
    Get<GameState>().RewardObjects.push_back(gift);
    Get<IUIController>().OpenRewardObjectWindow().Forget();
    Game.Wait(1);
    // While its window is open the gift is in the game state but has no view on the map. Collect
    // closes the window, and the view follows within two frames.
    EXPECT_FALSE(gift->View);
    Player.Tap(Player.Find("Collect"));
    Game.Frames(2);
    EXPECT_TRUE(gift->View);
}

TEST_F(SharedWindowsTest, MoreFinishedQuestsKeepTheirWindowOpen) {
    QuestConfig quest;
    quest.Name = "res_Soft";
    // With std::as_const the array's elements become pointers to const QuestConfig instead of
    // pointers to a mutable one.
    const std::array quests{&std::as_const(quest)};
    auto& window = Show<DailyQuestFinishedPopupViewModel>();
    window.Init(quests);
    Game.Wait(1.3f);
    EXPECT_TRUE(Player.Sees("FlyingCheck"));
    // Added 1.3 seconds in, the second batch must be seen together with the first at 3.3 seconds,
    // and the window must be gone at 4.3.
    window.AddQuests(quests);
    Game.Wait(2);
    EXPECT_EQ(Player.CountSeen("Quest"), 2);
    Game.Wait(1);
    EXPECT_FALSE(window.Owner().IsActive());
}

TEST_F(SharedWindowsTest, FinishedQuestsStayBelowAWindowUntilItHasClosed) {
    QuestConfig quest;
    const std::array quests{&std::as_const(quest)};
    auto& window = Show<SettingsPopupViewModel>();
    auto& toast = Show<DailyQuestFinishedPopupViewModel>();
    toast.Init(quests);
    Game.Wait(0.5f);
    window.Close();
    // Two frames after Close the settings window is still on its way out, so the quests have to be
    // in their low position. Screen rectangles count from the bottom, which makes a small Top a
    // low one.
    Game.Frames(2);
    EXPECT_LT(Frame::Of(*toast.Owner().FindBelow("Quests")).ScreenRect().Top(), 200) << "it covers the title";
}

TEST_F(SharedWindowsTest, TheChainStripCountsCopiesAndOutlivesItsItem) {
    // Shows the strip over the item and joins the counts of its levels, with the item's own level
    // in brackets. The strip is looked for below the item's view, so it has to have moved there
    // from the item before.
    auto stripOver = [&](const EntityPtr& item) {
        Get<CommonEntityUIService>().Show(CommonEntityUIType::MergeChain, item->View.Get()).Forget();
        std::string counts;
        for (auto* level : item->View->Owner().AllBelow<MergeChainElementViewModel>())
            counts += level->IsCurrentEntity ? "[" + std::to_string(level->Count) + "]" : std::to_string(level->Count);
        return counts;
    };
    Put("berry_1", {5, 5});
    Put("berry_2", {5, 6});
    // The count includes the item itself: one berry_1, then two of berry_2 with the one just put,
    // then three levels with none. Comparing only the start leaves the rest of the chain free.
    EXPECT_TRUE(stripOver(Put("berry_2")).starts_with("1[2]000"));
    EXPECT_TRUE(stripOver(Put("wand_4", {7, 7})).starts_with("000[1]"));
    // The item under the strip is removed with the board, and the service must still be able to
    // show a strip over the next one.
    ClearBoard(Game);
    Game.Wait(1);
    EXPECT_TRUE(stripOver(Put("wand_1")).starts_with("[1]000"));
}

}  // namespace
