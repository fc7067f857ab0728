#pragma once

#include "framework/routes/base_controller.h"

namespace game {

// Answers the routes of IEntityController, which says what each does. The work is done by a class for each topic, which
// the installer or a feature brings with BindRoute. Actions are not queued: each looks at the board as it is when it
// runs.
class EntityController final : public BaseController {
public:
    EntityController(AppRouter& router, engine::All<BoundRoute> topics)
        : BaseController(router, typeid(EntityController)) {
        AddActions(topics);
    }
};

}  // namespace game
