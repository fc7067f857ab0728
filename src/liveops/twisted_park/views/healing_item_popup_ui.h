#pragma once

#include "board/entities/entity_lists.h"
#include "controllers/i_entity_controller.h"
#include "simulation/entities/game_entity.h"
#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

// A tap collects it.
class HealingItemPopupUI final : public EntityPopupUI {
    void OnShow(const EntityPtr& entity) override {
        if (IsOnBoard(Services().State, entity))
            Services().EntityController.CollectEntities(entity->X(), entity->Y(), false).Forget();
    }
};

}  // namespace game
