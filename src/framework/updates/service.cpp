/*
 * Guards calls that need a running service; the exception names the derived class, not Service.
 */
#include "framework/updates/service.h"

#include <stdexcept>

#include "framework/utils/class_name.h"

namespace game {

void Service::ThrowIfNotRunning() const {
    if (!_isRunning) throw std::logic_error("Service " + ShortClassName(typeid(*this)) + " is not running");
}

}  // namespace game
