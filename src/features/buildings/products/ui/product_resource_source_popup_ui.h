#pragma once

#include "engine/scene/ref.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/entities/game_entity.h"
#include "ui/entity/popups/producer_popup_ui.h"

namespace game {

class ProductResourceSourceBubbleInProgressOnTapViewModel;

class ProductResourceSourcePopupUI final : public ProducerPopupUI {
public:
    // Keeps the countdown of a growing source running, and closes with it.
    void UpdateUI() override;

private:
    void OnShow(const EntityPtr& entity) override;
    void ShowGrowth(const EntityPtr& entity);
    void ShowClearing(const GameEntity& entity);

    engine::Ref<ProductResourceSourceBubbleInProgressOnTapViewModel> _growthPanel;
    std::weak_ptr<GameEntity> _growing;
};

}  // namespace game
