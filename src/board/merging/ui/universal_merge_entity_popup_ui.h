#pragma once

#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

class UIService;

// A tap on the item that merges with anything offers to explain it.
class UniversalMergeEntityPopupUI final : public EntityPopupUI {
public:
    explicit UniversalMergeEntityPopupUI(UIService& ui) : _ui(ui) {}

private:
    void OnShow(const EntityPtr& entity) override;
    void ShowInfo(const EntityPtr& entity);

    UIService& _ui;
};

}  // namespace game
