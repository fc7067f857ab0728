/*
 * Reads an entity's remaining lifetime into bound properties, once in Init and again on each
 * update.
 */
#include "ui/entity/bubbles/lifetime_bubble_view_model.h"

#include "engine/scene/define_component.h"
#include "simulation/components/timer_components.h"
#include "simulation/entities/game_entity.h"
#include "ui/entity/bubble_values.h"

DEFINE_COMPONENT(game::LifetimeBubbleViewModel)

using namespace engine;

namespace game {

void LifetimeBubbleViewModel::Init(EntityPtr entity) {
    _entity = std::move(entity);
    UpdateTime();
}

void LifetimeBubbleViewModel::UpdateTime() {
    // Until Init has supplied an entity, updates leave the properties alone.
    if (!_entity) return;
    // The entity must carry this component.
    const auto& life = _entity->Get<TemporaryEntityComponent>();
    Time.SetAndNotify({life.TotalTime, life.TimeLeft});
    // With 30 of 120 seconds left this is 0.25; a total of zero gives 0 and no division.
    TimeLeftNormalized.SetAndNotify(ShareOf(life.TimeLeft.TotalSeconds(), life.TotalTime.TotalSeconds()));
}

}  // namespace game
