#pragma once

#include <memory>

#include "engine/math/vector.h"
#include "save/config/liveops/offer_configs.h"

namespace engine {
class Container;
}

namespace game {

class BaseOfferProcessor;
struct BaseOfferData;

// Null for an unknown type, and for a config whose class doesn't fit its type.
std::unique_ptr<BaseOfferProcessor> MakeOfferProcessor(engine::Container& container, const OfferCommonConfig& config);

// Whether offers of the type keep exactly this class of record.
bool IsRecordOf(OfferType type, const BaseOfferData& record);

}  // namespace game
