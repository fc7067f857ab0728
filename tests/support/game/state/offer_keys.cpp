/*
 * Reports offers to tests: the status of each, the savings in piggy banks, and the items offered
 * on the board. The first two come from the saved offers, the last from the views in GameState.
 */
#include "engine/strings/format.h"
#include "save/config/liveops/offer_configs.h"
#include "save/sections/offers_data.h"
#include "simulation/game_state.h"
#include "simulation/views/offer_object_view.h"
#include "support/game/game_run.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

// {id: status}
STATE_KEY("offers", Passing) {
    const OffersData& saved = *run.Get<OffersDataProvider>().Data;
    Json statuses = Json::Object();
    // Completed offers go in first, so one that is also active ends up with its active status.
    for (const std::string& id : saved.CompletedOffers) statuses[id] = ToText(OfferStatus::Finished);
    for (const auto& record : saved.ActiveOffers) statuses[record->ID] = ToText(record->Status);
    return statuses;
}

// {id: amount}
STATE_KEY("savings", Passing) {
    Json savings = Json::Object();
    for (const auto& record : run.Get<OffersDataProvider>().Data->ActiveOffers) {
        // Only piggy banks have savings, so other active offers are left out instead of showing
        // zero.
        if (const auto* piggy = dynamic_cast<const PiggyBankOfferData*>(record.get()))
            savings[piggy->ID] = piggy->Progress;
    }
    return savings;
}

// The offered items.
STATE_KEY("boardOffers", Passing) {
    std::vector<std::string> items;
    for (const auto& view : run.Get<GameState>().SpawnedOffers) items.push_back(view->OfferConfig->TriggerValue);
    return Json::List(items.begin(), items.end());
}
