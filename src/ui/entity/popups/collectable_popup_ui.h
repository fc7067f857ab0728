#pragma once

#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

// A tap collects the last item of a chain at once. For other items it asks first.
class CollectablePopupUI final : public EntityPopupUI {
    void OnShow(const EntityPtr& entity) override;
    engine::Task<> Collect(const GameEntity& entity, bool force) const;
};

}  // namespace game
