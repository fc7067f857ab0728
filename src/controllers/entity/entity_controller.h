#pragma once

#include "framework/routes/base_controller.h"

namespace game {

// Answers the routes of IEntityController, where the functions are described. The work is done by several classes, one
// for each topic. The installer or a feature binds them with BindRoute. Actions aren't queued: each one uses the board
// as it is when it runs.
class EntityController final : public BaseController {
public:
    EntityController(AppRouter& router, engine::All<BoundRoute> topics)
        : BaseController(router, typeid(EntityController)) {
        AddActions(topics);
    }
};

}  // namespace game
