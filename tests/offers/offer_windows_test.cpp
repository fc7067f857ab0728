/*
 * Plays offers through their windows: it launches them, taps their buttons, lets their time run
 * out and checks what the player receives. SetUp adds small offers to the shipped config, and the
 * helpers pass a moment after each action so that windows can open or close. Many tests turn on
 * the order of three things: the window opening, the offer's time ending and the player's tap.
 * Outcomes are read from the wallet, the reward objects and the saved status of the offer.
 */
#include "economy/energy/i_energy_generator_service.h"
#include "engine/strings/strings.h"
#include "features/floating/i_floating_ad.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/framework/machine/activateable_utils.h"
#include "offers/floating_ad/floating_ad_popup_view_model.h"
#include "offers/machine/offers_service.h"
#include "offers/piggy_bank/piggy_bank_offer_processor.h"
#include "offers/ui/offers_ui_service.h"
#include "offers/ui/overlay/offer_info_controller.h"
#include "offers/ui/overlay/window_offer_info_view_model.h"
#include "offers/ui/rewards/reward_tiles.h"
#include "offers/ui/windows/standard_offer_windows.h"
#include "save/config/config_manager.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "save/wallet/i_wallet.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/time/i_time_service.h"
#include "support/game/board_stage.h"
#include "support/game/offer_stage.h"
#include "support/game_fixture.h"
#include "support/shipped_config.h"
#include "ui/layers/ui_layer_service.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/sequence/ui_service.h"
#include "ui/view_models/icon_path.h"
#include "ui/windows/i_ui_manager.h"

namespace game {
namespace {

using namespace engine;

class OfferWindowsTest : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        // The offers of the ordinary game are put aside first, so that their windows don't mix
        // with those launched here.
        SkipOffers(Game);
        Get<ConfigManager>().Load(ShippedConfigWith(R"([
            {"$type": "OfferConcreteConfig", "Id": "any", "ProductId": "p", "PlacementId": "Row", "ContentIds": ["IngredientPart_1"], "ContentAmount": [1]},
            {"$type": "OfferConcreteConfig", "Id": "gems", "PlacementId": "Row", "ContentIds": ["Hard"], "ContentAmount": [1]},
            {"$type": "OfferConcreteConfig", "Id": "paid", "ProductId": "p", "PlacementId": "Row", "ContentIds": ["Hard"], "ContentAmount": [1]},
            {"$type": "OfferConcreteConfig", "Id": "lost", "PlacementId": "Nowhere", "ContentIds": ["Hard"], "ContentAmount": [9]},
            {"$type": "OfferCommonConfig", "Id": "drawn", "IslandIds": ["Main"], "ConcreteOfferIds": ["any"], "Duration": 5, "MaxRepeatCount": -1,
             "RepeatingByTrigger": true, "ActivationTriggers": ["Date"], "WindowName": "ZooOfferPopup"},
            {"$type": "OfferCommonConfig", "Id": "once", "IslandIds": ["Main"], "ConcreteOfferIds": ["gems"], "MaxRepeatCount": 1},
            {"$type": "OfferCommonConfig", "Id": "brief", "IslandIds": ["Main"], "ConcreteOfferIds": ["paid"], "Duration": 60, "MaxRepeatCount": 1},
            {"$type": "OfferCommonConfig", "Id": "both", "Type": "Choose", "IslandIds": ["Main"], "ConcreteOfferIds": ["gems", "gems"], "Duration": 60},
            {"$type": "OfferCommonConfig", "Id": "one", "Type": "Choose", "IslandIds": ["Main"], "ConcreteOfferIds": ["gems", "lost"], "Duration": 60},
            {"$type": "OfferChainConfig", "Id": "short", "Type": "Chain", "IslandIds": ["Main"], "ConcreteOfferIds": ["gems", "gems"],
             "Duration": 60, "Cooldown": 600, "MaxRepeatCount": -1, "MaxScores": 20, "StepScores": 10, "RewardIds": ["Hard"],
             "RewardAmount": [10], "RewardScoresCost": [5], "MainRewardIds": ["Hard"], "MainRewardAmount": [100]},
            {"$type": "PiggyBankOfferConfig", "Id": "piggy", "Type": "PiggyBank", "IslandIds": ["Main"], "ConcreteOfferIds": ["gems"],
             "Duration": 60, "Cooldown": 600, "MaxRepeatCount": -1, "ShowOnFinish": true, "SavingResourceID": "Hard",
             "ProgressListenerClass": "MergeProgressListener"}])"));
        // The service has to take in the records anew, because the config has just been replaced.
        Offers().LoadConfigs();
        SetCurrency(Game, "Hard", 0);
    }

    OffersService& Offers() { return Get<OffersService>(); }
    void Launch(const char* id) {
        Offers().Launch(id);
        Game.Wait(1);
    }
    void Press(const char* name, float seconds = 1) {
        Player.Tap(Player.Find(name));
        Game.Wait(seconds);
    }
    // Moves the clock in one jump instead of running the frames of the whole span. The second
    // afterwards lets the game notice it.
    void Leap(int seconds) {
        Game.Clock.Move(TimeSpan::FromSeconds(seconds));
        Game.Wait(1);
    }
    void CloseAll() {
        Get<UILayerService>().CloseAll();
        Game.Wait(1);
    }
    int Gems() { return Get<IWallet>().GetCurrencyAmount("Hard"); }
    // The offer must already have an entry in the saved data, so launch it first.
    OfferStatus StatusOf(const char* id) { return Get<OffersDataProvider>().Data->Find(id)->Status; }
};

TEST_F(OfferWindowsTest, APlaceholderIsGrantedAsItIsShown) {
    Get<MapLevelDataProvider>().Data->Level = 9;
    std::set<std::string> seen;
    for (int round = 0; round < 6; ++round) {
        Launch("drawn");
        ASSERT_TRUE(Player.Sees("ZooOffer/Panel"));
        auto& window = Get<IUiManager>().InstanceOf<ZooOfferStandardPopupViewModel>();
        // The icon is read before the purchase, since it is the promise that the gift is compared
        // with below.
        std::string shown = window.Owner().GetBelow<OfferContentItem>()->ItemIcon;
        Press("Content/Take");
        Press("Collect", 2);
        // Gifts stay on the board unopened, so there is one more after each round.
        ASSERT_EQ(std::ssize(Get<GameState>().RewardObjects), round + 1) << shown;
        const RewardObject& gift = *Get<GameState>().RewardObjects.back();
        EXPECT_TRUE(gift.View) << "it isn't on the board";
        EXPECT_EQ(IconPathOf(Get<IConfigManager>(), gift.Rewards.at(0).ResourceID), shown);
        seen.insert(shown);
        // Ten seconds outlast the offer's five, so that it can be launched again in the next
        // round.
        Leap(10);
    }
    // Six rounds must show at least two different things, which proves that the placeholder is
    // drawn anew and not fixed once.
    EXPECT_GT(seen.size(), 1u);
}

TEST_F(OfferWindowsTest, WhatLiesOpenWhenItsTimeIsOverCanStillBeTaken) {
    Get<MapLevelDataProvider>().Data->Level = 20;
    Get<OffersDataProvider>().Data->CompletedOffers.clear();
    // An offer may pay into the wallet or with a reward object. The text of both together changes
    // in either case, so the loop needn't know which.
    auto hasNow = [this] {
        Json state = StateOf(Game);
        return state["wallet"].ToText() + state["rewardObjects"].ToText();
    };
    for (const OfferCommonConfig* offer : Get<IConfigManager>().Get<OfferCommonConfig>()) {
        // Keeps the shipped offers that repeat on the main island. The prefix also leaves out the
        // records added in SetUp, such as "drawn" and "short".
        if (offer->OneTime() || !offer->RunsOn(MapLevelType::Main) || !offer->Id.starts_with("offer_")) continue;
        SCOPED_TRACE(offer->Id);
        // Launch conditions depend on the time, so the clock moves on by whole days until they
        // hold.
        while (!ActivateableUtils::CanLaunchNow(*offer, {}, Get<ITimeService>().Current()).CanLaunch)
            Leap(Constants::kSecondsPerDay);
        Launch(offer->Id.c_str());
        // A piggy bank starts without savings, so it is filled to its most before it is offered
        // for sale.
        if (auto* piggy = Offers().TryGetProcessor<PiggyBankOfferProcessor>(offer->Id))
            piggy->SetProgress(piggy->Config().MaxResourceAmount);
        // Repeated with a second in between, so that a window which opens after another has closed
        // is closed too.
        for (int layer = 0; layer < 3; ++layer) CloseAll();
        Get<OffersUIService>().ShowOnTap(*offer, true);
        Game.Wait(1);
        // One second more than the duration: the offer's time ends while its window is open.
        Leap(offer->Duration + 1);
        const std::string before = hasNow();
        ASSERT_TRUE(Player.Sees("Take"));
        Press("Take");
        EXPECT_NE(hasNow(), before);
        for (int layer = 0; layer < 3; ++layer) CloseAll();
        // The offer goes to its cooldown once its window is closed.
        EXPECT_EQ(StatusOf(offer->Id.c_str()), OfferStatus::Cooldown);
    }
}

TEST_F(OfferWindowsTest, OneThatALessonLetsInCanStillBeTakenWhenItsTimeIsOver) {
    // Launched without the helper, whose wait would let frames run before the special queue is
    // added.
    Offers().Launch("drawn");
    Get<IGameSequenceService>().PushToAdditionalQueue(std::array{Constants::UI::kSpecial});
    Game.Wait(1);
    // Six seconds outlast the offer's five while its window is open.
    Leap(6);
    Press("Content/Take");
    Press("Collect", 2);
    EXPECT_EQ(Get<GameState>().RewardObjects.size(), 1u);
}

TEST_F(OfferWindowsTest, OneThatIsOverBeforeItsTurnOpensNoWindow) {
    Launch("brief");
    Launch("both");
    // "brief" has its window open and "both" waits behind it. After 61 seconds both are over: the
    // open window still pays its one gem, while the other has lost its turn. That leaves one gem
    // and no panel.
    Leap(61);
    Press("Content/Take");
    Press("Collect", 2);
    EXPECT_EQ(Gems(), 1);
    EXPECT_FALSE(Player.Sees("Panel"));
}

TEST_F(OfferWindowsTest, ACardNeverKeepsTheVariantOfAnotherOffer) {
    Launch("both");
    EXPECT_EQ(Player.CountSeen("Take"), 2);
    Press("Panel/Close");
    // "one" also has two variants, but "lost" names a placement that the window lacks. The second
    // card was filled by "both" a moment ago and must now be hidden, which leaves one button.
    Launch("one");
    EXPECT_EQ(Player.CountSeen("Take"), 1);
}

TEST_F(OfferWindowsTest, AChainThatEndsUnderItsWindowGivesWhatIsDueMainRewardFirst) {
    Launch("short");
    // Two purchases give 2 gems and 20 points. That is the most, so the main reward of 100 is due,
    // and so is the 10 that costs 5 points.
    Press("Take");
    Press("Take");
    Leap(61);
    Press("Panel/Close");
    // 2 + 100 + 10, already in the wallet before any box is collected.
    EXPECT_EQ(Gems(), 112);
    EXPECT_TRUE(Player.Sees("RewardBox/Panel"));
    for (int tap = 0; tap < 3; ++tap) Press("Collect", 2);
    EXPECT_FALSE(Player.Sees("Panel"));
    EXPECT_EQ(StatusOf("short"), OfferStatus::Cooldown);
}

TEST_F(OfferWindowsTest, APiggyBankAsksAtItsLastShowAndThenRests) {
    Launch("piggy");
    // The first close, with time left, asks nothing. After the end the offer shows itself once
    // more, and closing that window brings up a question.
    Press("Panel/Close");
    Leap(61);
    Press("Panel/Close");
    Press("Buttons/Confirm");
    // Confirm keeps the window open, so the offer still waits for its last show. Cancel lets it
    // go, and only then does the cooldown begin. Nothing was bought, so no gems arrive.
    EXPECT_EQ(StatusOf("piggy"), OfferStatus::WaitingLastShow);
    Press("Panel/Close");
    Press("Buttons/Cancel");
    EXPECT_FALSE(Player.Sees("Panel"));
    EXPECT_EQ(StatusOf("piggy"), OfferStatus::Cooldown);
    EXPECT_EQ(Gems(), 0);
}

TEST_F(OfferWindowsTest, TheOverlaysButtonClosesTheWindowBelowAfterItsQuestion) {
    // Set on the window's own instance before the launch, so that the overlay has its close button
    // when the window opens.
    Get<IUiManager>()
        .InstanceOf<GeneralStandardPopupViewModel>()
        .Owner()
        .Get<OfferInfoController>()
        ->InfoData.ShowCloseButton = true;
    Launch("once");
    // The offer contains only Hard, and of the two balances only the gems are seen.
    EXPECT_TRUE(Player.Sees("OwnGems") && !Player.Sees("OwnCoins"));
    Press("Leave");
    // Confirm returns to the offer, so Leave can be pressed again; Cancel then closes the window
    // and its overlay. The offer allows one run, so it ends among the completed ones.
    Press("Buttons/Confirm");
    Press("Leave");
    Press("Buttons/Cancel");
    EXPECT_FALSE(Player.Sees("Panel") || Player.Sees("Leave"));
    EXPECT_EQ(Get<OffersDataProvider>().Data->CompletedOffers.back(), "once");
}

TEST_F(OfferWindowsTest, AnAdFloatingGivesTheRewardOfTheSlotAndRestsMeanwhile) {
    // Writes down the calls it gets in one string, so a single comparison checks both their kind
    // and their order.
    struct Floating : IFloatingAd {
        std::vector<std::string> Ids{"berry_3", "flower_3"};
        std::string Story;
        std::span<const std::string> Rewards() const override { return Ids; }
        bool IsUsed() const override { return false; }
        void StopMovement() override { Story += "stop "; }
        void StartMovement() override { Story += "start "; }
        void BuyFromAd(const std::string& id) override { Story += id; }
    };
    auto floating = std::make_shared<Floating>();
    auto open = [&] {
        Get<UIService>().ShowWindow<FloatingAdPopupViewModel>([&](auto& window) { window.SetView(floating); });
        Game.Wait(1);
    };
    open();
    Press("Panel/Close");
    open();
    // The second slot belongs to index 1, which is flower_3. Seven seconds leave time for the ad
    // to end.
    Press("Second/Right/Ad/Watch", 7);
    // Opening stops the movement and closing starts it again. After the second opening only the
    // purchase follows, with no new start.
    EXPECT_EQ(floating->Story, "stop start stop flower_3");

    // With one reward left the second slot has nothing to show: it is hidden and an error is
    // logged.
    floating->Ids.pop_back();
    open();
    EXPECT_FALSE(Player.Sees("Second"));
    // The exchange also takes the expected error out of the game's list.
    EXPECT_EQ(Join(std::exchange(Game.Errors, {}), "\n"), "Can't find reward for slot with index 1");
}

}  // namespace
}  // namespace game
