#include "ui/entity/popups/collectable_popup_ui.h"

#include "board/entities/entity_lists.h"
#include "controllers/i_entity_controller.h"
#include "save/config/entities/item_configs.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/entity_queries.h"
#include "ui/entity/kinds/collectable_view_ui.h"
#include "ui/entity/panels/small_panels.h"
#include "ui/view_models/icon_path.h"

using namespace engine;

namespace game {

void CollectablePopupUI::OnShow(const EntityPtr& entity) {
    Collect(*entity, false).Forget();
    if (!IsShown() || !IsOnBoard(Services().State, entity)) return;

    const auto& config = entity->ConfigAs<CollectableConfig>();
    auto& panel = ShowPanel<CollectableBubbleOnTapViewModel>(Services().Settings.CollectableBubbleOnTapTemplate,
                                                             BubblesOf<CollectableViewUI>().OnTapIdle);
    panel.Title = config.Name;
    panel.ResourceCount = config.Count;
    panel.ResourceIconPath = IconPathOf(Services().Configs, config.ResourceID);
    panel.CollectButtonClicked.Add(*this,
                                   [this, entity] { HideAfter([this, entity] { return Collect(*entity, true); }); });
}

Task<> CollectablePopupUI::Collect(const GameEntity& entity, bool force) const {
    return Services().EntityController.CollectEntities(entity.X(), entity.Y(), force);
}

}  // namespace game
