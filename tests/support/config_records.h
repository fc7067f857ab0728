#pragma once

#include <memory>
#include <string>

// A config record for ConfigManager::Load. The test sets its other members.
template <class Config>
std::shared_ptr<Config> MakeConfig(std::string id) {
    auto record = std::make_shared<Config>();
    record->Id = std::move(id);
    return record;
}
