/*
 * Plays the manufacturing window with simulated taps and drags and compares what it shows and pays
 * with the stored state of the houses. Tests open the window, act, and let Settle run until
 * animations and follow-up windows are through, because level rewards are paid while the progress
 * bar moves. The last test makes thousands of random moves and keeps its own books on ingredients,
 * goods, points and coins. At the end these have to agree with the wallet, the gifts and the
 * levels.
 */
#include <map>

#include "engine/random/random.h"
#include "features/buildings/decorating/decorating_service.h"
#include "features/manufacturing/manufacturing_helper_service.h"
#include "features/manufacturing/ui/goods/available_item_view_model.h"
#include "features/manufacturing/ui/line/queue_item_view_model.h"
#include "features/manufacturing/ui/window/manufacturing_popup_animations_controller.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_router.h"
#include "manufacturing_fixture.h"
#include "map/levels/i_map_loading_queue_service.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "simulation/rewards/reward_object.h"

namespace game {
namespace {

// Adds two readings of the queue in the same text form, one from the window and one from the data,
// so that a plain comparison shows where they differ. The rest gets windows that open on top out
// of the way.
class ManufacturingWindow : public ManufacturingTest {
protected:
    // "goods_bun,_,-": a filled, a free and a hidden tray.
    std::string Trays() {
        using enum QueueItemViewModel::ItemState;
        std::string text;
        for (const auto& tray : Window().QueueItems())
            text += (tray->State() == Filled ? tray->Config->Id : tray->State() == Idle ? "_" : "-") + ",";
        return text;
    }
    // Works out from the house's data what Trays should read from the window. Rank 2 gives three
    // trays; with nothing queued and two usable places that is "_,_,-,".
    static std::string TraysOf(const EntityPtr& house) {
        std::string text;
        const std::vector<std::string>& queued = Line(house).QueuedGoods;
        const int usable = ManufacturingService::GetTotalQueueSlotsCount(*house);
        for (int i = 0; i <= house->Get<HouseComponent>().Rank; ++i)
            text += (i < std::ssize(queued) ? queued[i] : i < usable ? "_" : "-") + ",";
        return text;
    }
    // Adds up amounts and not gifts: one gift with 2 and another with 1 of the same id give 3.
    int InGifts(std::string_view id) {
        int count = 0;
        for (const auto& gift : Get<GameState>().RewardObjects) {
            for (const RewardEntry& reward : gift->Rewards) count += reward.ResourceID == id ? reward.Amount : 0;
        }
        return count;
    }
    // Closes the window over the workroom, if there is one.
    bool IsOtherOpen() { return Player.CountSeen("Panel") > (Player.Sees("Manufacturing/Panel") ? 1 : 0); }
    // Taps at most one button per call and returns true whenever another window was open, so
    // callers know to look again.
    bool AnswerOtherWindow() {
        if (!IsOtherOpen()) return false;
        Game.Wait(0.4f);
        // The order decides what happens: an offer to buy missing ingredients is accepted, and
        // closing is the last resort.
        for (const char* button : {"Content/Ok", "Content/Collect", "Ways/Buy", "Panel/Close"}) {
            if (IsOtherOpen() && Player.Sees(button)) return Tap(button), Game.Wait(0.6f), true;
        }
        // A window with none of these buttons in sight, perhaps still on its way in or out, also
        // counts as open.
        return true;
    }
    // Waits at least once, then goes on as long as another window had to be answered or the window
    // is blocked or animating. Answering comes first in the condition, since a window on top may
    // be what holds up the rest.
    void Settle() {
        do Game.Wait(2.5f);
        while (AnswerOtherWindow() || Window().InputBlockerActive || Window().AnimationInProgress);
    }
};

TEST_F(ManufacturingWindow, AMovingBarPaysNeitherAnotherHouseNorBehindAClosedWindow) {
    Line(Bakery()).CurrentProgress = 45;
    // The dairy's bar already stands where it belongs, so the bar in motion is the bakery's. Were
    // its end credited to the house in view, the dairy would gain a level.
    Line(Dairy()).CurrentProgress = Line(Dairy()).VisualProgress = 35;
    Open(Bakery());
    Tap("NextHouse");
    Game.Wait(2);
    Tap("NextHouse");
    Tap("Panel/Close");
    Game.Wait(2);
    EXPECT_EQ(Line(Dairy()).CurrentLevel + Line(Bakery()).CurrentLevel, 0);

    Open(Bakery());
    Settle();
    EXPECT_EQ(Line(Bakery()).CurrentLevel, 1);
    // The first level takes 30 of the 45 points, which leaves 15. Its reward is the second recipe.
    EXPECT_EQ(Line(Bakery()).VisualProgress, 15);
    EXPECT_FALSE(Window().AvailableItems()[1]->IsLocked);
}

TEST_F(ManufacturingWindow, AllLevelsArePaidInTurnAndTheLastTwoRepeat) {
    const int coins = Held("Soft");
    // The first six levels take 1350 points. After them two rewards take turns, so levels 6, 7 and
    // 8 cost 400, 500 and 400, and 7 points are left at level 9.
    Line(Bakery()).CurrentProgress = 1350 + 400 + 500 + 400 + 7;
    Open(Bakery());
    Settle();
    // The restart makes the checks below read what was saved and not what was still in memory.
    Game.Restart();
    EXPECT_EQ(Line(Bakery()).CurrentLevel, 9);
    EXPECT_EQ(Line(Bakery()).CurrentProgress, 7);
    EXPECT_EQ(Line(Bakery()).UnlockedGoods.size(), 4u);
    EXPECT_EQ(Held("Soft"), coins + 40 + 2 * 120);
    EXPECT_EQ(InGifts("chest_2"), 2);
    // Gifts from several levels are gathered in one object.
    EXPECT_EQ(Get<GameState>().RewardObjects.size(), 1u);
    bool hasOutfit = false;
    for (const Decoration& look :
         std::ranges::find(Get<DecoratingService>().DecoratingGroups(), "char_bruno", &DecorationGroup::Id)
             ->Decorations)
        hasOutfit |= look.IsOpen() && !look.IsDefault();
    EXPECT_TRUE(hasOutfit);
}

TEST_F(ManufacturingWindow, ASlotEarnedWhileItIsOpenGetsItsTray) {
    Open(Dairy());
    // Changes the rank without telling the window, which has to notice it with the next order.
    Dairy()->Get<HouseComponent>().Rank = 2;
    Drop("goods_butter");
    Settle();
    // The butter has gone to the machine, so both usable trays are free and the third stays
    // hidden.
    EXPECT_EQ(Trays(), "_,_,-,");
}

TEST_F(ManufacturingWindow, ALessonConfinesTheDragAndForcesThePurchase) {
    Get<ManufacturingHelperService>().UnlockNewGoods("goods_pie");
    Open(Bakery());
    // The number is a place in the list of goods: 1 is the pie, so the bun at 0 can't be dragged.
    Window().PopupLocker().SetAvailableDragItems({1});
    Window().PopupLocker().SetForceBuyIngredients(true);
    Drop("goods_bun");
    EXPECT_FALSE(Player.Sees("BuyIngredients/Panel"));
    Drop("goods_pie");
    // Settle presses the buy button of the window that the lesson forces open. The ingredients
    // cost 4 gems although the stock is full, and the apples end where they began.
    Settle();
    EXPECT_EQ(Line(Bakery()).GoodsInProgress, "goods_pie");
    EXPECT_EQ(Held("Apple"), kPlenty);
    EXPECT_EQ(Held("Hard"), kPlenty - 4);
}

TEST_F(ManufacturingWindow, ATravelClosesItAndLeavesTheGiftAtHome) {
    Open(Bakery());
    Drop("goods_bun");
    Drop("goods_bun");
    Pass(31);
    Game.Frames(2);
    // Goes away and comes back. On both levels the gifts in view must match the stored ones in
    // number.
    for (const char* level : {"ZooLevel", "MainLevel"}) {
        Get<IMapLoadingQueueService>().Load(level).Forget();
        Game.Wait(8);
        EXPECT_FALSE(Player.Sees("Manufacturing/Panel"));
        EXPECT_EQ(Get<GameState>().SpawnedRewards.size(), Get<GameState>().RewardObjects.size());
        Pass(60);
    }
    EXPECT_EQ(InGifts("goods_bun"), 1);
    // The first bun was done with the window open and became a gift. The second was done after the
    // window had closed, so it waits on the shelf.
    EXPECT_EQ(Line(Bakery()).CompletedGoods.size(), 1u);
}

TEST_F(ManufacturingWindow, ALevelWithANewOrderPresentsIt) {
    Get<IEventRouter>().Trigger<PlayerLevelChangedEvent>(8);
    Game.Wait(2);
    // The level-up window may come first and would hold back the one with the new products.
    if (Player.Sees("LevelUp/Panel")) Tap("Collect");
    Game.Wait(3);
    EXPECT_TRUE(Player.Sees("NewProducts/Panel"));
    EXPECT_EQ(Player.CountSeen("Novelty"), 2);
}

TEST_F(ManufacturingWindow, RandomFingersLoseAndDoubleNothing) {
    auto& catalogue = Get<ManufacturingHelperService>();
    Dairy()->Get<HouseComponent>().Rank = 3;
    // So few apples run out soon, which brings the windows for missing ingredients into play.
    SetCurrency(Game, "Apple", 10);
    // The test's own books: orders per goods, ingredients by recipe, ingredients that left the
    // wallet, the last amount seen of each, and points per house id.
    std::map<std::string, int> ordered, needed, taken, seen, points;
    DisposableCollection subscriptions;
    Get<IEventRouter>()
        .Get<ManufacturingGoodsAddedToQueueEvent>()
        .Subscribe([&](const EntityPtr& house) {
            // Relies on the event coming while the new goods are still last in the queue, before
            // they can move on to the machine.
            const GoodsConfig& goods = catalogue.GetGoodsConfig(Line(house).QueuedGoods.back());
            ++ordered[goods.Id];
            points[house->Id()] += goods.ManufacturingProgress;
            for (size_t i = 0; i < goods.ResourcesIds.size(); ++i)
                needed[goods.ResourcesIds[i]] += goods.ResourcesValues[i];
        })
        .AddTo(subscriptions);
    for (const char* id : {"Corn", "Apple", "Milk", "Egg"}) seen[id] = Held(id);
    engine::Tracked listener;
    Get<IWallet>().OnCurrencyChanged.Add(listener, [&](const std::string& id) {
        // Counts falls and ignores rises: 10 to 7 adds 3, while 7 to 12 after a purchase adds 0.
        // The exchange also stores the new amount for the next call.
        if (seen.contains(id)) taken[id] += std::max(0, std::exchange(seen[id], Held(id)) - Held(id));
    });
    int coins = Held("Soft");

    engine::Random whim;
    // A fixed seed repeats the same moves, so the move number in a failure message can be found
    // again.
    whim.Seed(26);
    Open(Bakery());
    for (int move = 0; move < 3000; ++move) {
        if (AnswerOtherWindow()) continue;
        // "Show me" has moved the view to the corn and closed the window.
        if (!Player.Sees("Manufacturing/Panel")) Open(Service().Houses()[whim.Below(0, 2)]);
        const engine::Vector2 anywhere{whim.Between(40.f, 500.f), whim.Between(100.f, 700.f)};
        const auto& items = Window().AvailableItems();
        // Out of 100 moves about 40 drag goods, 20 tap, 6 change house, 10 pass time, 2 close the
        // window and 3 compare the trays. The other 19 just run frames.
        const int choice = whim.Below(0, 100);
        if (choice < 40) {
            const auto& item = items[whim.Below(0, 4)];
            if (!item->IsLocked) Player.Drag(Player.Find("Goods/" + item->Config->Id), anywhere);
        } else if (choice < 60) {
            // One tap in four goes anywhere, as do those made while no skip button is in sight.
            // The others press skip.
            Player.Tap(whim.Below(0, 4) == 0 || !Player.Sees("Skipping/Skip") ? anywhere
                                                                              : Player.Find("Skipping/Skip"));
        } else if (choice < 66) {
            Tap("NextHouse");
        } else if (choice < 76) {
            Pass(whim.Between(0.f, 900.f));
        } else if (choice < 78) {
            Tap("Manufacturing/Panel/Close");
            Game.Wait(0.3f);
            // The tap on close may have been swallowed by a blocked window, so it is opened again
            // only if it has gone.
            if (!Player.Sees("Manufacturing/Panel")) Open(Service().Houses()[whim.Below(0, 2)]);
        } else if (choice < 81) {
            Settle();
            // Goods that have just been started are still flying to their tray.
            if (!Window().AnimationsController().StartAnimationActive()) {
                ASSERT_EQ(Trays(), TraysOf(Window().House())) << "after move " << move;
            }
        }
        // Between 0 and 5 frames let the next move fall into the middle of an animation.
        Game.Frames(whim.Below(0, 6));
        for (const EntityPtr& house : Service().Houses())
            ASSERT_GE(ManufacturingService::GetFreeQueueSlotsCount(*house), 0);
    }

    Settle();
    // A day is enough to finish what is queued. The rounds through the houses then hand over goods
    // and pay levels, which needs the window open on the house.
    Pass(24 * 3600);
    for (int house = 0; house < 3; ++house) {
        Settle();
        Tap("NextHouse");
    }
    // Equal books mean that no ingredient was taken twice or without an order, and that no order
    // went through unpaid.
    EXPECT_EQ(taken, needed);
    // Two houses with four recipes each: if one were missing, the run would have tested less than
    // it should.
    EXPECT_EQ(ordered.size(), 8u);
    for (const auto& [id, count] : ordered) EXPECT_EQ(InGifts(id), count) << id;
    for (const EntityPtr& house : Service().Houses()) {
        const auto& config = house->ConfigAs<HouseConfig>();
        int paid = 0;
        // Adds up the price of the levels reached. With the points left over it must equal the
        // points of the orders, so none were lost or counted twice.
        for (int level = 0; level < Line(house).CurrentLevel; ++level) {
            const auto* reward = Get<IConfigManager>().Get<ManufacturingRewardConfig>(
                level < 6 ? config.ProgressRewards[level] : config.CycleProgressRewards[level % 2]);
            paid += reward->RequiredCurrency;
            if (!reward->RewardIDs.empty() && reward->RewardIDs[0] == "Soft") coins += reward->RewardCounts[0];
        }
        EXPECT_EQ(paid + Line(house).CurrentProgress, points[house->Id()]);
        EXPECT_EQ(Line(house).UnlockedGoods.size(), 4u);
    }
    EXPECT_EQ(Held("Soft"), coins);
}

}  // namespace
}  // namespace game
