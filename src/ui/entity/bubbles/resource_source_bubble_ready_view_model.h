#pragma once

#include <string>

#include "engine/graphics/material_ref.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Image;
}

namespace game {

class IConfigManager;
class IEntityMap;

// Shows what waits to be collected. It turns pale while the board has no room for that.
class ResourceSourceBubbleReadyViewModel : public ViewModelBehaviour {
public:
    engine::Property<std::string> ResourceIcon{this};
    engine::Property<bool> CanDropResources{this};
    engine::Property<std::string> EntityID{this};
    engine::Event<> BubbleClicked;

    void Construct(IConfigManager& configs, IEntityMap& map);
    void Init(const std::string& entityId, std::function<void()> onClick);
    // With an empty id the icon stays as it is.
    void UpdateState(std::string_view entityId);
    void ShowRoom(bool hasRoom);
    void BubbleClick() { BubbleClicked(); }

    BOUND(ResourceIcon, CanDropResources, EntityID, BubbleClick)

private:
    engine::Ref<engine::Image> _backgroundImage;
    engine::MaterialRef _notEnoughSpaceMaterial;
    IConfigManager* _configs = nullptr;
    IEntityMap* _map = nullptr;

    RECORD_FROM(ViewModelBehaviour, ResourceSourceBubbleReadyViewModel, _backgroundImage, _notEnoughSpaceMaterial)
};

}  // namespace game
