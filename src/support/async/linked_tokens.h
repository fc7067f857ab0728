#pragma once

#include "engine/tasks/cancel.h"

namespace engine {
class Component;
}

namespace game::support {

// Cancelled when either token is. The link lasts as long as the tokens; for a short link use a CancelSource.
engine::CancelToken LinkTo(const engine::CancelToken& self, const engine::CancelToken& target);
// Cancelled with the target, or when the component ends, and then before any wait that began later continues.
engine::CancelToken LinkTo(engine::Component& self, const engine::CancelToken& target);

}  // namespace game::support
