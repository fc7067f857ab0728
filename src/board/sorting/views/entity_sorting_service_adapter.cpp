#include "board/sorting/views/entity_sorting_service_adapter.h"

#include <cmath>

#include "board/sorting/sort_settings.h"
#include "engine/motion/sequence.h"
#include "engine/scene/component_classes.h"
#include "framework/assets/i_assets_factory.h"
#include "map/i_entity_map.h"
#include "save/config/entities/game_entity_config.h"
#include "services/analytics/analytics_service.h"
#include "services/audio/audio_service.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_creator.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/views/items/collectable_view_visual.h"
#include "ui/hud/toasts/i_toasts.h"

namespace game {

using namespace engine;

namespace {

const char* HelpItemOf(SortType type) { return type == SortType::Big ? "big_magnet" : "small_magnet"; }

}  // namespace

GameEntityView* EntitySortingServiceAdapter::MagnetView() const { return _magnetView.Get(); }

Task<bool> EntitySortingServiceAdapter::TryUseSort(EntityPtr entity, SortType type) {
    SortUseResponse response = co_await _service.UseSort(entity, type);
    if (!response.IsSuccess) co_return false;
    ShowPull(*entity);
    After(std::trunc(_settings.SortAnimationDuration), [this, type] { _audio.PlaySort(type); }).BoundTo(*this);
    _analytics.SendHelpItemEvent(HelpItemOf(type), -1, "spend", entity->Id(), response.AffectedEntitiesCount);
    co_return true;
}

void EntitySortingServiceAdapter::ShowPull(const GameEntity& target) {
    auto* magnet = _magnetView ? dynamic_cast<AuxiliaryToolViewVisual*>(_magnetView->Visual.Get()) : nullptr;
    if (!magnet) return;
    _magnetView->Owner().SetPosition(_map.GetWorldPositionByCellIndex(target.Position()).value());
    magnet->SetFront(true);
    magnet->PlayAttractAnimation();
}

Task<Ref<GameEntityView>> EntitySortingServiceAdapter::CreateMagnetView(SortType type, Vector2Int cell) {
    DestroyMagnetView(0);
    EntityPtr magnet = _creator.Create(GetCurrencyIdBySortType(type), cell.X, cell.Y);
    Task<Ref<GameEntityView>> madeView = _assets.Instantiate<GameEntityView>("Entities/EntityView", nullptr);
    Ref<GameEntityView> view = co_await madeView;
    Task<Ref<EntityViewVisual>> madeVisual =
        _assets.Instantiate<EntityViewVisual>(magnet->Config->VisualPath, view->VisualRoot);
    view->Visual = co_await madeVisual;

    view->Entity = magnet;
    view->IsTemp = true;
    magnet->View = view;
    InjectTree(_container, view->Owner());
    view->Owner().SetPosition(_map.GetWorldPositionByCellIndex(cell).value());
    view->Visual->Init(*view);
    co_return _magnetView = view;
}

void EntitySortingServiceAdapter::DestroyMagnetView(float delay) {
    if (Ref<GameEntityView> view = std::exchange(_magnetView, nullptr))
        _state.ViewsToRemove.push_back({view, DelayDestroyMethod{delay}});
}

void EntitySortingServiceAdapter::ProcessFailedSortRequest(const GameEntity& entity, SortType type,
                                                           SortUseResult result) {
    if (result != SortUseResult::NotEnoughEntities) return;
    _toasts->ShowNotEnoughItems(entity.Config->IconPath);
    _analytics.SendHelpItemEvent(HelpItemOf(type), 0, "fail", entity.Id(), 0);
}

void EntitySortingServiceAdapter::ShowSortUseHelp(SortType type) { _toasts->ShowSortTool(type); }

}  // namespace game
