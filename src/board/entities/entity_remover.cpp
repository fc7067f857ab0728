#include "board/entities/entity_remover.h"

#include "simulation/entities/i_entity_processor.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"

namespace game {

using namespace engine;

void EntityRemover::Destroy(EntityPtr entity, std::optional<ViewDestroyMethod> method,
                            std::string_view analyticsAction) {
    _entities.Destroy(entity).WithView(std::move(method)).WithAnalytics(analyticsAction).Destroy();
    std::erase_if(_state.ViewsToSpawn, [&](const ViewSpawnRequest& request) { return request.Entity == entity; });
}

}  // namespace game
