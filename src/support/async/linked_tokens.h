#pragma once

#include "engine/tasks/cancel.h"

namespace engine {
class Component;
}

namespace game::support {

// Cancelled with either. The link lasts as long as they do: for a short one make a CancelSource.
engine::CancelToken LinkTo(const engine::CancelToken& self, const engine::CancelToken& target);
// Cancelled with the target, or after the component's end, before any wait that began later goes on.
engine::CancelToken LinkTo(engine::Component& self, const engine::CancelToken& target);

}  // namespace game::support
