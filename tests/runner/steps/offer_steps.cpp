#include "engine/scene/object.h"
#include "offers/board/entity_offer_service.h"
#include "offers/i_offers_service.h"
#include "offers/piggy_bank/piggy_bank_offer_processor.h"
#include "runner/scenario.h"
#include "save/config/i_config_manager.h"
#include "simulation/game_state.h"
#include "simulation/views/offer_object_view.h"
#include "support/game/offer_stage.h"

using namespace game;

// Launches an offer as its triggers do.
STEP("launch offer") {
    scenario.Run.Get<IOffersService>().Launch(step.Word());
    scenario.Run.Wait(0.1f);
    scenario.MakeMoves();
    scenario.Run.Wait(1.5f);
}

STEP("tap board offer") {
    const auto& offers = scenario.Run.Get<GameState>().SpawnedOffers;
    Require(!offers.empty(), "there is no board offer");
    scenario.Hands.Tap(scenario.Hands.Reach(offers.front()->Owner().Position()));
}

STEP("save") {
    int amount = static_cast<int>(step.Number());
    Require(step.Take("in"), "write: save 10 in offer_piggy_1");
    auto* piggy = scenario.Run.Get<IOffersService>().TryGetProcessor<PiggyBankOfferProcessor>(step.Word());
    Require(piggy, "there is no such piggy bank");
    piggy->AddProgress(amount);
}

STEP("float offer") {
    const auto* offer = scenario.Run.Get<IConfigManager>().Get<EntityOfferConfig>(step.Word());
    Require(offer, "there is no such board offer");
    scenario.Run.Get<EntityOfferService>().RequestOfferCreation(step.Cell(), *offer);
    scenario.Run.Wait(1.5f);
}

STEP("no offers") { SkipOffers(scenario.Run); }
