#pragma once

#include <optional>
#include <string_view>

namespace game {

class IConfigManager;

// A meta config in the form "true;2". If a part is missing or can't be read, it is false or 0.
struct OrderControlSetting {
    bool IsEnabled = false;
    float Number = 0;

    // Empty when there is no such record.
    static std::optional<OrderControlSetting> Read(const IConfigManager& configs, std::string_view id);
};

}  // namespace game
