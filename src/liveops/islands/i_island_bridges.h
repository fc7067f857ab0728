#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

class IIslandBridges {
public:
    virtual ~IIslandBridges() = default;
    // Ends when the totem's bridge stands.
    virtual engine::Task<> SpawnBridge(std::string totemId) = 0;
};

class NoIslandBridges : public IIslandBridges {
public:
    engine::Task<> SpawnBridge(std::string) override { return engine::DoneTask(); }
};

}  // namespace game
