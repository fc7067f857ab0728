/*
 * Adds the Id of each configured offer to the completed ones, then marks the game state as dirty
 * and runs one frame.
 */
#include "support/game/offer_stage.h"

#include "save/config/i_config_manager.h"
#include "save/config/liveops/offer_configs.h"
#include "save/sections/offers_data.h"
#include "simulation/game_state.h"
#include "support/game/game_run.h"

using namespace game;

void SkipOffers(GameRun& run) {
    for (const auto* offer : run.Get<IConfigManager>().Get<OfferCommonConfig>())
        run.Get<OffersDataProvider>().Data->CompletedOffers.push_back(offer->Id);
    run.Get<GameState>().IsDirty = true;
    run.Frames(1);
}
