#pragma once

#include "engine/time/date_time.h"
#include "save/store/section_provider.h"

namespace game {

struct CharacterProductionData {
    engine::DateTime BoostedProductionFinishTime;
    RECORD(CharacterProductionData, BoostedProductionFinishTime)
};

class CharacterProductionDataProvider : public SectionProvider<CharacterProductionData, "CharacterProduction"> {};

}  // namespace game
