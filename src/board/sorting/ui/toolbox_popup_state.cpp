#include "board/sorting/ui/toolbox_popup_state.h"

#include "board/sorting/i_entity_sorting_service.h"
#include "board/sorting/i_entity_sorting_service_adapter.h"
#include "board/sorting/sort_settings.h"
#include "board/sorting/sort_type.h"
#include "board/sorting/ui/merges_by_magnet_view_model.h"
#include "economy/currencies/auxiliary_tools_service.h"
#include "engine/strings/text_key.h"
#include "save/config/entities/game_entity_config.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/entity_ui_services.h"
#include "ui/entity/panels/small_panels.h"
#include "ui/entity/ui_view_factory.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

Object* ToolboxPopupState::ShowPanel(const EntityPtr& entity, Object& parent, const IAssignWorkerPlacement* placement) {
    if (!_sorting.BaseService().IsActive()) {
        const GameEntityConfig& item = *entity->Config;
        _toasts->Tell(item.MergedID.empty() ? Reason{item.Name, item.Id}
                                            : Reason{"toast__mergeThreeBubble"_text, item.MergedID});
        return nullptr;
    }
    auto& bubble = _services.Factory.Create<ToolBoxActionBubbleViewModel>(
        _services.Settings.ToolBoxActionBubbleTemplate, parent,
        Raised(placement ? placement->OnTapAssignWorker() : BubbleData{{}, 0}));

    auto owned = [this](SortType type) { return _services.Wallet.GetCurrencyAmount(GetCurrencyIdBySortType(type)); };
    auto alike = std::ranges::count_if(_services.State.Entities, [&](const EntityPtr& other) {
        return other->IsActive && other->IsAvailable() && other->Id() == entity->Id();
    });
    bubble.Init(owned(SortType::Small), owned(SortType::Big), static_cast<int>(alike), _tools.IsFreeTool());
    bubble.SmallSortClicked.Add(*this,
                                [this, entity] { InteractAfter([&] { return Sort(entity, SortType::Small); }); });
    bubble.BigSortClicked.Add(*this, [this, entity] { InteractAfter([&] { return Sort(entity, SortType::Big); }); });
    return &bubble.Owner();
}

Task<bool> ToolboxPopupState::Sort(EntityPtr entity, SortType type) {
    if (SortUseResult result = _sorting.BaseService().CanSort(*entity, type); result != SortUseResult::Ok) {
        _sorting.ProcessFailedSortRequest(*entity, type, result);
        co_return false;
    }
    Ref<ToolboxPopupState> self = this;
    Ref<MergesByMagnetViewModel> window = co_await _windows.ShowInstanceAsync<MergesByMagnetViewModel>();
    bool isConfirmed = co_await window->RequestConfirmation(type, entity->Id());
    if (!self || !isConfirmed) co_return false;

    co_await _sorting.CreateMagnetView(type, entity->Position());
    if (!self) co_return false;
    bool wasUsed = co_await _sorting.TryUseSort(entity, type);
    if (self) _sorting.DestroyMagnetView(wasUsed ? _settings.SortAnimationDuration : 0);
    co_return true;
}

}  // namespace game
