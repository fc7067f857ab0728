/*
 * Hands the entity, its view's method and the analytics action to the processor in one chain,
 * closed by the final Destroy.
 */
#include "board/entities/entity_remover.h"

#include "simulation/entities/i_entity_processor.h"

namespace game {

using namespace engine;

void EntityRemover::Destroy(EntityPtr entity, std::optional<ViewDestroyMethod> method,
                            std::string_view analyticsAction) {
    _entities.Destroy(std::move(entity)).WithView(std::move(method)).WithAnalytics(analyticsAction).Destroy();
}

}  // namespace game
