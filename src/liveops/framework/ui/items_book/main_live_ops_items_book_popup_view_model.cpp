/*
 * Fills the items book window with one row per entity chain of a main event. Init builds the rows
 * only when the event differs from the one shown last, and otherwise just refreshes them, so
 * reopening is cheap. Activation of a main event clears the rows and the remembered id, which
 * makes the next Init build them anew. Reward clicks travel from an item through its row to
 * CollectReward.
 */
#include "liveops/framework/ui/items_book/main_live_ops_items_book_popup_view_model.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/text_key.h"
#include "engine/ui/widgets/scroll_view.h"
#include "features/progression/items_book/ui/chain_item_view_model.h"
#include "features/progression/items_book/ui/exploration_reward_actions.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/i_event_router.h"
#include "framework/utils/callbacks.h"
#include "liveops/events/i_main_live_ops_item_book_service.h"
#include "liveops/events/i_main_live_ops_service.h"
#include "liveops/framework/ui/items_book/event_chain_view_model.h"
#include "liveops/framework/ui/windows/live_ops_window_closer.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/config/world/chain_configs.h"

DEFINE_RECORD(game::MainLiveOpsItemsBookPopupViewModel::IconBetweenChainItems)
DEFINE_COMPONENT(game::MainLiveOpsItemsBookPopupViewModel)

namespace game {

using namespace engine;

void MainLiveOpsItemsBookPopupViewModel::Construct(Container& container, IMainLiveOpsService& mainLiveOps,
                                                   IMainLiveOpsItemBookService& itemBooks,
                                                   ExplorationRewardActions& findRewards, IEventRouter& events,
                                                   IConfigManager& configs) {
    _container = &container;
    _mainLiveOps = &mainLiveOps;
    _itemBooks = &itemBooks;
    _findRewards = &findRewards;
    _configs = &configs;
    events.Get<LiveOpsActivatedEvent>()
        .Subscribe([this](const std::string& id) { OnLiveOpsActivated(id); })
        .AddTo(_subscriptions);
}

void MainLiveOpsItemsBookPopupViewModel::Init(const std::string& liveOpsId, std::function<void()> onClose) {
    if (liveOpsId != _liveOpsId) {
        Clear();
        _liveOpsId = liveOpsId;
        ShowTitle();
        CreateContent();
    }
    // The closer and the callback are set at each opening, even when the rows are kept.
    _windowCloser->Init(liveOpsId);
    _closeAction = std::move(onClose);
    for (const auto& item : _items) item->UpdateItems();
}

void MainLiveOpsItemsBookPopupViewModel::OnBeforeClose() { SafeInvoke(_closeAction); }

void MainLiveOpsItemsBookPopupViewModel::OnLiveOpsActivated(const std::string& liveOpsId) {
    const auto* config = _configs->Get<LiveOpsConfig>(liveOpsId);
    // Live ops of other kinds, and ids without a config, leave the rows as they are.
    if (config && _mainLiveOps->IsMainLiveOps(config->Type)) Clear();
}

void MainLiveOpsItemsBookPopupViewModel::ShowTitle() {
    const ItemBookPopupConfig* popup = _itemBooks->GetPopupConfig(_liveOpsId);
    // A missing config is logged and the default title is shown. An empty key in a config that
    // exists leads to the same title, without a log entry.
    if (!popup) LogError("Not found PopupConfig for LiveOps " + _liveOpsId);
    Title = popup && !popup->TitleLocaleKey.empty() ? popup->TitleLocaleKey : "Item book"_text;
}

void MainLiveOpsItemsBookPopupViewModel::CreateContent() {
    const auto* chains = _itemBooks->TryGetBookChains(_liveOpsId);
    if (!chains) return LogError("Can't get entity chains");
    for (const EntityChainConfig* chain : *chains) {
        auto& item = _contentItemTemplate->CopyAs<EventChainViewModel>(
            {.Parent = &_itemsScrollView->Content->Owner(), .Injector = _container});
        _items.emplace_back(&item);
        // Both icons must be set before Init, which copies them into the arrows of the items.
        item.IconBetweenItems = _iconBetweenChainItems.Common;
        item.IconBeforeLastItem = _iconBetweenChainItems.LastItem;
        item.Init(*chain, chain->Type != EntityType::Collection);
        item.ItemRewardClicked.Add(*this, [this](BaseChainItemViewModel& clicked) { CollectReward(clicked); });
    }
}

void MainLiveOpsItemsBookPopupViewModel::Clear() {
    _liveOpsId.clear();
    // The exchange empties _items before the first owner is destroyed, so the member never holds a
    // row that is already gone.
    for (const auto& item : std::exchange(_items, {})) item->Owner().Destroy();
}

void MainLiveOpsItemsBookPopupViewModel::CollectReward(BaseChainItemViewModel& item) {
    // The reward is switched off before collecting starts, because the collecting is not awaited
    // here.
    item.SetIsRewardAvailable(false);
    _findRewards->CollectEntityExplorationReward(item.ID, item.Owner()).Forget();
}

}  // namespace game
