#pragma once

#include <string>

#include "engine/events/event.h"

namespace game {

// What badges on other maps need to know about the resources shop.
class IResourcesShopPresence {
public:
    virtual ~IResourcesShopPresence() = default;

    engine::Event<> ItemsUpdated;
    // Whether the shop's button is shown on this map.
    virtual bool IsActiveForMap(const std::string& levelId) const = 0;
};

}  // namespace game
