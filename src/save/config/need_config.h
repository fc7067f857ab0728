#pragma once

#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/strings/format.h"
#include "save/config/i_config_manager.h"

namespace game {

// Finds a record that another one needs. Throws when it is missing or not a T.
template <class T>
const T& NeedConfig(const IConfigManager& configs, const std::string& id, std::string_view namedBy) {
    if (const auto* record = dynamic_cast<const T*>(configs.Get(id))) return *record;
    throw std::out_of_range(engine::Format("{0} names '{1}', which is no such config", namedBy, id));
}

}  // namespace game
