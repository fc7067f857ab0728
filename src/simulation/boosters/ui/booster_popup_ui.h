#pragma once

#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

class IEntityBoosterService;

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
    explicit BoosterPopupUI(IEntityBoosterService& boosters) : _boosters(boosters) {}

private:
    void OnShow(const EntityPtr& entity) override;

    IEntityBoosterService& _boosters;
};

}  // namespace game
