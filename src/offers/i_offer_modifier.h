#pragma once

#include <string>

#include "engine/math/vector.h"

namespace game {

// Does something beside the launch of an offer.
class IOfferModifier {
public:
    virtual ~IOfferModifier() = default;
    virtual void OnActivation(const std::string& id) = 0;
};

}  // namespace game
