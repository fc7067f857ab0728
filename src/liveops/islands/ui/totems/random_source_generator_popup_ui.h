#pragma once

#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

class RandomResourceSourceViewUI;

// A tap on a totem or a wishing post. Its panel is one of the bubbles over it, so the popup only asks for it.
class RandomSourceGeneratorPopupUI final : public EntityPopupUI {
public:
    void Show(GameEntityView& view) override;
    void Hide() override;

private:
    void OnShow(const EntityPtr&) override {}
    // Completes or collects; false when there is nothing to do but to start it.
    bool ProcessTap(GameEntityView& view);

    // Those that show their panel, or are about to.
    std::vector<engine::Ref<RandomResourceSourceViewUI>> _views;
};

}  // namespace game
