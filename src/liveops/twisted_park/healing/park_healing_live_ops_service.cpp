#include "liveops/twisted_park/healing/park_healing_live_ops_service.h"

#include <algorithm>
#include <string>

#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/twisted_park/healing/park_source.h"
#include "liveops/twisted_park/i_twisted_area_service.h"
#include "liveops/twisted_park/i_twisted_park_guide.h"
#include "liveops/twisted_park/i_twisted_park_presenter.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "save/config/entities/source_configs.h"
#include "save/config/world/map_configs.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "tutorial/i_tutorial_controller.h"

namespace game {

using namespace engine;

namespace {

bool IsTwistedSource(const LevelCell* cell) {
    const GameEntity* entity = cell->Entity();
    return entity && dynamic_cast<const TwistedGeneratorConfig*>(entity->Config);
}

}  // namespace

ParkHealingLiveOpsService::ParkHealingLiveOpsService(Container& container, IEventRouter& events, GameState& state,
                                                     const ITwistedParkVariantService& variants,
                                                     Lazy<ITwistedAreaService> areas,
                                                     Lazy<ITutorialController> tutorials,
                                                     Lazy<ITwistedParkPresenter> presenter,
                                                     Lazy<ITwistedParkGuide> guide)
    : BaseLiveOpsService(container),
      _state(state),
      _variants(variants),
      _areas(areas),
      _tutorials(tutorials),
      _presenter(presenter),
      _guide(guide) {
    events.Get<AreaUnlockedEvent>()
        .Subscribe([this](const std::shared_ptr<Area>& area) { OnAreaUnlocked(*area); })
        .AddTo(_subscriptions);
}

void ParkHealingLiveOpsService::ShowPopup(const std::string&) {
    if (!_presenter->IsParkOpen()) ShowPark(false, ITwistedParkPresenter::kInTurn);
}

void ParkHealingLiveOpsService::ShowMapTab() { ShowPark(true, ITwistedParkPresenter::kAtOnce); }

void ParkHealingLiveOpsService::ShowPark(bool selectMapTab, int priority) {
    ParkHealingLiveOpsProcessor* event = IsActive() ? GetActiveProcessor() : nullptr;
    if (!event) return _presenter->OpenPark({}, false, priority);
    if (event->Data().InstructionShowed || _areas->IsAllAreasHealed())
        return _presenter->OpenPark(event->Id(), selectMapTab, priority);
    _guide->ExplainEvent(*event, FindParkSource(_state, _variants), priority);
}

void ParkHealingLiveOpsService::OpenWindow() {
    if (const auto* event = GetActiveProcessor())
        _presenter->OpenPark(event->Id(), false, ITwistedParkPresenter::kAtOnce);
}

void ParkHealingLiveOpsService::OnAreaUnlocked(const Area& area) {
    if (area.Config->AreaUnlockType != AreaUnlockType::Twisted) return;
    if (!std::ranges::any_of(area.Cells(), IsTwistedSource) || !GetActiveProcessor()) return;
    _tutorials->ResetTutorial(kSourceTutorial);
    _tutorials->StartTutorial(kSourceTutorial);
}

}  // namespace game
