#pragma once

#include <string_view>

namespace game {

// One JSON object: a section's key to the section's own JSON, as a text.
inline constexpr std::string_view kLocalSaveDataKey = "local_player_save";
// The format version of the save, in decimal digits.
inline constexpr std::string_view kProfileVersionDataKey = "local_player_profile_version";
// A JSON list of BackupData.
inline constexpr std::string_view kBackupDataKey = "local_player_backup";
// With a number behind it: a save as it was found, before it was migrated.
inline constexpr std::string_view kKeptSaveDataKey = "local_player_save_as_found_";
// A JSON list of SaveAtLeap.
inline constexpr std::string_view kSavesBeforeLeapsDataKey = "local_player_saves_before_leaps";
// An OtherSave.
inline constexpr std::string_view kOtherSaveDataKey = "local_player_save_other";
// With a number behind it: a save of this device that another has replaced.
inline constexpr std::string_view kReplacedSaveDataKey = "local_player_save_replaced_";

}  // namespace game
