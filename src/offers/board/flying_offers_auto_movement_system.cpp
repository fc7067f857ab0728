#include "offers/board/flying_offers_auto_movement_system.h"

#include "engine/scene/object.h"
#include "engine/scene/ref.h"
#include "offers/board/offer_system_settings.h"
#include "simulation/game_state.h"
#include "simulation/views/offer_object_view.h"

namespace game {

using namespace engine;

void FlyingOffersAutoMovementSystem::DoUpdate(float deltaTime) {
    for (const Ref<OfferObjectView>& offer : _state.SpawnedOffers) {
        if (!offer || offer == _state.SelectedFlyingOffer) continue;
        offer->Lifetime += deltaTime;
        if (offer->Lifetime > _settings.MoveDelay)
            offer->Owner().SetPosition(offer->Owner().Position() + _settings.MoveSpeed * deltaTime);
    }
}

}  // namespace game
