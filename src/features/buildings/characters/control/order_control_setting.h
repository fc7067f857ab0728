#pragma once

#include <optional>
#include <string_view>

namespace game {

class IConfigManager;

// A meta config of the form "true;2". A piece that is missing or can't be read is false, or 0.
struct OrderControlSetting {
    bool IsEnabled = false;
    float Number = 0;

    // None without such a record.
    static std::optional<OrderControlSetting> Read(const IConfigManager& configs, std::string_view id);
};

}  // namespace game
