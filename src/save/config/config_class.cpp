/*
 * Finds a record's description by its runtime type, and throws instead of returning null when none
 * is registered.
 */
#include "save/config/config_class.h"

#include <stdexcept>

namespace game {

const engine::RecordType& ClassOf(const EntityWithId& record) {
    if (const engine::RecordType* type = engine::RecordType::Of(typeid(record))) return *type;
    throw std::logic_error(std::string("no DEFINE_CONFIG for the class ") + typeid(record).name());
}

}  // namespace game
