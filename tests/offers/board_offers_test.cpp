/*
 * Follows an offer that floats over the board from the roll that creates it to its removal. Events
 * from the board raise a saved chance or queue an offer, frames turn the queued offer into a view,
 * and the scripted player drags or taps that view. Time is game time, passed with Game.Wait.
 */
#include "board/merging/merge.h"
#include "engine/scene/object.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_root.h"
#include "offers/board/entity_offer_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/offer_configs.h"
#include "save/sections/entity_offers_data.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/views/offer_object_view.h"
#include "support/game/board_stage.h"
#include "support/game_fixture.h"

namespace game {
namespace {

using namespace engine;

class BoardOffersTest : public GameTest {
protected:
    EntityOfferService& Offers() { return Get<EntityOfferService>(); }
    const EntityOfferConfig& Config() { return *Get<IConfigManager>().Get<EntityOfferConfig>("board_house_dairy_2"); }
    auto& Views() { return Get<GameState>().SpawnedOffers; }
    // A request only queues the offer; the view exists once frames have run, hence the wait before
    // it is looked up.
    OfferObjectView& Float() {
        Offers().RequestOfferCreation({5, 6}, Config());
        Game.Wait(1);
        return *Views().at(0);
    }
};

TEST_F(BoardOffersTest, OnlyABigMergeRollsAndEachMissRaisesTheChance) {
    ClearBoard(Game);
    EntityPtr part = PutEntity(Game, {5, 6}, "house_dairy_2");
    EntityOffersData& saved = *Get<EntityOffersDataProvider>().Data;
    // A chance of zero can't succeed, so the roll below is sure to miss. One part doesn't roll at
    // all, while two raise the chance to 0.05.
    saved.CurrentProbability = 0;
    Get<IEventRouter>().Trigger<MergeEvent>(Merge({part}));
    EXPECT_EQ(saved.CurrentProbability, 0);
    Get<IEventRouter>().Trigger<MergeEvent>(Merge({part, part}));
    EXPECT_FLOAT_EQ(saved.CurrentProbability, 0.05f);

    // A chance above 1 can't miss. An activation rolls too, and its success sets the chance to 0.1
    // and queues one offer.
    saved.CurrentProbability = 2;
    Get<IEventRouter>().Trigger<EntityActivatedEvent>(part);
    EXPECT_FLOAT_EQ(saved.CurrentProbability, 0.1f);
    EXPECT_EQ(saved.MergeCategory, 1);
    EXPECT_EQ(Get<GameState>().OffersToSpawn.size(), 1u);
}

TEST_F(BoardOffersTest, AnItemHasOneOfferAtATimeAndRestsAfterIt) {
    Offers().RequestOfferCreation({5, 6}, Config());
    // The item is taken as soon as the request is queued, before there is a view.
    EXPECT_FALSE(Offers().CanCreateOffer(Config()));
    Game.Wait(1);
    EXPECT_FALSE(Offers().CanCreateOffer(Config()));
    Offers().RemoveOfferView(*Views().at(0));
    // The rest counts from the removal: 590 seconds are too few, 601 are enough.
    Game.Wait(590);
    EXPECT_FALSE(Offers().CanCreateOffer(Config()));
    Game.Wait(11);
    EXPECT_TRUE(Offers().CanCreateOffer(Config()));
}

TEST_F(BoardOffersTest, ItFollowsADragWhichEndsWhenItIsGone) {
    // A Ref turns false when its object is destroyed, which is checked further down.
    Ref<OfferObjectView> view = Float();
    Vector3 home = view->Owner().Position();
    Vector2 grip = Player.Reach(home);
    Player.Down(grip);
    Player.MoveTo(grip + Vector2{80, 0});
    EXPECT_GT(view->Owner().Position().X, home.X + 1);
    EXPECT_TRUE(Get<CameraRoot>().InputProcessor->IsBlocked());

    // The finger is still down, so the removal itself has to end the drag and give the camera its
    // input back.
    Offers().RemoveOfferView(*view);
    Game.Wait(1);
    EXPECT_FALSE(view);
    EXPECT_FALSE(Get<CameraRoot>().InputProcessor->IsBlocked());
    Player.Up();
}

TEST_F(BoardOffersTest, ItRestsUnderItsWindowAndStaysForAPlayerWhoIsShort) {
    // One coin less than the price, so that the payment is refused by the narrowest margin.
    SetCurrency(Game, "Soft", Config().PriceValue - 1);
    Vector3 home = Float().Owner().Position();
    Player.Tap(Player.Reach(home));
    Game.Wait(40);
    // Forty seconds under the open window neither move the offer nor use it up.
    EXPECT_EQ(Views().at(0)->Owner().Position(), home);
    Player.Tap(Player.Find("Pay"));
    Game.Wait(1);
    EXPECT_EQ(Views().size(), 1u);
    EXPECT_TRUE(Player.Sees("Stall/Panel"));
}

}  // namespace
}  // namespace game
