#include "ui/entity/popups/collectable_popup_ui.h"

#include <algorithm>

#include "board/entities/entity_lists.h"
#include "controllers/i_entity_controller.h"
#include "engine/graphics/camera.h"
#include "engine/input/input.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/price.h"
#include "save/config/entities/item_configs.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/sale_price.h"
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

// The panel has just come up over other things, and he may have decided on his tap before that. So something valuable
// is only sold if he surely aims at the button, and anything else unless he surely aims at a thing behind it.
bool MayAimBehind(const GameState& state, const Price& price, Vector2 press, bool isValuable) {
    const float doubt = (isValuable ? 16 : -16) * Input::Current().GestureScale(0);  // 2 mm on a phone
    const float toButton = Vector2::Distance(press, Frame::Of(price.Owner()).ScreenRect().Center());
    return std::ranges::any_of(state.Entities, [&](const EntityPtr& thing) {
        if (!thing->View || !thing->IsAvailable()) return false;
        const Vector2 place = Camera::Main()->WorldToScreen(thing->View->Owner().Position());
        return Vector2::Distance(press, place) < toButton + doubt;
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
    constexpr int kValuable = 20;  // coins
    price.AimsBehind = [&price, &state = Services().State, isValuable = SalePriceOf(*entity) >= kValuable](
                           Vector2 press) { return MayAimBehind(state, price, press, isValuable); };
    panel.CollectButtonClicked.Add(*this,
                                   [this, entity] { HideAfter([this, entity] { return Collect(*entity, true); }); });
}

Task<> CollectablePopupUI::Collect(const GameEntity& entity, bool force) const {
    return Services().EntityController.CollectEntities(entity.X(), entity.Y(), force);
}

}  // namespace game
