#pragma once

#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

class IEntityBoosterService;
class UIService;

// Over a booster. It has no states.
class BoosterViewUI final : public EntityViewUI {
public:
    struct BubblesData {
        BubbleData Activate;
        RECORD(BubblesData, Activate)
    };
    BubblesData Bubbles;

    RECORD_FROM(EntityViewUI, BoosterViewUI, Bubbles)
};

// A tap offers to use a booster. One that must be dragged onto its target explains that.
class BoosterPopupUI final : public EntityPopupUI {
public:
    BoosterPopupUI(IEntityBoosterService& boosters, UIService& ui) : _boosters(boosters), _ui(ui) {}

private:
    void OnShow(const EntityPtr& entity) override;

    IEntityBoosterService& _boosters;
    UIService& _ui;
};

}  // namespace game
