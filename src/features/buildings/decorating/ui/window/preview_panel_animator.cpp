/*
 * Replaces the large preview with that of another look, where a skeleton arrives only after an
 * asynchronous load.
 */
#include "features/buildings/decorating/ui/window/preview_panel_animator.h"

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/skeleton/skeleton.h"
#include "framework/assets/i_assets_factory.h"
#include "save/config/world/player_configs.h"

DEFINE_COMPONENT(game::PreviewPanelAnimator)

namespace game {

using namespace engine;

Task<> PreviewPanelAnimator::SetDecoration(const DecorationConfig* decoration, bool withReaction) {
    // Counted before the branch, so that choosing a picture also outdates a skeleton that is still
    // loading.
    const int load = ++_loadsBegun;
    if (_current) _current->Destroy();
    HasAdvancedPreview = !decoration->VisualPathUI.empty();
    if (!HasAdvancedPreview) {
        PreviewIconPath = decoration->PreviewIconPath;
        co_return;
    }

    Ref<PreviewPanelAnimator> self = *this;
    Ref<Skeleton> figure = co_await _assets->Instantiate<Skeleton>(decoration->VisualPathUI, _contentParent);
    // If look A starts load 1 and B starts load 2, A finds 1 != 2 on arrival and its figure is
    // destroyed, whichever comes first.
    if (!self || load != _loadsBegun) {
        if (figure) figure->Owner().Destroy();
        co_return;
    }
    _current = figure->Owner();
    if (withReaction && figure->HasAnimation("reaction")) figure->SetAnimation(0, "reaction", false);
    // Queued on the same track, so it starts after the reaction, or at once without one.
    figure->AddAnimation(0, figure->HasAnimation("idle") ? "idle" : "Idle", true);
}

}  // namespace game
