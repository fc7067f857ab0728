/*
 * Keeps two HUD displays in step with the game: the food counter and the progress towards the next
 * feeding reward. Both show the present state when they start and then follow events, the counter
 * from the wallet and the reward from feedings and collected entities.
 */
#include "features/animals/ui/hud/feeding_panels.h"

#include "controllers/i_ui_controller.h"
#include "engine/scene/define_component.h"
#include "features/animals/feeding/animal_feed_service.h"
#include "features/animals/ui/zoo_windows.h"
#include "framework/events/catalogue/animal_events.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/entities/zoo_configs.h"
#include "save/constants.h"
#include "save/sections/animals_feed_data.h"
#include "simulation/entities/game_entity.h"
#include "ui/counters/currency_view_model.h"
#include "ui/counters/shown_wallet.h"
#include "ui/entity/bubble_values.h"

DEFINE_COMPONENT(game::ZooCurrenciesPanelViewModel)
DEFINE_COMPONENT(game::AnimalFeedRewardViewModel)

namespace game {

using namespace engine;

void ZooCurrenciesPanelViewModel::OnStarted() {
    _food->Init(Constants::kZooFoodID, *_wallet);
    // The starting value is shown at once; the animation is kept for later changes.
    _food->UpdateValue();
    _wallet->OnCurrencyChanged.Add(*this, [this](const std::string& id) {
        // Changes of other currencies are ignored, and in the manual state the counter is left to
        // whoever switched that on.
        if (id == Constants::kZooFoodID && !_food->IsManual) _food->Animate(_animationDuration, false);
    });
}

void ZooCurrenciesPanelViewModel::SetManualState(bool isManual) { _food->SetManualState(isManual); }

void AnimalFeedRewardViewModel::OnStarted() {
    auto refresh = [this] { Refresh(); };
    _events->Get<AnimalFedEvent>().Subscribe(refresh).AddTo(_subscriptions);
    _events->Get<EntitiesCollectedEvent>().Subscribe(refresh).AddTo(_subscriptions);
    // Events tell of later changes, so the first values have to be read here.
    Refresh();
}

void AnimalFeedRewardViewModel::Refresh() {
    Progress = _feed->Data->RewardProgress;
    Target = _feeding->ActiveFeedConfig().RewardFeedCount;
    // Reaching the target is enough: with a Target of 4, a Progress of 3 gives false, while 4 and
    // 5 give true.
    HasReward = *Progress >= *Target;
    ProgressToTarget = ShareOf(*Progress, *Target);
}

Task<> AnimalFeedRewardViewModel::CreateReward() {
    // GetReward both tries to claim and decides what opens: the reward's window on success,
    // otherwise the help.
    Task<> window =
        _feeding->GetReward() ? _uiController->OpenRewardObjectWindow() : _windows->ShowHelp("AnimalFeedReward");
    // Runs after the claim and without waiting for the window, so the panel shows the new progress
    // while the window is still open.
    Refresh();
    return window;
}

}  // namespace game
