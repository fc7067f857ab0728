/*
 * Injects what the object needs, moves its renderers between the two entity layers, and ends its
 * subscriptions on cleanup.
 */
#include "simulation/views/level_object_view.h"

#include "engine/graphics/sprite_renderer.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::LevelObjectView)

namespace game {

void LevelObjectView::Init() { _autoInject.Inject(Owner()); }

void LevelObjectView::SetFront(bool isFront) {
    if (Renderers.empty()) return engine::LogError("Assign renders of view " + Owner().Name);
    for (const auto& renderer : Renderers) renderer->Layer = EntityLayer(isFront);
}

void LevelObjectView::Cleanup() {
    // The subscriptions are already gone when a subclass's OnCleanup runs.
    _subscriptions.Dispose();
    OnCleanup();
}

}  // namespace game
