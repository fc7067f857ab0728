/*
 * Fills the three bubbles of a totem and passes on their taps. The idle bubble opens the entity's
 * popup, the panel lists the required items with the owned amounts and raises events for its
 * buttons, and the ready bubble hands its data to the component it wraps. What a tap on the panel
 * leads to is decided by whoever listens to the events.
 */
#include "liveops/islands/ui/totems/area_blocking_resource_source_bubbles.h"

#include "controllers/i_ui_controller.h"
#include "engine/scene/define_component.h"
#include "save/config/i_config_manager.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/bubble_values.h"
#include "ui/entity/bubbles/resource_source_bubble_ready_view_model.h"
#include "ui/entity/widgets/progress_bar.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::AreaBlockingResourceSourceBubbleBaseViewModel)
DEFINE_COMPONENT(game::AreaBlockingResourceSourceBubbleIdleViewModel)
DEFINE_COMPONENT(game::AreaBlockingResourceSourceBubbleOnTapViewModel)
DEFINE_COMPONENT(game::AreaBlockingResourceSourceBubbleReadyViewModel)

using namespace engine;

namespace game {

void AreaBlockingResourceSourceBubbleIdleViewModel::Init(GameEntityView& view) { _selfView = view; }

void AreaBlockingResourceSourceBubbleIdleViewModel::OnClick() {
    if (_selfView) _ui->ShowEntityPopup(_selfView->X(), _selfView->Y()).Forget();
}

void AreaBlockingResourceSourceBubbleOnTapViewModel::Construct(IWallet& wallet, IConfigManager& configs,
                                                               GameState& state, GameUIViewModel& gameUI) {
    _wallet = &wallet;
    _configs = &configs;
    _state = &state;
    _gameUI = &gameUI;
}

void AreaBlockingResourceSourceBubbleOnTapViewModel::Init(int currentLevel, int maxLevel, bool withLevel,
                                                          const RewardEntries& required) {
    WithLevel = withLevel;
    ListItems(required);
    _progressBar->Init(maxLevel);
    // Without a level the two progress values keep what the caller has set before.
    if (!withLevel) return;
    UsageProgressCurrent = UsesLeft(currentLevel, maxLevel);
    UsageProgressNext = UsesSpentNext(currentLevel, maxLevel);
}

void AreaBlockingResourceSourceBubbleOnTapViewModel::ListItems(const RewardEntries& required) {
    Items.Clear();
    bool hasAll = true;
    for (const RewardEntry& entry : required) {
        // Energy is part of the price but is neither listed nor counted, so a lack of it doesn't
        // block the button.
        if (entry.ResourceID == Constants::kEnergyId) continue;
        int owned = OwnedAmount(*_wallet, *_state, entry.ResourceID);
        // One shortage is enough to make this false for good: with 5 of 5 and 2 of 3 owned it ends
        // as false. An empty list leaves it true.
        hasAll &= owned >= entry.Amount;
        ResourceSourceItemViewModel& item = Items.Add();
        item.ResourceId = entry.ResourceID;
        item.Init(IconPathOf(*_configs, entry.ResourceID), owned, entry.Amount);
        item.Clicked.Add(*this, [this](const std::string& id) { SearchButtonClicked(id); });
    }
    HasEnoughResources = hasAll;
}

void AreaBlockingResourceSourceBubbleOnTapViewModel::UseButtonClick() {
    // The amounts are from the last Init; with too few items the tap only shows a hint and
    // UseButtonClicked is not raised.
    if (!HasEnoughResources) return _gameUI->InfoBubblesManager().ShowCollectAllTotemItemsBubble();
    UseButtonClicked();
}

void AreaBlockingResourceSourceBubbleReadyViewModel::Init(const std::string& entityId, std::function<void()> onClick) {
    Ready->Init(entityId, std::move(onClick));
}

void AreaBlockingResourceSourceBubbleReadyViewModel::UpdateState(std::string_view entityId) {
    Ready->UpdateState(entityId);
}

}  // namespace game
