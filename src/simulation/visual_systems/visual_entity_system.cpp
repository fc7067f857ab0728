/*
 * Turns the requests queued in the game state into views on the board: each update starts the
 * creation of new ones, applies changes, then destroys. Creation is a coroutine that waits for
 * assets, while changes and destruction are started directly in DoUpdate. SpawnView links entity
 * and view, gets the visual, lets SetUp place and fill it, and then plays its appearance and adds
 * it to SpawnedViews. ViewSpawner, ViewUpdater and ViewDestroyer do the playing, with the overload
 * chosen by the type in the request's variant.
 */
#include "simulation/visual_systems/visual_entity_system.h"

#include <stdexcept>

#include "engine/graphics/extent.h"
#include "engine/log/log.h"
#include "engine/scene/component_classes.h"
#include "engine/strings/format.h"
#include "framework/assets/i_assets_factory.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_provider.h"
#include "map/i_map.h"
#include "map/levels/map_config.h"
#include "save/config/entities/game_entity_config.h"
#include "simulation/effects/animation_poolable_triggers.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/take_first.h"
#include "simulation/requests/view_requests.h"
#include "simulation/settings/visual_system_settings.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/visual_systems/view_destroyer.h"
#include "simulation/visual_systems/view_spawner.h"
#include "simulation/visual_systems/view_updater.h"

namespace game {

using namespace engine;

// The two directions are the steps from one cell to the next along X and Y. With a CellSize of (2,
// 1), a step in X is (1, -0.5) and a step in Y is (1, 0.5).
VisualEntitySystem::VisualEntitySystem(VisualSystemSettings& settings, GameState& state, IMap& map,
                                       IEventProvider& events, IAssetsFactory& assets,
                                       MergeSystemSettings& mergeSettings, CameraRoot& camera, MapConfig& mapConfig,
                                       Arrivals& arrivals, Container& container)
    : _settings(settings),
      _state(state),
      _map(map),
      _events(events),
      _assets(assets),
      _mergeSettings(mergeSettings),
      _camera(camera),
      _arrivals(arrivals),
      _container(container),
      _xDirection(mapConfig.CellSize * Vector2{0.5f, -0.5f}),
      _yDirection(mapConfig.CellSize * 0.5f) {}

void VisualEntitySystem::DoUpdate(float) {
    // The flag stays raised while a pass waits for assets, so no second pass runs over the same
    // queue.
    if (!_state.ViewsToSpawn.empty() && !_spawning) SpawnViews().Forget();
    UpdateViews();
    // Without removals there is nothing to report here, since SpawnViews reports the free cells
    // itself when its pass ends.
    if (_state.ViewsToRemove.empty()) return;
    while (!_state.ViewsToRemove.empty()) DestroyView(TakeFirst(_state.ViewsToRemove));
    ReportFreeCells();
}

void VisualEntitySystem::ReportFreeCells() { _events.Trigger<LevelFreeCellsChangedEvent>(_map.GetEmptyCellCount()); }

// The latest request comes first. Requests that are made meanwhile wait for the next frame.
Task<> VisualEntitySystem::SpawnViews() {
    BusyFlag::Raised busy(_spawning);
    auto& queue = _state.ViewsToSpawn;
    for (size_t i = queue.size(); i-- > 0 && i < queue.size();) co_await SpawnView(TakeAt(queue, i));
    ReportFreeCells();
}

Task<> VisualEntitySystem::SpawnView(ViewSpawnRequest request) {
    Ref<GameEntityView> view;
    try {
        Task<Ref<GameEntityView>> made = _assets.Instantiate<GameEntityView>("Entities/EntityView", nullptr);
        view = co_await made;
        // Linked before the visual exists, because CreateVisual reads the path of the visual from
        // the entity through the view.
        view->Entity = request.Entity;
        request.Entity->View = view;
        Ref<EntityViewVisual> visual = co_await CreateVisual(view);
        view->Visual = visual;
        SetUp(*view);
        const ViewSpawner spawner{*view, _settings, _mergeSettings, _arrivals};
        std::visit([&](const auto& method) { spawner.OnSpawn(method); }, request.SpawnMethod);
        _state.SpawnedViews.push_back(view);
    } catch (...) {
        // A failure costs this one view: it is logged, what was made is destroyed, and the pass
        // goes on with the next request.
        LogException(std::current_exception(), "the view of " + request.Entity->ToText());
        if (view) view->Destroy();
    }
}

Task<Ref<EntityViewVisual>> VisualEntitySystem::CreateVisual(Ref<GameEntityView> view) {
    const Template* source = co_await _assets.LoadTemplate(view->Entity->Config->VisualPath);
    if (source) {
        Object& made = _assets.Instantiate(*source, &*view->VisualRoot);
        if (auto* visual = made.Get<EntityViewVisual>()) co_return visual;
        // An object without the visual component is of no use here, so it is removed and the error
        // visual below takes its place.
        made.Destroy();
    }
    Task<Ref<EntityViewVisual>> standIn =
        _assets.Instantiate<EntityViewVisual>("Entities/ErrorVisual", view->VisualRoot);
    co_return co_await standIn;
}

void VisualEntitySystem::SetUp(GameEntityView& view) {
    const GameEntity& entity = *view.Entity;
    // Half of the steps to the farthest cell leads to the middle of the cells it covers. For 2 by
    // 1 cells and an X step of (1, -0.5) that is (0.5, -0.25), and for a single cell it is zero.
    const Vector2 middle =
        (_xDirection * static_cast<float>(view.SizeX() - 1) + _yDirection * static_cast<float>(view.SizeY() - 1)) / 2;
    // Moves the root and not the visual, because merging moves the visual, and then sets its position to zero.
    view.VisualRoot->SetLocalPosition(middle);
    view.ParticlesTrigger->ObjectParent->SetLocalPosition(middle);
    // With an extent for the whole view, the renderer can skip it when it is off the screen.
    Extent *whole = view.Owner().Get<Extent>(), *ofVisual = view.Visual->Owner().Get<Extent>();
    if (whole && ofVisual) {
        // The visual hangs under the root, which was moved by this offset, so its extent must be
        // moved as well.
        whole->From = ofVisual->From + middle;
        whole->To = ofVisual->To + middle;
        whole->SetEnabled(true);
    }
    // Comes after the visual is attached, so that its components are reached too, and before Init,
    // which may need what they receive.
    InjectTree(_container, view.Owner());

    const std::optional<Vector3> place = _map.GetWorldPositionByCellIndex(entity.Position());
    // SpawnView catches this, logs it and destroys the view.
    if (!place) throw std::out_of_range(entity.ToText() + " stands outside the map");
    // Must be done before the spawn method plays, because flights in ViewSpawner read this
    // position as their end.
    view.Owner().SetPosition(*place);
    view.Owner().Name = Format("Entity: {0} {1} ({2})", entity.Id(), entity.Index, entity.Type);
    view.Visual->Init(view);
    view.Visual->UpdateData();
}

void VisualEntitySystem::UpdateViews() {
    auto& queue = _state.ViewsToUpdate;
    for (size_t i = queue.size(); i-- > 0 && i < queue.size();) {
        const ViewUpdateRequest request = TakeAt(queue, i);
        // The request has already left the queue, so a change for an entity without a view is
        // dropped and not tried again.
        if (!request.Entity->View) continue;
        const ViewUpdater updater{*request.Entity->View, _settings, _camera, _map};
        std::visit([&](const auto& method) { updater.OnUpdate(method); }, request.UpdateMethod);
    }
}

void VisualEntitySystem::DestroyView(const ViewDestroyRequest& request) {
    const Ref<GameEntityView>& view = request.EntityView;
    // Taken off the list first, since the object may live on for a while to play its ending.
    std::erase(_state.SpawnedViews, view);
    if (!view) return;
    try {
        const ViewDestroyer destroyer{*view, _mergeSettings};
        std::visit([&](const auto& method) { destroyer.Perform(method); }, request.DestroyMethod);
    } catch (...) {
        // The view is in no list any more, so without this it would stay on the board for ever.
        if (view) view->Destroy();
        throw;
    }
    // Checked again, because an instant ending may already have destroyed the view.
    if (view) view->Visual->Cleanup();
}

}  // namespace game
