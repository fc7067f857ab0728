#include "liveops/twisted_park/map/twisted_paid_level_area_view.h"

#include "board/areas/hide_level_area_command.h"
#include "board/areas/reveal_level_area_command.h"
#include "board/areas/spawn_level_area_entities_command.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "features/air_ships/views/paid_area_view.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/twisted_park/healing/park_healing_live_ops_service.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "map/areas/area.h"
#include "map/view/areas/area_air_ships.h"

DEFINE_COMPONENT(game::TwistedPaidLevelAreaView)

namespace game {

using namespace engine;

void TwistedPaidLevelAreaView::Construct(IEventRouter& events, ICommandsProcessor& commands, AreaAirShips& airShips,
                                         ParkHealingLiveOpsService& parkEvents, ITwistedAreaServiceAdapter& park) {
    _events = &events;
    _commands = &commands;
    _airShips = &airShips;
    _parkEvents = &parkEvents;
    _park = &park;
}

void TwistedPaidLevelAreaView::OnInit() {
    auto onLiveOps = [this](const std::string& id) { OnLiveOps(id); };
    _events->Get<LiveOpsActivatedEvent>().Subscribe(onLiveOps).AddTo(_subscriptions);
    _events->Get<LiveOpsDeactivatedEvent>().Subscribe(onLiveOps).AddTo(_subscriptions);
}

void TwistedPaidLevelAreaView::CreateBubble() {
    if (CurrentState() == State::Unrevealed) CreateUnrevealedBubble();
}

void TwistedPaidLevelAreaView::UpdateLevelViewObjects() {
    if (CurrentState() == State::Unrevealed && _purchaseAirShip) {
        _airShips->RemovePurchaseAirShip(*std::exchange(_purchaseAirShip, nullptr));
    } else if (CurrentState() == State::Locked && !_purchaseAirShip) {
        _purchaseAirShip = _airShips->CreatePurchaseAirShip(*this);
    }
}

void TwistedPaidLevelAreaView::OnUnlocked() {
    for (const auto& particles : unlockParticles) particles->Play();
    if (_purchaseAirShip) _purchaseAirShip->Unlock();
    UpdateArea();
}

void TwistedPaidLevelAreaView::OnLiveOps(const std::string& id) {
    const auto* event = _parkEvents->TryGetProcessor(id);
    if (!event) return;
    const bool isRunning = event->Data().Status == LiveOpsStatus::Active;
    UpdateAreaStatus(Area().shared_from_this(), isRunning).Forget();
}

Task<> TwistedPaidLevelAreaView::UpdateAreaStatus(std::shared_ptr<game::Area> area, bool isEventRunning) {
    ICommandsProcessor& commands = *_commands;
    if (!_park->IsAllAreasHealed() && !isEventRunning) {
        if (!area->IsRevealed() || area->IsUnlocked()) co_return;
        HideLevelAreaCommand hide{.Area = area, .SpawnType = SpawnType::ExceptStationary};
        co_await commands.Execute(std::move(hide));
    } else if (!area->IsRevealed()) {
        SpawnLevelAreaEntitiesCommand spawn{
            .Area = area, .Availability = ObjectAvailability::Locked, .Type = SpawnType::ExceptStationary};
        co_await commands.Execute(std::move(spawn));
        RevealLevelAreaCommand reveal{.Area = area};
        co_await commands.Execute(std::move(reveal));
    }
}

}  // namespace game
