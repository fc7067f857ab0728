/*
 * Runs the life of energy generators: activation, collecting, and then either destruction or a
 * wait for a reset. New entities arrive by event and pass through TryAddAsActive, which sorts them
 * into _active or _waiting. CollectEnergy decides what a finished timer leads to and lets PayOut
 * hand over the energy. The offer methods take a generator from _waiting and reset or destroy it.
 * The WaitingForReset flag in the component and the _waiting list belong together, and MarkWaiting
 * sets both.
 */
#include "economy/energy_generators/energy_generator_service.h"

#include <algorithm>
#include <utility>

#include "board/entities/timer_commands.h"
#include "economy/commands/currency_commands.h"
#include "economy/energy/i_energy_service.h"
#include "economy/energy_generators/i_energy_generator_display.h"
#include "economy/energy_generators/reset_energy_generator_command.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_router.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/i_map.h"
#include "save/config/entities/generator_configs.h"
#include "save/config/world/map_configs.h"
#include "services/analytics/analytics_service.h"
#include "services/audio/audio_service.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/game_state.h"
#include "simulation/workers/worker_queries.h"
#include "tutorial/i_tutorial_controller.h"
#include "ui/hud/toasts/i_toasts.h"

namespace game {

using namespace engine;

EnergyGeneratorService::EnergyGeneratorService(GameState& state, IEventRouter& events, Lazy<IEntityProcessor> entities,
                                               ICommandsProcessor& commands, Lazy<IEnergyService> energy,
                                               Lazy<IMap> map, Lazy<AnalyticsService> analytics, AudioService& audio,
                                               Lazy<ITutorialController> tutorials, Lazy<IToasts> toasts,
                                               Lazy<IEnergyGeneratorDisplay> display)
    : _state(state),
      _events(events),
      _entities(entities),
      _commands(commands),
      _energy(energy),
      _map(map),
      _analytics(analytics),
      _audio(audio),
      _tutorials(tutorials),
      _toasts(toasts),
      _display(display) {
    events.Get<EntitiesCreatedEvent>()
        .Subscribe([this](const Entities& created) { OnEntitiesCreated(created); })
        .AddTo(_subscriptions);
}

// Only the lists are emptied; the entities themselves aren't destroyed here.
void EnergyGeneratorService::Dispose() {
    _active.clear();
    _waiting.clear();
}

std::string EnergyGeneratorService::GetShortInfo() { return _active.empty() ? "" : _active.front()->Id(); }

// Searches all entities of the state and not just _active, so generators that wait for a reset
// count too. When times are equal, the earlier one stays.
EntityPtr EnergyGeneratorService::GetGeneratorForTracking() const {
    EntityPtr first;
    for (const EntityPtr& entity : _state.Entities) {
        if (entity->Type != EntityType::EnergyGenerator) continue;
        if (!first || entity->Get<IUpdatableEntity>().TimeLeft < first->Get<IUpdatableEntity>().TimeLeft)
            first = entity;
    }
    return first;
}

// ---- its start

void EnergyGeneratorService::OnEntitiesCreated(const Entities& created) {
    for (const EntityPtr& entity : created) {
        if (!TryAddAsActive(entity)) continue;
        // The reset comes first so that the tutorial can start again for a further generator.
        _tutorials->ResetTutorial(kEnergyGeneratorTutorialId);
        _tutorials->StartTutorial(kEnergyGeneratorTutorialId);
    }
}

bool EnergyGeneratorService::TryAddAsActive(const EntityPtr& entity) {
    if (!entity || entity->Type != EntityType::EnergyGenerator) return false;
    // The flag is checked before the list of active ones. For a generator that was already on the
    // map, this also puts it back into _waiting.
    if (entity->Get<EnergyGeneratorComponent>().WaitingForReset) {
        MarkWaiting(entity);
        return false;
    }
    if (std::ranges::count(_active, entity) > 0) return false;
    Activate(entity);
    return true;
}

void EnergyGeneratorService::Activate(const EntityPtr& entity) {
    _active.push_back(entity);
    // A timer that is already looked after must not be assigned a second time.
    if (!IsTimerTended(_state, *entity)) _commands.Execute(AssignUpdatableCommand{entity}).Forget();
    _display->ShowButton();
}

// ---- collecting

void EnergyGeneratorService::CollectEnergy(EnergyGeneratorComponent& generator, IUpdatableEntity& timer) {
    // The shared pointer keeps the entity alive to the end of the method, because Destroy may run
    // before PayOut uses it.
    EntityPtr entity = generator.Entity->Shared();
    if (!_display->TakesTaps(*entity)) return;
    // Read before MarkWaiting changes it. Otherwise the first tap on an empty, finished generator
    // would look like a later one and return without the bubble.
    bool wasWaiting = generator.WaitingForReset;
    bool isLeaving = timer.IsFinished && entity->ConfigAs<EnergyGeneratorConfig>().DestroyOnFinish;

    if (isLeaving) {
        Destroy(entity);
    } else if (timer.IsFinished && !wasWaiting) {
        // Happens once for each lifetime, since from now on the flag is set. The energy still
        // inside is paid out below all the same.
        MarkWaiting(entity);
        _state.DirtyStates.Add(entity, EntityDirtyState::Update);
        _events.Trigger<TimeOutEnergyGenCollected>();
    }

    if (generator.CurrentEnergy > 0) return PayOut(entity, isLeaving);
    // A generator that was already waiting and is empty gives no message, as no energy is coming
    // until it is reset.
    if (wasWaiting) return;
    _toasts->ShowThereIsNoEnergyBubble();
    _audio.Play("NPU_generator_low_energy");
}

void EnergyGeneratorService::PayOut(const EntityPtr& entity, bool isLeaving) {
    constexpr char kAction[] = "energy_generator";
    auto& generator = entity->Get<EnergyGeneratorComponent>();
    const auto& timer = entity->Get<IUpdatableEntity>();
    // The display and the check for a full generator need the old amount, so it is set to 0 only
    // further down.
    _display->SendEnergy(*entity, generator.CurrentEnergy);
    // The time during which it was full doesn't count for the next unit.
    if (generator.IsFilled() && !timer.IsFinished) generator.TimeFromLastEnergy = 0;
    _analytics->SendGeneratorUse({.GeneratorId = entity->Id(),
                                  .GeneratorType = "EnergyGenerator",
                                  .AreaId = _map->GetCell(entity->Position()).Area.Config->Id,
                                  .Charges = 1,
                                  .UsedCharge = 1,
                                  .TimeCost = static_cast<int>(timer.TotalTime),
                                  .UseType = "drop",
                                  .WorkersUsed = "",
                                  .WorkersCount = "",
                                  .TimeLeft = timer.TimeLeft});

    // Emptied before the command runs, so that another tap in the meantime can't pay the same
    // energy again.
    int amount = std::exchange(generator.CurrentEnergy, 0);
    // The whole units that the remaining time can still produce: 250 seconds at 60 per unit give
    // 4. A time below zero counts as 0.
    generator.EnergyLeft = static_cast<int>(std::max(timer.TimeLeft, 0.0f) / generator.SecondsPerEnergy);
    // A generator that is leaving has been destroyed already, so there is no update to record.
    if (!isLeaving) _state.DirtyStates.Add(entity, EntityDirtyState::Update);
    CurrencyEventData analytics{true, entity->Id(), kAction, kAction};
    _commands.Execute(AddCurrencyCommand{amount, _energy->EnergyId(), analytics}).Forget();
}

// ---- its end

void EnergyGeneratorService::Destroy(const EntityPtr& entity) {
    std::erase(_active, entity);
    // Without a value there is no sound, and the view goes with a delay of 0.
    std::optional<float> delay = _display->PlayDestruction(*entity);
    if (delay) _audio.Play("NPU_generator_disappear");
    _entities->Destroy(entity).WithView(DelayDestroyMethod{delay.value_or(0)}).Destroy();
    // The button stays as long as another generator is active, so the entity has to be out of
    // _active by now.
    _active.empty() ? _display->HideButton() : _display->ShowButton();
    _events.Trigger<EntityDestroyedEvent>(entity->Id());
}

void EnergyGeneratorService::MarkWaiting(const EntityPtr& entity) {
    entity->Get<EnergyGeneratorComponent>().WaitingForReset = true;
    // Marking may be repeated, for instance by a second TryAddAsActive, and the entity still
    // stands in the list only once.
    if (std::ranges::count(_waiting, entity) == 0) _waiting.push_back(entity);
}

// Takes the generator that was marked last and removes it from the list. If none is waiting, it
// logs an error and returns null, which both callers check.
EntityPtr EnergyGeneratorService::TakeWaiting() {
    if (_waiting.empty()) {
        LogError(Format("waiting for reset generator lost! Current active: {0}", _active.size()));
        return nullptr;
    }
    EntityPtr entity = std::move(_waiting.back());
    _waiting.pop_back();
    return entity;
}

void EnergyGeneratorService::OnOfferAccepted(bool isOfferMain) {
    // The main offer leaves the waiting generators as they are.
    EntityPtr entity = isOfferMain ? nullptr : TakeWaiting();
    if (!entity) return;
    _commands.Execute(ResetEnergyGeneratorCommand{entity}).Forget();
    // The reset has to come first: while WaitingForReset is set, TryAddAsActive would put the
    // generator back among the waiting ones.
    TryAddAsActive(entity);
}

void EnergyGeneratorService::OnOfferRejected(std::string_view) {
    // Destroy pays nothing out, so the generator goes without giving energy.
    if (EntityPtr entity = TakeWaiting()) Destroy(entity);
}

}  // namespace game
