#pragma once

#include <string_view>

#include "simulation/entities/entity_ptr.h"

namespace game {

// The "+5" that rises over an entity.
class IAddedResourcesUIManager {
public:
    virtual ~IAddedResourcesUIManager() = default;
    // "path" is only used without a resource id.
    virtual void ShowAddedResourceBubbleDefault(std::string_view resourceId, int resourceAmount,
                                                const EntityPtr& sourceEntity, std::string_view iconPath = {}) = 0;
    virtual void ShowAddedResourceBubbleHouse(std::string_view iconPath, int resourceAmount,
                                              const EntityPtr& sourceEntity) = 0;
};

}  // namespace game
