#pragma once

#include "save/store/section_provider.h"

namespace game {

struct AnimalsFeedData {
    int RewardProgress = 0;
    RECORD(AnimalsFeedData, RewardProgress)
};

class AnimalsFeedDataProvider : public SectionProvider<AnimalsFeedData, "AnimalsFeed"> {};

}  // namespace game
