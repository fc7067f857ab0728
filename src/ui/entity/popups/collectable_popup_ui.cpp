#include "ui/entity/popups/collectable_popup_ui.h"

#include <algorithm>

#include "board/entities/entity_lists.h"
#include "controllers/i_entity_controller.h"
#include "engine/graphics/camera.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/price.h"
#include "save/config/entities/item_configs.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/settings/game_ui_settings.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/entity_queries.h"
#include "ui/entity/kinds/collectable_view_ui.h"
#include "ui/entity/panels/small_panels.h"
#include "ui/view_models/icon_path.h"

using namespace engine;

namespace game {
namespace {

// Whether the press is nearer to the middle of a thing on the board than to that of the button. The panel has just come
// up over them, and he may have decided on his tap before that.
bool IsNearerToThing(const GameState& state, const Price& price, Vector2 press) {
    const float toButton = Vector2::Distance(press, Frame::Of(price.Owner()).ScreenRect().Center());
    return std::ranges::any_of(state.Entities, [&](const EntityPtr& thing) {
        if (!thing->View || !thing->IsAvailable()) return false;
        return Vector2::Distance(press, Camera::Main()->WorldToScreen(thing->View->Owner().Position())) < toButton;
    });
}

}  // namespace

void CollectablePopupUI::OnShow(const EntityPtr& entity) {
    Collect(*entity, false).Forget();
    if (!IsShown() || !IsOnBoard(Services().State, entity)) return;

    const auto& config = entity->ConfigAs<CollectableConfig>();
    auto& panel = ShowPanel<CollectableBubbleOnTapViewModel>(Services().Settings.CollectableBubbleOnTapTemplate,
                                                             BubblesOf<CollectableViewUI>().OnTapIdle);
    panel.Title = config.Name;
    panel.ResourceCount = config.Count;
    panel.ResourceIconPath = IconPathOf(Services().Configs, config.ResourceID);
    auto& price = *panel.Owner().GetBelow<Price>();
    price.AimsBehind = [&price, &state = Services().State](Vector2 press) {
        return IsNearerToThing(state, price, press);
    };
    panel.CollectButtonClicked.Add(*this,
                                   [this, entity] { HideAfter([this, entity] { return Collect(*entity, true); }); });
}

Task<> CollectablePopupUI::Collect(const GameEntity& entity, bool force) const {
    return Services().EntityController.CollectEntities(entity.X(), entity.Y(), force);
}

}  // namespace game
