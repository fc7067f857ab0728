/*
 * Controls when bubbles may change: UpdateUI works only while active and before Cleanup, and
 * HandleStateChange replaces the old bubbles before it raises StateChanged.
 */
#include "ui/entity/hosts/base_view_ui.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::BaseViewUI)

using namespace engine;

namespace game {

void BaseViewUI::UpdateUI() {
    if (_isActive && !_hasEnded) UpdateState();
}

void BaseViewUI::Cleanup() {
    // Ended and unsubscribed before OnCleanup, so that no event brings bubbles back.
    _hasEnded = true;
    _subscriptions.Dispose();
    OnCleanup();
}

void BaseViewUI::DestroyStateUI() {
    // The list is emptied before the loop, and bubbles already destroyed elsewhere are skipped.
    for (const Ref<Object>& bubble : std::exchange(_popups, {})) {
        if (bubble) bubble->Destroy();
    }
}

void BaseViewUI::HandleStateChange() {
    DestroyStateUI();
    CreateStateUI();
    StateChanged();
}

}  // namespace game
