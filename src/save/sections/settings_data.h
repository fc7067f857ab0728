/*
 * Stores the player's avatar, nickname and sound switches as one section.
 */
#pragma once

#include <string>

#include "save/store/section_provider.h"

namespace game {

struct SettingsData {
    std::string Avatar;
    std::string Nickname;
    // Both switches are off in a fresh record.
    bool IsMusicOn = false;
    bool IsSoundOn = false;
    RECORD(SettingsData, Avatar, Nickname, IsMusicOn, IsSoundOn)
};

class SettingsDataProvider : public SectionProvider<SettingsData, "Settings"> {};

}  // namespace game
