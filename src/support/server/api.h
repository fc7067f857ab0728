#pragma once

#include <string_view>

// The paths and headers of the profile and config server.
namespace game::Api {

inline constexpr std::string_view kGetDataMethod = "profile/get_profile_data";
inline constexpr std::string_view kPostDataMethod = "profile/set_json_settings";
inline constexpr std::string_view kUploadDataMethod = "bin_config/update";
inline constexpr std::string_view kRequestUuidHeader = "x-request-uuid";
inline constexpr std::string_view kRequestSignatureHeader = "x-signature";

}  // namespace game::Api
