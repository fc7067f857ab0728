/*
 * Registers a service with the ApplicationEntry for as long as it lives, so the order of
 * construction is the order of running, and the entry must outlive the service.
 */
#include "startup/base_init_service.h"

#include <stdexcept>

#include "framework/utils/class_name.h"
#include "startup/application_entry.h"

namespace game {

BaseInitService::BaseInitService(ApplicationEntry& entry) : _entry(entry) { entry.InitServices.push_back(this); }

BaseInitService::~BaseInitService() { std::erase(_entry.InitServices, this); }

// The co_return is never reached, but it makes this a coroutine, so the exception ends up in the
// task and not at the call.
engine::Task<> BaseInitService::CleanInit() {
    throw std::logic_error(ShortClassName(typeid(*this)) + " supports no clean init");
    co_return;
}

}  // namespace game
