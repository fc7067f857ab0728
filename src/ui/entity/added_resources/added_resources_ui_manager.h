/*
 * Declares the manager that shows a bubble with an icon and an amount over the entity a resource
 * came from, and a small interface through which a view supplies an offset for it.
 */
#pragma once

#include <string>

#include "engine/math/vector.h"
#include "engine/scene/template.h"
#include "ui/entity/i_added_resources_ui_manager.h"

namespace game {

class IConfigManager;
class IMap;
struct GameUISettings;

// Implemented by the view UI of a house, to say where on the house a gain is shown.
class IAddedResourcesAnchor {
public:
    virtual engine::Vector2 AddedResourcesOffset() const = 0;

protected:
    // Protected and not virtual, so a view can't be deleted through this interface; whoever owns
    // the view destroys it by its own type.
    ~IAddedResourcesAnchor() = default;
};

class AddedResourcesUIManager final : public IAddedResourcesUIManager, public engine::Tracked {
public:
    AddedResourcesUIManager(const GameUISettings& settings, IConfigManager& configs, IMap& map)
        : _settings(settings), _configs(configs), _map(map) {}

    // Default arguments follow the static type of the call, so this empty path applies only to
    // calls made on the class itself and not through the interface.
    void ShowAddedResourceBubbleDefault(std::string_view resourceId, int resourceAmount, const EntityPtr& sourceEntity,
                                        std::string_view iconPath = {}) override;
    void ShowAddedResourceBubbleHouse(std::string_view iconPath, int resourceAmount,
                                      const EntityPtr& sourceEntity) override;

private:
    // Takes the path as a string of its own, because the views passed to the public methods need
    // not outlive the call.
    void Show(const engine::TemplateRef& source, std::string iconPath, int amount, engine::Vector3 position);

    // Held by reference, like the configs and the map below, so all three must outlive the
    // manager.
    const GameUISettings& _settings;
    const IConfigManager& _configs;
    const IMap& _map;
    int _resourceAddedBubblesCount = 0;
};

}  // namespace game
