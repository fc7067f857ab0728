#pragma once

#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

class IEntityBoosterService;
class UIService;

// The UI over a booster. It has no states.
class BoosterViewUI final : public EntityViewUI {
public:
    struct BubblesData {
        BubbleData Activate;
        RECORD(BubblesData, Activate)
    };
    BubblesData Bubbles;

    RECORD_FROM(EntityViewUI, BoosterViewUI, Bubbles)
};

// A tap offers to use the booster. If the booster must be dragged onto a target, it explains that.
class BoosterPopupUI final : public EntityPopupUI {
public:
    BoosterPopupUI(IEntityBoosterService& boosters, UIService& ui) : _boosters(boosters), _ui(ui) {}

private:
    void OnShow(const EntityPtr& entity) override;

    IEntityBoosterService& _boosters;
    UIService& _ui;
};

}  // namespace game
