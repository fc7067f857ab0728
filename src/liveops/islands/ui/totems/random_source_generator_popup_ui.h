#pragma once

#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

class RandomResourceSourceViewUI;

// Handles a tap on a totem or a wishing post. Its panel is one of the bubbles over it, so this popup only opens that.
class RandomSourceGeneratorPopupUI final : public EntityPopupUI {
public:
    void Show(GameEntityView& view) override;
    void Hide() override;

private:
    void OnShow(const EntityPtr&) override {}
    // Completes or collects its production. False when it can only be started.
    bool ProcessTap(GameEntityView& view);

    // The entities that show their panel, or are about to.
    std::vector<engine::Ref<RandomResourceSourceViewUI>> _views;
};

}  // namespace game
