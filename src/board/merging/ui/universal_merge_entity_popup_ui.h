#pragma once

#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

class UIService;

// A tap on an item that merges with anything opens its explanation.
class UniversalMergeEntityPopupUI final : public EntityPopupUI {
public:
    explicit UniversalMergeEntityPopupUI(UIService& ui) : _ui(ui) {}

private:
    void OnShow(const EntityPtr& entity) override;
    void ShowInfo(const EntityPtr& entity);

    UIService& _ui;
};

}  // namespace game
