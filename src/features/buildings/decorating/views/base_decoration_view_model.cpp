/*
 * Keeps the visual of a place in step with the look chosen for its group. Init subscribes to
 * status changes, registers the view with the map service and calls Sync, which also runs at each
 * later change of the group. Sync compares ids and leaves the drawing to SyncVisual of the derived
 * class, which can use LoadNewest to drop outdated copies.
 */
#include "features/buildings/decorating/views/base_decoration_view_model.h"

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "features/buildings/i_decorating_service.h"
#include "framework/assets/i_assets_factory.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_router.h"

DEFINE_COMPONENT(game::BaseDecorationViewModel)
DEFINE_COMPONENT(game::DecorationSpriteViewModel)

namespace game {

using namespace engine;

void BaseDecorationViewModel::Construct(IEventRouter& events, IDecoratingService& decorating, IAssetsFactory& assets,
                                        DecoratingMapService& map) {
    _eventRouter = &events;
    _decoratingService = &decorating;
    _assetsFactory = &assets;
    _map = map;
}

// Subscribes here and not in the constructor, because Init can be called again after Dispose.
void BaseDecorationViewModel::Init() {
    // Clears what an earlier Init left, so that a repeated call doesn't subscribe twice.
    Dispose();
    auto follow = [this](const std::string& groupId) {
        if (groupId == _groupId) Sync();
    };
    _eventRouter->Get<DecorationStatusChangedEvent>().Subscribe(follow).AddTo(_subscriptions);
    // Derived classes add their own subscriptions here, so it has to follow the Dispose above.
    OnConstruct();
    _map->Track(*this);
    Sync();
}

void BaseDecorationViewModel::Dispose() {
    _subscriptions.Dispose();
    // The view may be destroyed before Construct has set the map.
    if (_map) _map->Remove(*this);
}

void BaseDecorationViewModel::Sync() {
    Decoration shown = _decoratingService->GetActiveOrDefaultDecoration(_groupId);
    if (!shown.Config || shown.Config->Id == _currentId) return;
    // Set before the call below, which leads to this function again.
    _currentId = shown.Config->Id;
    if (shown.IsDefault() && !shown.IsOpen() && IsReadyToShow()) _decoratingService->OpenDecoration(shown.Config->Id);
    SyncVisual(shown).Forget();
}

Task<Ref<Object>> BaseDecorationViewModel::LoadNewest(Decoration decoration, Ref<Object> parent) {
    Ref<BaseDecorationViewModel> self = *this;
    const int load = ++_loadsBegun;
    Ref<Object> copy = co_await _assetsFactory->Instantiate(decoration.Config->VisualPath, parent);
    // The view is tested first, because _loadsBegun can't be read once it is destroyed. With loads
    // 1 and 2 under way, only number 2 returns its copy.
    if (self && load == _loadsBegun) co_return copy;
    if (copy) copy->Destroy();
    co_return Ref<Object>();
}

// The type needs its namespace, because the property Decoration hides it in this class.
Task<> DecorationSpriteViewModel::SyncVisual(game::Decoration decoration) {
    Decoration = SpriteRef(decoration.Config->VisualPath);
    co_return;
}

}  // namespace game
