/*
 * Reports the use of an empty reference, telling a destroyed target from one never set.
 */
#include "engine/scene/ref.h"

namespace engine::detail {

void ThrowNoTarget(const std::type_info& type, bool wasSet) {
    throw std::logic_error(std::string("use of a ") + type.name() +
                           (wasSet ? " that was destroyed" : " reference that was never set"));
}

}  // namespace engine::detail
