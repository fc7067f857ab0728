#pragma once

#include <string>

#include "engine/events/event.h"

namespace game {

// What the badges of other maps ask of the resources shop.
class IResourcesShopPresence {
public:
    virtual ~IResourcesShopPresence() = default;

    engine::Event<> ItemsUpdated;
    // Whether the shop's button shows on that map level.
    virtual bool IsActiveForMap(const std::string& levelId) const = 0;
};

}  // namespace game
