/*
 * Ties HouseService to the startup steps through BaseInitService. The service is held by
 * reference, so it must outlive the initializer.
 */
#pragma once

#include "engine/tasks/task.h"
#include "startup/base_init_service.h"

namespace game {

class ApplicationEntry;
class HouseService;

class HouseServiceInitializer final : public BaseInitService {
public:
    HouseServiceInitializer(ApplicationEntry& entry, HouseService& houses) : BaseInitService(entry), _houses(houses) {}

    engine::Task<> Init() override;

private:
    HouseService& _houses;
};

}  // namespace game
