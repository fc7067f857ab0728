/*
 * Each frame this creates the requested offers, turns a click or the start of a drag into a search
 * near the pointer's ground point, moves the dragged offer and removes those far outside the
 * border. Open, PickUp and Drag share the selected and the moving offer through GameState. A drag
 * lasts from PickUp to EndDrag, which must stay paired because they add and remove the camera
 * input blocker.
 */
#include "offers/board/ui/flying_offers_move_system.h"

#include <algorithm>
#include <optional>
#include <utility>

#include "board/input/i_event_handler.h"
#include "engine/math/vector.h"
#include "engine/scene/object.h"
#include "engine/scene/ref.h"
#include "map/camera/border_line.h"
#include "map/camera/camera_border_processor.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_raycaster.h"
#include "map/camera/camera_root.h"
#include "offers/board/entity_offer_service.h"
#include "offers/board/offer_system_settings.h"
#include "offers/board/ui/entity_offer_view_model.h"
#include "save/config/liveops/offer_configs.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/views/offer_object_view.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

void FlyingOffersMoveSystem::DoUpdate(float) {
    // The list is emptied before the loop starts, so a request that arrives while an offer is
    // being created goes into the new list and waits for the next frame.
    for (const OfferRequest& request : std::exchange(_state.OffersToSpawn, {}))
        _offers.CreateOffer(request.Position, request.Offer).Forget();

    const IPointerHandler& pointer = _input.MainPointer();
    if (AllowInteraction && !_state.SpawnedOffers.empty()) {
        if (pointer.IsClick() && _state.IsClickAvailable) Open(GroundUnder(pointer.Position()));
        if (pointer.DragStarted()) PickUp(GroundUnder(pointer.Position()));
    }
    // Outside the check above, so a drag that has begun still reaches EndDrag if AllowInteraction
    // is switched off meanwhile.
    if (_isDragActive) Drag();
    RemoveStrays();
}

Vector3 FlyingOffersMoveSystem::GroundUnder(Vector2 pointer) const {
    return _camera.CameraRaycaster->GetWorldPosition(pointer);
}

// Returns the first offer in list order within the range, which need not be the nearest. Empty
// refs are skipped.
OfferObjectView* FlyingOffersMoveSystem::FindAt(Vector3 ground) const {
    for (const Ref<OfferObjectView>& offer : _state.SpawnedOffers) {
        if (offer && Vector3::Distance(offer->Owner().Position(), ground) <= _settings.DetectionRange)
            return offer.Get();
    }
    return nullptr;
}

void FlyingOffersMoveSystem::Open(Vector3 ground) {
    OfferObjectView* view = FindAt(ground);
    if (!view) return;
    // Uses up the click, so that code which checks this flag later doesn't act on it too.
    _state.IsClickAvailable = false;
    // The callbacks capture the service and the offer's config but not the view, so a purchase
    // doesn't depend on the view still being there.
    _ui.ShowWindow<EntityOfferViewModel>([&offers = _offers, offer = view->OfferConfig](EntityOfferViewModel& window) {
        window.SetData(offer->TriggerValue, offer->PriceID, offer->PriceValue,
                       [&offers, offer] { offers.BuyOffer(offer).Forget(); });
    });
    _state.SelectedFlyingOffer = view;
}

void FlyingOffersMoveSystem::PickUp(Vector3 ground) {
    OfferObjectView* view = FindAt(ground);
    if (!view) return;
    _camera.InputProcessor->AddBlocker(this);
    _state.MovingOffer = view;
    _isDragActive = true;
    // Keeps the offer from jumping to the pointer. Picked up at x = 9 while it stands at x = 10,
    // it has a shift of 1, and a pointer at x = 14 puts it at x = 15.
    _moveShift = view->Owner().Position() - ground;
}

void FlyingOffersMoveSystem::Drag() {
    // The offer can disappear during the drag. The drag must end then too, or the camera blocker
    // would stay.
    if (!_state.MovingOffer || std::ranges::count(_state.SpawnedOffers, _state.MovingOffer) == 0) return EndDrag();
    const IPointerHandler& pointer = _input.MainPointer();
    _state.MovingOffer->Owner().SetPosition(GroundUnder(pointer.RawPosition()) + _moveShift);
    // Checked after the move, so the offer also takes the pointer's last position.
    if (pointer.DragFinished()) EndDrag();
}

void FlyingOffersMoveSystem::EndDrag() {
    _camera.InputProcessor->RemoveBlocker(this);
    _state.MovingOffer = nullptr;
    _isDragActive = false;
}

void FlyingOffersMoveSystem::RemoveStrays() {
    // Runs from the back, so a removal at i leaves the smaller indices valid. The test comes
    // before the decrement, which lets the unsigned index stop at 0.
    for (size_t i = _state.SpawnedOffers.size(); i-- > 0;) {
        OfferObjectView* offer = _state.SpawnedOffers[i].Get();
        auto isFarBeyond = [&](const BorderLine& line) {
            std::optional<Vector3> overflow = line.Overflow(offer->Owner().Position());
            return overflow && overflow->Length() > _settings.BorderOverflowDistance;
        };
        // The null check must come first, because isFarBeyond dereferences the offer. Being too
        // far past a single line is enough.
        if (offer && std::ranges::any_of(_camera.BorderProcessor->SoftBorderLines(), isFarBeyond))
            _offers.RemoveOfferView(*offer);
    }
}

}  // namespace game
