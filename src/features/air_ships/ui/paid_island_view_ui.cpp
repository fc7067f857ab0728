#include "features/air_ships/ui/paid_island_view_ui.h"

#include "board/entities/complete_voyage.h"
#include "economy/currencies/currency_service.h"
#include "engine/scene/define_component.h"
#include "features/air_ships/views/air_ship_service_adapter.h"
#include "features/air_ships/views/paid_island_level_object_view.h"
#include "framework/events/catalogue/harbor_events.h"
#include "framework/events/i_event_router.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/bubbles/resource_source_bubble_in_progress_view_model.h"
#include "ui/entity/entity_ui_services.h"
#include "ui/entity/ui_view_factory.h"
#include "ui/view_models/shown_time.h"

DEFINE_COMPONENT(game::PaidIslandViewUI)

namespace game {

using namespace engine;

void PaidIslandViewUI::Init(PaidIslandLevelObjectView& island) {
    LevelObjectViewUI::Init(island);
    FindAirShip();
    if (_airShip) return;
    Services()
        .Events.Get<AirShipOpenedEvent>()
        .Subscribe([this](const std::string& areaId) {
            if (areaId == _levelObjectView->Id()) FindAirShip();
        })
        .AddTo(_openSubscription);
}

void PaidIslandViewUI::FindAirShip() {
    _airShip = _airShips->FindAirShip(_levelObjectView->Id());
    if (!_airShip) return;
    _openSubscription.Dispose();
    _countdown = Services().Factory.Create<ResourceSourceBubbleInProgressViewModel>(
        Services().Settings.ResourceSourceBubbleInProgressTemplate, UIParent(), bubbleData);
    _countdown->Init([this] { Complete().Forget(); });
    Show(false);
}

void PaidIslandViewUI::Show(bool isShown) { _countdown->Owner().SetActive(isShown); }

void PaidIslandViewUI::OnUpdate() {
    if (!_countdown) return;
    const bool isAway = _airShip->IsActive && _airShip->TimeLeft > 0;
    if (_countdown->Owner().IsSwitchedOn() != isAway) Show(isAway);
    if (!isAway) return;
    _countdown->Time = TimeInfo{TimeSpan::FromSeconds(_airShip->TotalTime),
                                WholeSecondsLeft(TimeSpan::FromSeconds(_airShip->TimeLeft))};
    _countdown->IsWithCompleteButton = _airShip->TimeLeft <= Services().Currencies.ProcessCompleteFreeSeconds();
}

Task<> PaidIslandViewUI::Complete() {
    return CompleteVoyage(Services().Commands, _airShip, 0,
                          {.ItemId = _levelObjectView->Id(), .Action = "instant_complete", .Source = "level"});
}

}  // namespace game
