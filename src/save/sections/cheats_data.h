#pragma once

#include "save/store/section_provider.h"

namespace game {

struct CheatsData {
    int AdditionalTime = 0;  // seconds by which the game's clock is shifted
    RECORD(CheatsData, AdditionalTime)
};

class CheatsDataProvider : public SectionProvider<CheatsData, "CheatsData"> {};

}  // namespace game
