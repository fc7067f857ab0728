#pragma once

#include "economy/shops/i_resources_shop_presence.h"
#include "ui/hud/game_ui_initializer.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IShopWindows;
class PanelStateController;
class ResourcesShopService;

// The HUD's button that opens the stall. It has a badge when something there is free.
class ResourcesShopButtonViewModel final : public ViewModelBehaviour,
                                           public IGameUIInitializable,
                                           public IResourcesShopPresence {
public:
    engine::Property<bool> IsWithMarker{this};

    void Construct(ResourcesShopService& shop, IShopWindows& windows);
    void Init() override;
    bool IsActiveForMap(const std::string& levelId) const override;
    void ResourcesShopButtonClick();

    BOUND(IsWithMarker, ResourcesShopButtonClick)
    RECORD_FROM(ViewModelBehaviour, ResourcesShopButtonViewModel, _panelStateController)

private:
    engine::Ref<PanelStateController> _panelStateController;
    ResourcesShopService* _shop = nullptr;
    IShopWindows* _windows = nullptr;
};

}  // namespace game
