#pragma once

#include "engine/container/injected.h"
#include "engine/tasks/task.h"
#include "startup/base_init_service.h"

namespace game {

class ApplicationEntry;
class IConfigManager;
class ZooInventoryDataProvider;
class ZooInventoryService;

class ZooInventoryInitializer final : public BaseInitService {
public:
    ZooInventoryInitializer(ApplicationEntry& entry, const IConfigManager& configs, ZooInventoryDataProvider& inventory,
                            ZooInventoryService& service)
        : BaseInitService(entry), _configs(configs), _inventory(inventory), _service(service) {}

    engine::Task<> Init() override;

private:
    const IConfigManager& _configs;
    ZooInventoryDataProvider& _inventory;
    ZooInventoryService& _service;
};

}  // namespace game
