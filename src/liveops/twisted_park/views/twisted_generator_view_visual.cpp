/*
 * Picks the look of a twisted source from its rest, its work and whether it can be used.
 * UpdateData reads the entity's components, lets UpdateAnimators choose creepers or flowers, then
 * sets the cooldown object, the production effect and the colours. _wasTimeout and _growth carry
 * the last result over to the next update, so Construct and Init must run before the first
 * UpdateData.
 */
#include "liveops/twisted_park/views/twisted_generator_view_visual.h"

#include "engine/animation/animator.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/log/log.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/twisted_park/views/twisted_generator_animator.h"
#include "liveops/twisted_park/views/twisted_generator_view_ui.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/i_map.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::TwistedGeneratorViewVisual)

namespace game {

using namespace engine;

void TwistedGeneratorViewVisual::Construct(IParkHealingLiveOpsService& parkHealing, ITwistedAreaServiceAdapter& areas,
                                           IMap& map, IEventRouter& events) {
    _parkHealing = &parkHealing;
    _areas = &areas;
    _map = &map;
    _events = &events;
}

void TwistedGeneratorViewVisual::Init(GameEntityView& view) {
    EntityViewVisual::Init(view);
    // Starting from the present rest flag lets the first update of a usable source see no change,
    // so it plays a plain "to" state.
    _wasTimeout = Entity().Get<TwistedGeneratorComponent>().IsOnTimeout;
    if (!ProductionFx) LogAssert("Production FX not set on " + view.Owner().Name);
    // The source becomes usable when an event starts.
    _events->Get<LiveOpsActivatedEvent>().Subscribe([this] { UpdateData(); }).AddTo(_subscriptions);
}

void TwistedGeneratorViewVisual::UpdateData() {
    EntityViewVisual::UpdateData();
    SetMaterial(*TimeoutRenderer);
    const bool isOnTimeout = Entity().Get<TwistedGeneratorComponent>().IsOnTimeout;
    // One flag serves both clocks: during a rest it shows the cooldown object, outside a rest it
    // runs the production effect.
    const bool isCounting = Entity().Get<IUpdatableEntity>().IsActive;
    if (IsTwistedSourceAwake(*_parkHealing, *_areas) && Entity().IsAvailable()) {
        UpdateAnimators(isOnTimeout, std::exchange(_wasTimeout, isOnTimeout));
    } else {
        // Creepers also cover a source that isn't resting but can't be used. _wasTimeout keeps its
        // value here.
        UpdateAnimators(true, _wasTimeout);
    }
    CooldownObject->SetActive(isOnTimeout && isCounting);
    isCounting && !isOnTimeout ? ProductionFx->Play() : ProductionFx->Stop();
    Colours->SetState(!_map->GetCell(Entity().Position()).Area.IsUnlocked());
}

// When the view is first updated, the plants are there at once. Later they grow.
void TwistedGeneratorViewVisual::UpdateAnimators(bool isOnTimeout, bool wasOnTimeout) {
    const Growth growth = isOnTimeout ? Growth::Lians : Growth::Flowers;
    // Without this return, each data update would start the same animation again.
    if (growth == _growth) return;
    const bool isFirst = std::exchange(_growth, growth) == Growth::None;
    // A first update with both flags true plays "to lians" from 1. When that rest ends, "out lians
    // to flowers" plays from 0.
    const bool hasChanged = !isFirst || isOnTimeout != wasOnTimeout;
    std::string_view state = isOnTimeout ? "to lians" : "to flowers";
    if (hasChanged) state = isOnTimeout ? "out flowers to lians" : "out lians to flowers";
    for (const Ref<Animator>& animator : Animators) animator->Play(state, isFirst ? 1.f : 0.f);
}

void TwistedGeneratorViewVisual::SetFront(bool isFront) {
    EntityViewVisual::SetFront(isFront);
    SetLayer(TimeoutRenderer, isFront);
    SetLayer(PlatformRenderer, isFront);
}

}  // namespace game
