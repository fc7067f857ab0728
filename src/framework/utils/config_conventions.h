#pragma once

#include <string_view>

namespace game {

// The folder and the name of the shipped config blob.
inline constexpr std::string_view kLocalConfigsPath = "BinConfigs";
inline constexpr std::string_view kConfigsTag = "config";
// How configs write dates: "18:30 24.12.2024".
inline constexpr std::string_view kDateTimeParseExactFormatString = "HH':'mm dd'.'MM'.'yyyy";

}  // namespace game
