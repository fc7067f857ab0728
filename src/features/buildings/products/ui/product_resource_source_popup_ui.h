#pragma once

#include "engine/scene/ref.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/entities/game_entity.h"
#include "ui/entity/popups/producer_popup_ui.h"

namespace game {

class ProductResourceSourceBubbleInProgressOnTapViewModel;

class ProductResourceSourcePopupUI final : public ProducerPopupUI {
public:
    // Updates the countdown of a source while it grows, and closes the popup when that has ended.
    void UpdateUI() override;

private:
    void OnShow(const EntityPtr& entity) override;
    void ShowGrowth(const EntityPtr& entity);
    void ShowClearing(const GameEntity& entity);

    engine::Ref<ProductResourceSourceBubbleInProgressOnTapViewModel> _growthPanel;
    std::weak_ptr<GameEntity> _growing;
};

}  // namespace game
