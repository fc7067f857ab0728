#pragma once

#include <string_view>

#include "simulation/entities/entity_ptr.h"

namespace game {

// The "+5" that rises over an entity.
class IAddedResourcesUIManager {
public:
    virtual ~IAddedResourcesUIManager() = default;
    // Without a path it shows the resource's own icon.
    virtual void ShowAddedResourceBubbleDefault(std::string_view resourceId, int resourceAmount,
                                                const EntityPtr& sourceEntity, std::string_view iconPath = {}) = 0;
};

class NoAddedResourceBubbles final : public IAddedResourcesUIManager {
public:
    void ShowAddedResourceBubbleDefault(std::string_view, int, const EntityPtr&, std::string_view) override {}
};

}  // namespace game
