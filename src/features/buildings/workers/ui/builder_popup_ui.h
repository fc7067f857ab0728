#pragma once

#include "simulation/entities/entity_ptr.h"
#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

// A tap on a super worker shows how long he can still work.
class BuilderPopupUI final : public EntityPopupUI {
private:
    void OnShow(const EntityPtr& entity) override;
};

}  // namespace game
