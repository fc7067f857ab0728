#pragma once

#include <string>
#include <string_view>

namespace game {

// The message in colour markup; log lines mark names "yellow".
inline std::string Colored(std::string_view message, std::string_view color) {
    return std::string("<color=").append(color).append(">").append(message).append("</color>");
}

}  // namespace game
