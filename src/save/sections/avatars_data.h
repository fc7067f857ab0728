#pragma once

#include <string>
#include <vector>

#include "save/store/section_provider.h"

namespace game {

struct AvatarsData {
    std::vector<std::string> UnlockedAvatars;
    bool HasNew = false;
    RECORD(AvatarsData, UnlockedAvatars, HasNew)
};

class AvatarsDataProvider : public SectionProvider<AvatarsData, "Avatars"> {};

}  // namespace game
