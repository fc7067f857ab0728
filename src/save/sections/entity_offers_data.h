#pragma once

#include "save/store/section_provider.h"

namespace game {

struct EntityOffersData {
    int MergeCategory = 0;
    float CurrentProbability = 0;
    RECORD(EntityOffersData, MergeCategory, CurrentProbability)
};

class EntityOffersDataProvider : public SectionProvider<EntityOffersData, "EntityOffers"> {};

}  // namespace game
