#pragma once

#include <string_view>

#include "engine/events/event.h"

namespace game {

// What the ships that are being loaded still lack.
class IHarborDemand {
public:
    virtual ~IHarborDemand() = default;

    // A cargo was added or has changed.
    engine::Event<> CargoChanged;

    virtual bool IsWanted(std::string_view goodsId) const = 0;
};

}  // namespace game
