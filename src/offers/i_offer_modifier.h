#pragma once

#include <string>

#include "engine/math/vector.h"

namespace game {

// Does something additional when an offer is launched.
class IOfferModifier {
public:
    virtual ~IOfferModifier() = default;
    virtual void OnActivation(const std::string& id) = 0;
};

}  // namespace game
